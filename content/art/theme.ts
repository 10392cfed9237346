// What all pages of an event have in common: its tasks, gifts, packs, markets and ranks. An event declares its look once, in
// a file of `themes/`, and names it where its pages are laid out; the kit puts the rest together:
//
//   const LOOK = { theme: christmas };
//   component({}, stall(LOOK, key('CN_332'), { list: longList(task) }), SCREEN)
//
// A page that has a picture of its own at its top is `{ ...LOOK, bare: true }`.
import { C } from './colours';
import { flower } from './flowerKinds';
import { head, stemmed } from './flowers';
import type { Picture } from './picture';
import { cloud, lo, range } from './softShapes';
import { awning, fade, panel, shadow, veil } from './surfaces';
import { at, clip, each, rect, type Shapes, shape } from './svg';
import { beamPicture } from './widgets';

export interface Look {
  /** The awning, with what hangs between its waves. */
  stripes: [string, string];
  charm?: (i: number) => Shapes;
  /** On the beam above it, which tall phones show: flowers, or things of the event. */
  beam: readonly string[] | ((i: number) => Shapes);
  /** The panel from its top to its foot, and the mark that is strewn over it. */
  tint: [top: string, foot: string];
  mark?: (i: number) => Shapes;
  view?: View;
  /** Stands at the foot of the panel, where the rows end. */
  foot?: () => Shapes;
}
/** Under the awning: the sky, what stands before it, and the ground, which ends in so many waves of such a depth. */
interface View {
  sky: [string, string];
  scene: () => Shapes;
  ground: { tones: [string, string]; waves: number; depth: number; edge?: (i: number) => Shapes };
}

/** The pictures of a look, as the kit puts them together. */
export interface Theme {
  beam: Picture;
  awning: Picture;
  panel: Picture;
  /** Of this tone is what lies on the panel. */
  paper: string;
  tile?: Picture;
  strip?: Picture;
  foot?: Picture;
}

/** The view lies 26 from the left edge of the screen and begins behind the awning, which covers 48 of it. */
export const STRIP = { x: 26, y: 64, width: 698, height: 206 };
export const FOOT = { width: STRIP.width, height: 150 };
export const TILE = { width: 230, height: 212 };
/** What the game papers the panel with on some pages, from the view down to the foot. */
export const WALL = { width: STRIP.width, height: 792 };
/** Where the ground begins, and where its waves hang down from. */
const GROUND = 158;
export const HEM = 184;

// ---- what several of them plant
export const grown = (names: string[], xs: readonly number[], size: number, length: number, y: number) =>
  each(xs, (x, i) =>
    at(
      x,
      y,
      stemmed(flower(names[i % names.length]), {
        size: size - (i % 3) * 3,
        length: length + ((i * 37) % 30),
        thick: 5,
      }),
    ),
  );
export const clouds = (...spots: [x: number, y: number, size: number][]) =>
  each(spots, ([x, y, size]) => shape(cloud(x, y, size, size * 0.28, 8), C.white, 0.8));

// ---- from the look to its pictures
const hem = ({ waves, depth }: View['ground']) => {
  const step = STRIP.width / waves;
  return range(waves, (i) => `q${-step / 2} ${depth * 1.7 + ((i * 5) % 7)} ${-step} 0`).join('');
};
const strip = ({ sky, scene, ground }: View): Shapes => {
  const { width, height } = STRIP;
  const [edge, step] = [`V${HEM}${hem(ground)}Z`, width / ground.waves];
  const outline = `M0 0H${width}${edge}`;
  return [
    shadow(at(0, 7, shape(outline, C.ink)), 5, 0.2),
    at(0, 5, shape(outline, lo(ground.tones[1], 0.18))),
    clip(`<path d="${outline}"/>`, rect(0, 0, width, height, 0, fade(...sky)), scene()),
    shape(
      `M0 ${GROUND}Q${width / 4} ${GROUND - 16} ${width / 2} ${GROUND}T${width} ${GROUND - 6}${edge}`,
      fade(...ground.tones),
    ),
    each(ground.waves, (i) => at(step * (i + 0.5), HEM - 8, ground.edge?.(i) ?? '')),
  ];
};
/** Four marks, none as large or as straight as the next. */
export const strewn = (mark: (i: number) => Shapes) =>
  each(4, (i) => at([44, 160, 100, 208][i], [40, 76, 140, 186][i], mark(i), [1, 0.8, 0.9, 0.7][i], i * 24));

/** The tint of the event shines through it. */
export const wallpaper = (mark: (i: number) => Shapes) => ({
  ...WALL,
  draw: () => each(12, (i) => at((i % 3) * TILE.width, Math.floor(i / 3) * (TILE.height - 12), strewn(mark))),
});

export const theme = (name: string, { stripes, charm, beam, tint, mark, view, foot }: Look): Theme => {
  // They lie with the pages of the event, so that nobody else waits for them.
  const drawn = (part: string, width: number, height: number, draw: () => Shapes, more: Partial<Picture> = {}) => ({
    name: `${part}_${name}`,
    width,
    height,
    draw,
    ...more,
  });
  const onBeam = (i: number) =>
    typeof beam === 'function' ? beam(i) : at(0, 0, head(flower(beam[i % beam.length]), 44), 0.7);
  return {
    beam: {
      // Things of its own stand between firs, flowers between their leaves.
      ...beamPicture('full', `_${name}`, onBeam, typeof beam === 'function' ? ['#4E9A72', '#6BB38A'] : undefined),
      shared: false,
    },
    awning: drawn(
      'awning',
      756,
      120,
      () =>
        at(378, 0, [
          shadow(at(0, 8, awning(756, 112, 9, C.ink, C.ink)), 8, 0.18),
          at(0, 8, awning(756, 112, 9, lo(stripes[0], 0.3), '#DDBC86')),
          awning(756, 112, 9, ...stripes),
          rect(-378, 0, 756, 76, 0, veil(0.35, 0)),
          charm && each(8, (i) => at((i - 3.5) * 84, 88, charm(i))),
        ]),
      { room: [0, 0, 0, 28] },
    ),
    panel: drawn('panel', 84, 92, () => panel(0, 0, 84, 92, 36, fade(...tint)), {
      grid: [40, 40, 40, 48],
      room: [32, 20, 32, 46],
    }),
    paper: tint[0],
    tile: mark && drawn('tile', TILE.width, TILE.height, () => strewn(mark)),
    strip: view && drawn('strip', STRIP.width, STRIP.height, () => strip(view), { room: [0, 0, 0, 20] }),
    foot:
      foot &&
      drawn('foot', FOOT.width, FOOT.height, () =>
        clip(`<rect width="${FOOT.width}" height="${FOOT.height}"/>`, foot()),
      ),
  };
};
