// The wish tree in its screens: the scene round it, what grows on it, and the signs of the wishes that it grants.
import { seedIcon, TREE_SEEDS, wishIcons } from '../tables/trees';
import { C, HUE, type Hue, QUALITY } from './colours';
import { icon } from './icons';
import { disc, part, shine, star as starMark } from './items';
import { itemsOf, type Picture } from './picture';
import { bunch, cloud, contact, hi, leaf, plump, posy, random, range, star } from './softShapes';
import { fade, glow, veil } from './surfaces';
import { at, each, line, oval, rect, type Shapes, shape } from './svg';
import { wordPicture } from './widgets';
import { TREE_STAGES, treeParts, wishTree } from './wishTree';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

const own = (name: string, size: number, draw: () => Shapes, room = 0): Picture => ({
  name,
  width: size,
  height: size,
  room: [room, room, room, room],
  draw: () => at(size / 2, size / 2, draw()),
});

/** One of the stages in which the tree waits for the next tasks. */
export const treePicture = (stage: number): Picture =>
  own(`tree_${stage}`, 120, () => at(0, 50, wishTree(stage), 0.44), 4);

// ---- what grows on it
const calyx = () => [
  each([-34, 0, 34], (turn) => leaf(0, -30, turn, 40)),
  line('M0 -30C-2 -46 4 -58 14 -66', C.bark, 8),
];
export const fruitBud = own('tree_bud', 150, () => [
  oval(0, 0, 74, 74, glow('#FFF6C8', 0.8)),
  plump('M0 46C-34 40 -40 4 -26 -16C-16 -32 16 -32 26 -16C40 4 34 40 0 46Z', '#F1EFA4', 7),
  calyx(),
]);
export const ripeFruit = own('tree_fruit', 190, () => [
  oval(0, 0, 94, 94, glow('#FFF0B0', 0.95)),
  at(0, 0, [
    plump('M0 62C-50 54 -58 2 -38 -22C-22 -40 22 -40 38 -22C58 2 50 54 0 62Z', C.honey, 10),
    shape(starMark(0, 14, 30), '#FFF6D8'),
    calyx(),
  ]),
]);

/** A full ring; the game shows as much of it as has grown. */
const fruitRing = (hue: Hue) =>
  own(`tree_ring_${hue}`, 100, () =>
    hue === 'cream'
      ? [oval(0, 2, 49, 48, '#C9A877'), oval(0, 0, 49, 48, C.paper), line(disc(0, 0, 40, 40), '#EBD9B4', 9)]
      : line(disc(0, 0, 40, 40), HUE[hue].face, 9),
  );
export const FRUIT_RING = { cream: fruitRing('cream'), leaf: fruitRing('leaf'), petal: fruitRing('petal') };

// ---- things
/** A seed under its cap; its colour tells the quality. */
const seed = (quality: number) => () => {
  const { face } = HUE[QUALITY[quality]];
  return [
    part('M0 54C-34 44 -42 10 -36 -14H36C42 10 34 44 0 54Z', face, 6),
    shape(starMark(0, 14, 17), C.paper, 0.9),
    part('M-44 -10C-44 -38 -20 -46 0 -46S44 -38 44 -10C26 -2 -26 -2 -44 -10Z', C.wood, 5),
    line('M2 -44C2 -50 6 -54 12 -55', C.bark, 8),
    shine(disc(-22, 4, 5, 9), 0.6),
  ];
};
const wishSign =
  ({ icon: sign, quality }: (typeof wishIcons)[number]) =>
  () => {
    const { light, face, edge } = HUE[QUALITY[quality]];
    return [
      oval(0, 3, 54, 54, edge),
      oval(0, 0, 54, 53, fade(light, face)),
      oval(0, 0, 44, 43, C.paper, 0.75),
      at(0, 0, icon(sign), 0.72),
    ];
  };

// ---- the scene
/** It fills the largest window. What the smallest one shows begins at (130, 200). */
const [WIDTH, HEIGHT] = [1010, 1734];
const FOOT = 1170;
/** Its crown ends within what a wide window shows only once: beyond the edges the scene goes on as in a mirror. */
const TREE = 2.75;
interface Sky {
  top: string;
  foot: string;
  light: string;
  hills: string[];
  /** What drifts through the air, round (0, 0). */
  drift: (i: number) => Shapes;
}
const evening: Sky = {
  top: '#6E7FD0',
  foot: '#FFD9C2',
  light: '#FFEFB8',
  hills: ['#9A94D2', '#7FA7A0', '#7DBB7B'],
  drift: (i) => (i % 3 ? oval(0, 0, 3 + (i % 3), 3 + (i % 3), '#FFF6C8', 0.9) : star(0, 0, 7, '#FFE9A6')),
};
const morning: Sky = {
  top: '#9ADCF6',
  foot: '#FFF6DC',
  light: '#FFFBD0',
  hills: ['#BFE3C0', '#A9D98A', '#8FCF74'],
  drift: (i) => (i % 2 ? shape('M0 -9C8 -7 8 5 0 9C-8 5 -8 -7 0 -9Z', '#FFC0D2', 0.9) : oval(0, 0, 4, 4, C.white, 0.8)),
};
const hill = (y: number, bend: number, tone: string) =>
  shape(
    `M0 ${y}C${WIDTH * 0.3} ${y - bend} ${WIDTH * 0.7} ${y + bend} ${WIDTH} ${y - bend / 2}V${HEIGHT}H0Z`,
    fade(hi(tone, 0.25), tone),
  );
function scene({ top, foot, light, hills, drift }: Sky): Shapes {
  const chance = random(11);
  const { trunk, crown } = treeParts(TREE_STAGES - 1);
  return [
    rect(0, 0, WIDTH, HEIGHT, 0, fade(top, foot)),
    oval(WIDTH / 2, 720, 560, 620, glow(light, 0.95)),
    each(4, (i) => shape(cloud([120, 880, 60, 960][i], [380, 470, 700, 760][i], 130, 40, 8), C.white, 0.45)),
    hill(1030, 70, hills[0]),
    hill(1090, -60, hills[1]),
    hill(1150, 40, hills[2]),
    contact(WIDTH / 2 + 16, FOOT + 4, 300, 60),
    at(WIDTH / 2, FOOT, [trunk, crown], TREE),
    each(9, (i) =>
      at(
        [40, 150, 262, 330, 690, 770, 880, 960, 505][i],
        FOOT + [40, 70, 30, 96, 92, 34, 74, 30, 130][i],
        posy(11, [C.petal, C.cream, C.honey, C.lilac][i % 4]),
      ),
    ),
    range(46, (i) => at(chance() * WIDTH, 160 + chance() * 1000, drift(i))),
    each(9, (i) => bunch(20 + i * 122, HEIGHT - 26 + (i % 2) * 20, 76, [C.petal, C.honey, C.lilac][i % 3])),
    rect(0, HEIGHT - 560, WIDTH, 560, 0, veil(0, 0.25, hills[2])),
  ];
}
const page = (sky: Sky): Drawing => ({ width: WIDTH, height: HEIGHT, draw: () => scene(sky) });

export const treePictures: Record<string, Drawing> = {
  'panelbg/xuyuanshu.png': page(morning),
  'panelbg/tree_bg.png': page(evening),
  'wordImg/cn/img_ywc.png': wordPicture('已完成', 'leaf', 26),
  ...itemsOf(Object.fromEntries(range(TREE_SEEDS, (i) => [seedIcon(i + 1), seed(i + 1)]))),
  ...Object.fromEntries(wishIcons.map((one) => [`main/${one.name}.png`, own('', 112, wishSign(one))])),
};
