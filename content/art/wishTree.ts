// The wish tree, from the sapling that waits for tasks to the tree that grants wishes.
import { crown } from '../garden/scenery';
import { circle, flat, footShadow, PLINTH, slab } from '../garden/solids';
import { C } from './colours';
import { disc } from './items';
import { fading, hi, lo, plump, posy, star } from './softShapes';
import { at, each, line, type Shapes, shape } from './svg';

const LAMPLIGHT = fading('#FFF0B0', 0.8);

type Spot = readonly [x: number, y: number];
const ribbon = (x: number, y: number, c: string) =>
  at(x, y, plump('M-3 0C-8 15 4 18-2 30L5 27C10 18 0 12 4 0Z', c, 1.5));
const lantern = (x: number, y: number) =>
  at(x, y, line('M0-14V0', C.cream, 2.5) + shape(disc(0, 9, 20), LAMPLIGHT) + plump(disc(0, 8, 9, 10), C.honey, 2.5));

/** What hangs in the crown, from the second stage on more and more. */
const BLOSSOMS: Spot[] = [
  [-92, -114],
  [-52, -164],
  [-14, -214],
  [50, -196],
  [94, -114],
  [40, -126],
  [-40, -122],
];
const RIBBONS: [x: number, y: number, tone: string][] = [
  [-84, -92, C.petal],
  [-40, -98, C.honey],
  [34, -92, C.lilac],
  [80, -88, C.coral],
  [2, -104, C.sky],
];
const LANTERNS: Spot[] = [
  [-62, -96],
  [58, -96],
];
const STARS: Spot[] = [
  [-30, -190],
  [36, -172],
  [-70, -142],
  [70, -140],
  [4, -222],
];

const STAGES = [
  { size: 0.74, leaves: '#A9D98A' },
  { size: 0.84, leaves: '#8FCF74' },
  { size: 0.92, leaves: C.leaf },
  { size: 1, leaves: C.leaf },
] as const;
export const TREE_STAGES = STAGES.length;

/** The crown grows round this point above the ground. */
const CROWN = 92;

interface TreeParts {
  /** The bed in which it stands. */
  ground: Shapes;
  trunk: Shapes;
  crown: Shapes;
  joint: number;
}
/** The tree in one of its stages, drawn round its foot. The crown moves in the wind. */
export function treeParts(stage: number): TreeParts {
  const { size, leaves } = STAGES[stage];
  const from = (first: number, parts: () => Shapes) => stage >= first && parts();
  return {
    joint: CROWN * size,
    ground: [footShadow(3.4, 3.4, 1.7), slab(circle(1.6), 0, 12, PLINTH), flat(circle(1.35), 12, '#8CCB66')],
    trunk: at(0, 0, plump('M-34 0C-20-8-18-40-19-122H21C18-44 24-8 38 2C26 12-20 12-34 0Z', '#B07A50', 7), size),
    crown: at(
      0,
      0,
      [
        crown(58, -128, 58, lo(leaves, 0.14)),
        crown(-60, -130, 56, lo(leaves, 0.06)),
        crown(0, -176, 74, leaves, 11),
        from(1, () => each(BLOSSOMS, ([x, y], i) => at(x, y, posy(8, i % 2 ? '#FFD3DF' : hi(C.petal, 0.5))))),
        from(2, () => each(RIBBONS, (one) => ribbon(...one))),
        from(3, () => [each(LANTERNS, (one) => lantern(...one)), each(STARS, ([x, y]) => star(x, y, 9))]),
      ],
      size,
    ),
  };
}

export function wishTree(stage = TREE_STAGES - 1): Shapes {
  const { ground, trunk, crown } = treeParts(stage);
  return [ground, trunk, crown];
}
