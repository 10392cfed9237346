// The magic garden: star signs, the place where its flowers lie, and words that are pictures.
import { C, HUE, type Hue, QUALITY } from './colours';
import { magicNight, SCENE } from './magicAltar';
import type { Picture } from './picture';
import { star } from './softShapes';
import { fade, glow, veil } from './surfaces';
import { at, clip, each, line, oval, rect, type Shapes, shape } from './svg';
import { wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

/** The twelve star signs as they have always been written, in a box of 40. */
const SIGNS = [
  'M-16-2C-18-18 0-18 0 0V18M0 0C0-18 18-18 16-2',
  'M-15-16C-12-2 12-2 15-16M-10 8a10 10 0 1 0 20 0a10 10 0 1 0-20 0Z',
  'M-13-16Q0-10 13-16M-13 16Q0 10 13 16M-6-12V12M6-12V12',
  'M-15-5a5 5 0 1 0 10 0a5 5 0 1 0-10 0ZM5 5a5 5 0 1 0 10 0a5 5 0 1 0-10 0ZM-15-6C-8-18 10-16 16-9M15 6C8 18-10 16-16 9',
  'M-15 5a5 5 0 1 0 10 0a5 5 0 1 0-10 0ZM-6 2C-14-20 12-20 8-4C5 8 2 17 15 14',
  'M-17-13V12M-17-8C-12-16-7-13-7-6V12M-7-8C-2-16 3-13 3-6V10Q3 17 13 17M3-5C14-14 19 2-2 17',
  'M-16 15H16M-16 6H-6C-14-15 14-15 6 6H16',
  'M-17-13V12M-17-8C-12-16-7-13-7-6V12M-7-8C-2-16 3-13 3-6V9Q3 14 15 13M10 8L15 13L10 18',
  'M-14 14L14-14M2-14H14V-2M-11-3L3 11',
  'M-16-13Q-9-13-9-2V9M-9-3C-6-17 5-14 3 0C3 9 3 16-6 16M3 6a6 6 0 1 1 2 6',
  'M-17-3L-10-10L-3-3L4-10L11-3L17-9M-17 10L-10 3L-3 10L4 3L11 10L17 4',
  'M-13-16Q0 0-13 16M13-16Q0 0 13 16M-12 0H12',
];
const TONES: Hue[] = [
  'petal',
  'leaf',
  'honey',
  'sky',
  'honey',
  'leaf',
  'petal',
  'lilac',
  'lilac',
  'leaf',
  'sky',
  'sky',
];

const round = (size: number, draw: () => Shapes): Drawing => ({
  width: size,
  height: size,
  draw: () => at(size / 2, size / 2, draw(), size / 60),
});
const medal = (hue: Hue): Shapes => {
  const { light, face, edge } = HUE[hue];
  return [oval(0, 2, 28, 28, edge), oval(0, 0, 28, 27, C.white), oval(0, 0, 24, 23, fade(light, face))];
};
const signs = Object.fromEntries(
  SIGNS.flatMap((sign, i) => [
    [`main/icon_starSign_${i + 1}.png`, round(60, () => [medal(TONES[i]), line(sign, C.white, 5)])],
    // On a star, for the flowers of the book and their seeds.
    [
      `main/icon_starSign_${i + 1}a.png`,
      round(72, () => [star(0, 1, 29, HUE[TONES[i]].face), at(0, 2, line(sign, C.white, 5), 0.58)]),
    ],
  ]),
);
/** Shines over a ripe crop that holds a magic flower, by its quality. */
const stars = Object.fromEntries(
  [1, 2, 3, 4].map((quality) => [
    `main/star_${quality}.png`,
    round(64, () => [oval(0, 0, 30, 30, glow('#FFF6C8', 0.9)), star(0, 0, 22, HUE[QUALITY[quality]].face)]),
  ]),
);

/** Stars that don't stand in rows. */
const sky = (count: number, width: number, height: number): Shapes =>
  each(count, (i) =>
    oval((i * 137.5) % width, (i * 71.3) % height, 1.5 + (i % 3), 1.5 + (i % 3), C.white, 0.35 + (i % 4) * 0.15),
  );
const night = (width: number, height: number): Shapes => [
  rect(0, 0, width, height, 0, fade('#7D74C9', '#D7B6EC')),
  sky(60, width, height * 0.7),
  oval(width * 0.5, height * 0.42, width * 0.36, height * 0.5, glow('#FFF1D0', 0.55)),
];
const hills = (width: number, y: number): Shapes => [
  each(4, (i) => oval((width * (i + 0.3)) / 3.6, y + 70, width * 0.24, 110 - (i % 2) * 24, '#8E83CF', 0.55)),
  oval(width / 2, y + 190, width * 0.8, 170, '#7FB98B'),
  oval(width / 2, y + 194, width * 0.62, 140, veil(0.28, 0)),
];
const meadow: Drawing = {
  width: 690,
  height: 540,
  draw: () => clip(rect(0, 0, 690, 540, 28, C.white), night(690, 540), hills(690, 360)),
};

/** Stands at the foot of its square; the flower is seen before it. */
const bowl: Drawing = {
  width: 260,
  height: 260,
  draw: () => [
    oval(130, 110, 108, 108, glow('#FFF6D8', 0.85)),
    oval(130, 246, 70, 9, C.ink, 'opacity=".18"'),
    rect(72, 206, 116, 40, 20, HUE.lilac.edge),
    rect(72, 202, 116, 38, 19, fade(HUE.lilac.light, HUE.lilac.face)),
    rect(62, 194, 136, 20, 10, HUE.lilac.light),
  ],
};

const words: [file: string, text: string, hue: Hue, size: number][] = [
  ['bmc_normal', '普通奖励', 'cream', 26],
  ['bmc_high', '月卡奖励', 'cream', 26],
  ['txt_xchs', '魔法花园', 'petal', 34],
  ['txt_jsqy', '开通月卡', 'petal', 34],
];

/** Lies over the lower edge of what one has already, so that the thing itself is seen. */
const owned: Drawing = {
  width: 112,
  height: 36,
  draw: () => [
    shape('M0 6H112L102 20L112 34H0L10 20Z', HUE.leaf.rim),
    rect(9, 0, 94, 34, 9, fade(HUE.leaf.light, HUE.leaf.face)),
    at(56 - 41, 0, wordPicture('已获得', 'leaf', 24).draw()),
  ],
};

export const magicPictures: Record<string, Drawing> = {
  'wordImg/cn/icon_yiyongyou.png': owned,
  ...signs,
  ...stars,
  'panelbg/magic_bg1.png': { ...SCENE, draw: magicNight },
  'panelbg/vasebook14.jpg': meadow,
  'handbook/vase/1.png': bowl,
  ...Object.fromEntries(
    words.map(([file, text, hue, size]) => [`wordImg/cn/${file}.png`, wordPicture(text, hue, size)]),
  ),
};
