// How the declaration of an event (`themes.ts`) becomes the pictures of its pages.
import { C } from './colours';
import { flower } from './flowerKinds';
import { head } from './flowers';
import { type Picture, shared } from './picture';
import { lo, range } from './softShapes';
import { awning, fade, panel, shadow, veil } from './surfaces';
import { at, clip, each, rect, type Shapes, shape } from './svg';
import { beamPicture } from './widgets';

export interface Look {
  /** The awning, with what hangs between its waves. */
  stripes: [string, string];
  charm: (i: number) => Shapes;
  /** On the beam above it, which tall phones show. */
  beam: readonly string[] | ((i: number) => Shapes);
  /** The panel from its top to its foot, and the mark that is strewn over it. */
  tint: [top: string, foot: string];
  mark: (i: number) => Shapes;
  /** Under the awning: the sky and what stands before it, on ground that ends in so many waves of such a height. */
  sky: [string, string];
  scene: () => Shapes;
  ground: { tones: [string, string]; waves: number; depth: number; edge?: (i: number) => Shapes };
  /** Stands at the foot of the panel, where the rows end. */
  foot: () => Shapes;
}

/** The strip lies 26 from the left edge of the screen and begins behind the awning, which covers 48 of it. */
export const STRIP = { x: 26, y: 64, width: 698, height: 206 };
export const FOOT = { width: 698, height: 150 };
export const TILE = { width: 230, height: 212 };
/** Where the ground begins, and where its waves hang down from. */
const GROUND = 158;
export const HEM = 184;
const { width: W } = STRIP;

/** The pictures of a look, as the kit puts them together. */
export interface Theme {
  beam: Picture;
  awning: Picture;
  panel: Picture;
  tile: Picture;
  strip: Picture;
  foot: Picture;
}

const hem = ({ waves, depth }: Look['ground']) => {
  const step = W / waves;
  return range(waves, (i) => `q${-step / 2} ${depth * 1.7 + ((i * 5) % 7)} ${-step} 0`).join('');
};
const strip = ({ sky, scene, ground }: Look): Shapes => {
  const outline = `M0 0H${W}V${HEM}${hem(ground)}Z`;
  const step = W / ground.waves;
  return [
    shadow(at(0, 7, shape(outline, C.ink)), 5, 0.2),
    at(0, 5, shape(outline, lo(ground.tones[1], 0.18))),
    clip(`<path d="${outline}"/>`, rect(0, 0, W, STRIP.height, 0, fade(...sky)), scene()),
    shape(
      `M0 ${GROUND}Q${W * 0.25} ${GROUND - 16} ${W / 2} ${GROUND}T${W} ${GROUND - 6}V${HEM}${hem(ground)}Z`,
      fade(...ground.tones),
    ),
    each(ground.waves, (i) => at(step * (i + 0.5), HEM - 8, ground.edge?.(i) ?? '')),
  ];
};

export const theme = (name: string, look: Look): Theme => {
  const { stripes, charm, beam, tint, mark, foot } = look;
  return {
    // Things of its own stand between firs, flowers between their leaves.
    beam:
      typeof beam === 'function'
        ? beamPicture('full', `_${name}`, beam, ['#4E9A72', '#6BB38A'])
        : beamPicture('full', `_${name}`, (i) => at(0, 0, head(flower(beam[i % beam.length]), 44), 0.7)),
    awning: shared(
      `awning_${name}`,
      756,
      120,
      () =>
        at(378, 0, [
          shadow(at(0, 8, awning(756, 112, 9, C.ink, C.ink)), 8, 0.18),
          at(0, 8, awning(756, 112, 9, lo(stripes[0], 0.3), '#DDBC86')),
          awning(756, 112, 9, ...stripes),
          rect(-378, 0, 756, 76, 0, veil(0.35, 0)),
          each(8, (i) => at((i - 3.5) * 84, 88, charm(i))),
        ]),
      { room: [0, 0, 0, 28] },
    ),
    panel: shared(`panel_${name}`, 84, 92, () => panel(0, 0, 84, 92, 36, fade(...tint)), {
      grid: [40, 40, 40, 48],
      room: [32, 20, 32, 46],
    }),
    tile: shared(`tile_${name}`, TILE.width, TILE.height, () =>
      each(4, (i) => at([44, 160, 100, 208][i], [40, 76, 140, 186][i], mark(i), [1, 0.8, 0.9, 0.7][i], i * 24)),
    ),
    strip: shared(`strip_${name}`, STRIP.width, STRIP.height, () => strip(look), { room: [0, 0, 0, 20] }),
    foot: shared(`foot_${name}`, FOOT.width, FOOT.height, () =>
      clip(`<rect width="${FOOT.width}" height="${FOOT.height}"/>`, foot()),
    ),
  };
};
