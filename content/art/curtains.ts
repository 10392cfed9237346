// Large soft things that pass over the garden: clouds between two scenes, the strip for a story's words, a bell of glass.
import { C } from './colours';
import type { Picture } from './picture';
import { rightCard } from './rechargePictures';
import { hi, path, plump, range, upright } from './softShapes';
import { fade, glow, shadow, veil } from './surfaces';
import { at, each, line, oval, rect, type Shapes, shape } from './svg';
import { wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

/** Puffs one before the other: x, y, radius. Far ones are bluer. */
const puffs = (places: number[][]): Shapes =>
  each(places, ([x, y, size], i) => {
    const tone = i < places.length / 2 ? '#E3F2FB' : '#FFFFFF';
    return oval(x, y, size, size * 0.86, fade(tone, hi('#D5E9F7', 0.2)));
  });

/** Some of them close over the whole window: each fills its frame, and has all its puffs. */
const bank = (tilt: number): Drawing => ({
  width: 450,
  height: 300,
  draw: () => {
    const edge = (isTop: boolean) =>
      range(5, (i) => {
        const size = 58 + Math.sin(i * 2.3 + tilt) * 7;
        const depth = size * 0.86 + 2 + (i % 2) * 8;
        return [66 + i * 79.5, isTop ? depth : 300 - depth, size];
      });
    return [
      rect(40, 40, 370, 220, 60, '#EEF7FD'),
      puffs([
        ...edge(true),
        ...[60, 390].map((x) => [x, 150, 58]),
        ...range(4, (i) => [96 + i * 86, 156 + Math.cos(i * 2.4 + tilt) * 24, 78]),
        ...edge(false),
      ]),
    ];
  },
});
/** As wide as the screen and closed in the middle: one comes from above, one from below. */
const curtain: Drawing = {
  width: 375,
  height: 450,
  draw: () => [
    rect(-20, 76, 415, 298, 0, '#EEF7FD'),
    puffs([
      ...range(6, (i) => [i * 75, 74 + (i % 2) * 22, 68]),
      ...range(6, (i) => [i * 75, 376 - (i % 2) * 22, 68]),
      ...range(20, (i) => [(i % 5) * 94, 120 + Math.floor(i / 5) * 70, 70 - (i % 3) * 8]),
    ]),
  ],
};
const glass: Drawing = {
  width: 300,
  height: 400,
  draw: () => {
    const bell = 'M30 346V150C30 -10 270 -10 270 150V346A120 20 0 0 1 30 346Z';
    return [
      oval(150, 366, 144, 28, C.wood),
      oval(150, 354, 144, 28, hi(C.wood, 0.35)),
      oval(150, 22, 11, 11, C.white, 0.9),
      shape(bell, '#E4F6FD', 0.35),
      shape(bell, 'none', 'stroke="#FFFFFF" stroke-width="6" stroke-opacity=".9"'),
      line('M58 300V150C58 100 74 66 98 50', C.white, 12, 0.6),
    ];
  },
};
const strip: Drawing = {
  width: 690,
  height: 220,
  room: [8, 4, 8, 16],
  draw: () => [
    shadow(rect(0, 8, 690, 212, 40, C.ink), 8, 0.18),
    plump(upright(345, 220, 690, 220, 40), '#FFF6E2', 5, '#E6CFA2', C.white),
    rect(18, 16, 654, 184, 28, veil(0.7, 0.2)),
  ],
};
const offer: Drawing = {
  width: 260,
  height: 220,
  draw: () => [
    oval(130, 110, 130, 110, glow('#FFE9A6', 0.9)),
    each(12, (i) => at(130, 110, line(path([0, -62], [0, -94]), '#FFD978', 7), 1, i * 30)),
    at(130, 110, rightCard(), 1.3),
  ],
};

export const curtains: Record<string, Drawing> = {
  'main/cloud1.png': bank(0),
  'main/cloud2.png': bank(2),
  'remote/cloud3.png': curtain,
  'main/glass.png': glass,
  'panelbg/chat.png': strip,
  'panelbg/bg_rc2.png': offer,
  'panelbg/line_bg.png': { width: 500, height: 6, draw: () => rect(0, 0, 500, 6, 3, '#E6CFA2') },
  'wordImg/cn/img_zk3.png': wordPicture('3折', 'petal', 30),
};
