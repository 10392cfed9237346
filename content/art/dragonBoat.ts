// The boat with the dragon's head, and what comes with its festival.
import { C } from './colours';
import { HEAD } from './icons';
import { disc } from './items';
import { bar, hi, inside, lo, plump, posy, range, upright } from './softShapes';
import { at, bothSides, each, line, oval, type Shapes, shape } from './svg';

/**
 * Draws the dragon boat, the items of its festival and the pieces of the picking game as vector
 * shapes, and keeps no state. The head is drawn around its neck, so the boat can set it at the bow
 * and the coin can reuse it smaller. The boat is layered from back to front: shadow, tail, rowers
 * and drum, then the hull, which covers their lower parts, and the head last. Items and pieces are
 * functions that draw round (0, 0), so the caller chooses place and scale.
 */
const RED = '#F0645A';
const GREEN = '#58BFA0';
const EYE = '#4A3328';

/** Looks to the left, its neck at (0, 0). */
const dragonHead = () => [
  // The mane blows back.
  each([0, 1, 2, 3], (i) =>
    plump(
      `M${8 + i * 3} ${-52 + i * 17}C${34 + i * 4} ${-66 + i * 17} ${46} ${-52 + i * 15} ${52 - i * 3} ${-62 + i * 19}C${46} ${-38 + i * 17} ${26} ${-32 + i * 17} ${8} ${-34 + i * 17}Z`,
      C.honey,
      3,
    ),
  ),
  plump('M-16 14C-24-16-16-34-26-48C-22-74 14-76 18-48C20-28 18-8 26 16Z', RED, 6),
  each(4, (i) => line(`M${-14 + i} ${-30 + i * 11}q16 7 30 0`, hi(RED, 0.45), 4)),
  // Snout, jaw and teeth.
  plump('M-20-50C-32-44-62-44-66-34C-66-26-48-26-26-28Z', lo(RED, 0.12), 3),
  shape('M-60-36L-55-28L-50-36ZM-46-36L-41-28L-36-36Z', C.white),
  plump('M-4-76C-30-78-42-64-58-62C-76-62-76-44-62-43C-44-42-20-44 4-46C20-50 18-74-4-76Z', RED, 6),
  plump(disc(-64, -57, 6, 5), hi(RED, 0.3), 2),
  shape(disc(-65, -58, 2, 1.6), lo(RED, 0.4)),
  line('M-62-48C-78-44-84-34-96-38', C.honey, 4),
  oval(-22, -64, 9, 10, C.white),
  shape(disc(-24, -62, 5, 6.4), EYE),
  shape(disc(-26, -65, 2), C.white),
  line('M-36-76Q-24-82-12-75', C.honey, 6),
  bothSides((s) => bar(`M${-2 + s * 8} -74C${2 + s * 8} -92 ${18 + s * 6} -92 ${22 + s * 7} -104`, 7, C.honey)),
];
/** Where those who row sit, and where they hold their oars. */
export const ROWERS = { places: [66, 20, -28], hands: -10 };
/**
 * The oar comes before the face so that it lies behind it, and without an oar the entry is just
 * false, which draws nothing. The blade ends near y 80, which the shift of -34 turns into about 46
 * on the boat. The hull goes down only to 28 and is painted later, so just the tip of the blade
 * shows beneath it.
 */
const rower = (face: string, x: number, hasOar: boolean) =>
  at(x, -34, [
    hasOar && [line('M-4 26L-34 62', C.wood, 6), plump('M-32 56L-50 74Q-48 84-38 80L-26 64Z', hi(C.wood, 0.2), 2)],
    at(0, 0, face, 0.5),
  ]);

/** It swims at (0, 0), 300 wide, its head on the left. Where the oars move they are not part of it. */
export const dragonBoat = (hasOars = true): Shapes => {
  // This outline serves twice, as the boundary given to inside and as the green body. The rows of
  // scales run from x -142 to beyond 158, wider than the hull, and rely on that boundary. The
  // middle row is moved by 10, half a scale, so that the rows interlock. Faces and ROWERS.places
  // are paired by index, so another face needs another place. The flowers on the side hang at y
  // -2, 0, 2, 0 and -2, following the sag of the hull.
  const hull = 'M-136-24C-96-6 80-6 138-30C134 6 88 28 0 28C-92 28-134 8-136-24Z';
  return [
    oval(4, 24, 150, 20, '#2B6C9E', 0.28),
    // The tail rises behind.
    plump('M112-20C146-22 150-54 134-72C158-72 176-40 158-12C148 2 126 4 108-4Z', GREEN, 5),
    plump('M134-72C120-84 122-100 136-108C134-96 146-92 158-96C152-84 150-74 134-72Z', C.honey, 3),
    each([HEAD.girl, HEAD.boy, HEAD.granny], (face, i) => rower(face, ROWERS.places[i], hasOars)),
    // The drum at the bow, for whoever leads.
    plump(upright(-74, -14, 34, 34, 8), RED, 4),
    oval(-74, -48, 18, 7, C.cream),
    inside(
      hull,
      plump(hull, GREEN, 7),
      each(3, (row) =>
        each(15, (i) => line(`M${-142 + i * 20 + (row % 2) * 10} ${-8 + row * 12}q10 11 20 0`, hi(GREEN, 0.35), 3)),
      ),
    ),
    line('M-134-23C-96-5 80-5 136-29', C.honey, 8),
    each(5, (i) => at(-80 + i * 44, 2 - Math.abs(i - 2) * 2, posy(8, i % 2 ? C.cream : C.petal))),
    at(-124, -18, dragonHead()),
  ];
};

/** Where it lies on the screen of the rowing game. */
export const ROWING = { x: 390, y: 800, scale: 1.7 };

// ---- what one finds, needs and wins
const leafWrap = (turn: number) => at(0, 0, plump('M0 40C-22 22-22-16 0-40C22-16 22 22 0 40Z', C.deepLeaf, 4), 1, turn);
/** By the names of their pictures. Each lies round (0, 0) in a box from -56 to 56. */
export const FESTIVAL_ITEMS: Record<string, () => Shapes> = {
  // The head reaches from about x -96 to 52. At 0.46 and moved 9 to the right that becomes about
  // -35 to 33, which fits the inner disc of radius 37.
  boatCoin: () => [
    oval(2, 6, 48, 46, '#B9772A'),
    plump(disc(0, 0, 48), C.honey, 6),
    plump(disc(0, 0, 37), '#FFE08A', 3),
    at(9, 20, dragonHead(), 0.46),
  ],
  // Three faces of a cube seen from its corner, with one spot on top, two on the left and three on
  // the right. The spot on top is wide and flat and those on the sides are tall, so that they seem
  // to lie on their faces.
  dice: () => [
    plump('M0-46L42-24L0-2L-42-24Z', '#FFF6EE', 8),
    plump('M-42-20L-3 2V48L-42 26Z', '#FFE3E8', 8),
    plump('M42-20L3 2V48L42 26Z', '#FFCAD6', 8),
    oval(0, -24, 11, 6, C.red),
    each(
      [
        [-30, 0],
        [-15, 27],
      ],
      ([x, y]) => oval(x, y, 5, 7, C.ink),
    ),
    each(
      [
        [14, 27],
        [23, 14],
        [32, 1],
      ],
      ([x, y]) => oval(x, y, 5, 7, C.ink),
    ),
  ],
  // The grains are scattered without chance, so the bowl looks the same each time. (i * 7) % 15
  // gives 0, 7, 14, 6, 13 and so on without a repeat for these eleven, which puts them between y
  // -14 and -28, each turned 50 degrees further.
  rice: () => [
    plump('M-44-4H44C42 30 24 42 0 42S-42 30-44-4Z', C.sky, 6),
    shape('M-40 8Q0 20 40 8V14Q0 26-40 14Z', C.white, 0.8),
    plump('M-42-4C-34-32-14-38 0-38S34-32 42-4C20 6-20 6-42-4Z', '#FFFDF6', 5, '#E8DEC8'),
    each(11, (i) => at(-28 + i * 5.6, -14 - ((i * 7) % 15), oval(0, 0, 5, 2.6, '#E9DFC9'), 1, i * 50)),
  ],
  // The nearly upright leaf comes after the two slanted ones and covers the place where they
  // cross.
  reedLeaf: () => [leafWrap(-52), leafWrap(46), leafWrap(-4), line('M0 36V-34', hi(C.leaf, 0.3), 3)],
  // Each row holds x, y and turn. Shine and stem are drawn inside the turned group, so they lean
  // with their date, and the upper date comes last and overlaps the other two.
  dates: () =>
    each(
      [
        [-20, 12, -20],
        [22, 14, 24],
        [0, -16, 4],
      ],
      ([x, y, turn]) =>
        at(
          x,
          y,
          [
            plump(disc(0, 0, 20, 25), '#C4433C', 6),
            line('M-6-12Q-10 0-6 10', hi('#C4433C', 0.5), 4),
            line('M0-24v-8', C.bark, 4),
          ],
          1,
          turn,
        ),
    ),
  yolk: () => [
    plump(disc(0, 6, 42, 38), '#FFFDF6', 6, '#E8DEC8'),
    plump(disc(0, 4, 25), '#FF9F3E', 6),
    oval(-8, -4, 7, 5, C.white, 0.8),
  ],
  // The five rings shrink from 38 by 34 to 14 by 14. They step by 6 across, which is also the
  // width of the line, so they touch like wound thread and leave no gap.
  thread: () => [
    each([C.red, C.honey, C.leaf, C.sky, C.lilac], (tone, i) => line(disc(0, 0, 38 - i * 6, 34 - i * 5), tone, 6)),
    plump('M-6 30C-22 34-24 52-10 50L0 40L10 50C24 52 22 34 6 30Z', C.red, 3),
  ],
};

// ---- the things of the picking game
const fruit = (tone: string) => [plump(disc(0, 6, 30, 30), tone, 6), leafMark()];
/**
 * Made for a body round (0, 6) with radius 30, whose top is at -24. The stem starts at -22, just
 * inside it, so the mark has to be painted after the fruit.
 */
function leafMark(): Shapes {
  return [line('M0-22V-36', C.bark, 5), plump('M2-28C12-42 28-40 32-34C26-22 12-20 2-28Z', C.leaf, 2)];
}
/**
 * The two kinds differ only in the colour of their thread, so that colour has to stand out clearly
 * for a player to tell them apart.
 */
const zongzi = (thread: string) => [
  plump('M0-42C10-42 44 20 42 30C38 42-38 42-42 30C-44 20-10-42 0-42Z', C.deepLeaf, 6),
  line('M0-38L-10 34M-30 12L32 18', hi(C.leaf, 0.3), 3),
  line('M-25-2Q0 12 26-2M-34 20Q0 34 36 18', thread, 6),
];
/**
 * The petals go from the outside in, first 64 degrees to both sides, then 34, then the upright
 * one, so that the inner ones cover the outer. The first three are darkened and the last two keep
 * the given tone.
 */
const lotus = (tone: string) => [
  each([-64, 64, -34, 34, 0], (turn, i) =>
    at(0, 28, plump('M0 0C-22-18-16-50 0-64C16-50 22-18 0 0Z', i > 2 ? tone : lo(tone, 0.12), 4), 1, turn),
  ),
];
/**
 * The order matters beyond this list. The festival pictures number their files by position, so the
 * first entry becomes db_m1 and the tenth db_m10, and a preview picks positions 0, 2, 6 and 8. Add
 * new pieces at the end, or those pictures change their meaning. On the drum, the cosine lowers
 * the studs in the middle to y 12 and leaves the outer ones near 6.5, so they follow the round
 * front.
 */
export const PICKED: readonly (() => Shapes)[] = [
  () => zongzi(C.red),
  () => zongzi(C.honey),
  () => lotus(C.petal),
  () => lotus('#FFF1F4'),
  () => fruit('#FF9B71'),
  () => fruit('#C4433C'),
  // A seed head, a fan, a fish and a drum.
  () => [
    line('M0 8V48', C.deepLeaf, 8),
    plump('M-36-14C-34 18-12 26 0 26S34 18 36-14Z', C.leaf, 5),
    plump(disc(0, -14, 37, 20), hi(C.leaf, 0.35), 4),
    each(
      [
        [-20, -15],
        [0, -22],
        [20, -15],
        [-9, -6],
        [10, -6],
      ],
      ([x, y]) => oval(x, y, 5.5, 4, C.deepLeaf),
    ),
  ],
  () => [
    bar('M0 20V50', 9, C.wood),
    plump(disc(0, -10, 40, 36), '#FFF1D3', 6),
    line(disc(0, -10, 40, 36), C.sky, 5),
    at(0, -10, posy(13, C.petal)),
  ],
  () => [
    plump('M16 0C34-24 48-20 46-14L38 0L46 14C48 20 34 24 16 0Z', '#FFB07F', 4),
    plump(disc(-8, 0, 36, 24), C.coral, 6),
    shape('M-4-20Q8 0-4 20Q-14 0-4-20Z', C.white, 0.7),
    oval(-28, -5, 5, 6, C.white),
    oval(-29, -4, 3, 4, EYE),
  ],
  () => [
    plump('M-38-18V18C-38 42 38 42 38 18V-18Z', RED, 6),
    plump(disc(0, -18, 39, 17), C.cream, 4),
    each(
      range(7, (i) => -30 + i * 10),
      (x) => oval(x, 4 + 8 * Math.cos(x / 24), 3, 3, C.honey),
    ),
  ],
];
