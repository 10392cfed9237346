// What lies behind the flowers and vases of the book and on the table where they are arranged.
import { C, HUE, type Hue, QUALITY } from './colours';
import type { Picture } from './picture';
import { card, fade, glow, shadow, veil, well } from './surfaces';
import { at, clip, each, oval, rect, type Shapes, shape } from './svg';
import { wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

/** The frame of a card in the colour of a quality. */
const frame = (quality: number): Drawing => {
  const tone = HUE[QUALITY[quality]];
  return {
    width: 212,
    height: 276,
    room: [10, 4, 10, 20],
    draw: () => [
      shadow(rect(4, 8, 204, 268, 30, C.ink), 5, 0.18),
      rect(0, 6, 212, 270, 30, tone.edge),
      rect(0, 0, 212, 270, 30, fade(tone.light, tone.face)),
      rect(9, 9, 194, 252, 22, C.paper),
      rect(9, 9, 194, 150, 22, fade(C.white, tone.light)),
      oval(106, 154, 40, 7, C.ink, 'opacity=".14"'),
    ],
  };
};
const seedGroove = (quality: number): Drawing => {
  const { light, face } = HUE[QUALITY[quality]];
  return { width: 172, height: 42, draw: () => well(0, 0, 172, 42, 21, light, face) };
};

/** Sky, far trees, and what the flower grows on. */
const SCENES: [sky: string, horizon: string, far: string, near: string][] = [
  ['#BFE6FA', '#F2FAD9', '#A9D98A', '#8CCB6B'],
  ['#D9E6FB', '#FFF1DD', '#9CCB96', '#7DB86C'],
  ['#FFE3D3', '#FFF8E2', '#C8DD8C', '#A9CE73'],
  ['#C4ECF2', '#EDFBF4', '#8FD0B4', '#74C3D8'],
];
const scene = ([sky, horizon, far, near]: (typeof SCENES)[number]): Drawing => ({
  width: 690,
  height: 560,
  draw: () => [
    rect(0, 0, 690, 560, 0, fade(sky, horizon)),
    oval(345, 250, 270, 270, glow('#FFFBE0', 0.95)),
    each([90, 210, 470, 610], (x, i) => oval(x, 470, 120 + (i % 2) * 40, 110 - (i % 3) * 16, far, 'opacity=".7"')),
    oval(345, 610, 560, 170, near),
    oval(345, 616, 420, 130, veil(0.35, 0)),
    each(16, (i) =>
      oval(20 + i * 43, 500 + ((i * 37) % 50), 5, 4, [C.white, C.honey, C.petal][i % 3], 'opacity=".85"'),
    ),
  ],
});

const WOOD = '#E3B27A';
const board = (width: number, y: number, height: number): Shapes => [
  rect(0, y, width, height, 0, fade('#EDC08A', '#CD8F51')),
  rect(0, y, width, 12, 0, '#F8D9AC'),
  rect(0, y + 12, width, 8, 0, HUE.wood.edge, 0.3),
];
/** A wall with a window and shelves, and the table before it. */
const workshop: Drawing = {
  width: 662,
  height: 640,
  draw: () =>
    clip(
      '<rect x="0" y="0" width="662" height="640" rx="32"/>',
      rect(0, 0, 662, 640, 0, fade('#FFF3DC', '#FBE3BC')),
      each(12, (i) => rect(i * 56, 0, 3, 640, 0, '#F3D9AE', 0.6)),
      // The window is round at the top and lets the morning in.
      rect(201, 84, 260, 400, 130, WOOD),
      clip(
        '<rect x="215" y="98" width="232" height="372" rx="116"/>',
        rect(215, 98, 232, 372, 0, fade('#BFE6FA', '#F3FBDD')),
        oval(260, 470, 130, 90, '#A9D98A'),
        oval(410, 480, 130, 80, C.leaf),
      ),
      rect(326, 98, 10, 372, 0, WOOD),
      rect(215, 290, 232, 10, 0, WOOD),
      oval(331, 330, 250, 250, glow('#FFFBE0', 0.8)),
      each([0, 1], (side) => [
        rect(side ? 500 : 26, 330, 136, 14, 7, WOOD),
        rect(side ? 500 : 26, 340, 136, 6, 3, HUE.wood.edge, 0.4),
        each(3, (i) =>
          at((side ? 526 : 52) + i * 42, 330, pot([C.petal, C.honey, C.lilac, C.sky][(i + side * 2) % 4])),
        ),
      ]),
      board(662, 520, 130),
    ),
};
const pot = (tone: string): Shapes => [
  rect(-15, -28, 30, 28, 7, '#D98A5E'),
  rect(-18, -34, 36, 12, 5, '#E9A377'),
  oval(0, -46, 17, 16, C.leaf),
  each([-9, 3, 10], (x, i) => oval(x, -50 + i * 5, 6, 6, tone)),
];
const tray: Drawing = {
  width: 662,
  height: 330,
  room: [10, 4, 10, 16],
  draw: () => card(0, 0, 662, 330, 32, '#FFF9EB'),
};

/** Stands at the foot of its square. A flower before it grows out of the soil. */
const flowerPot = (tone: Hue): Drawing => {
  const { light, face, edge } = HUE[tone];
  return {
    width: 240,
    height: 240,
    draw: () => [
      oval(120, 230, 78, 9, C.ink, 'opacity=".2"'),
      shape('M54 152H186L170 222Q168 232 156 232H84Q72 232 70 222Z', edge),
      shape('M54 148H186L170 216Q168 226 156 226H84Q72 226 70 216Z', fade(light, face)),
      shape('M62 186H178L175 198H65Z', C.white, 0.45),
      rect(42, 136, 156, 32, 16, edge),
      rect(42, 130, 156, 32, 16, fade(light, face)),
      oval(120, 138, 68, 11, edge),
      oval(120, 140, 64, 9, C.soil),
      each([-40, -14, 22, 44], (x, i) => oval(120 + x, 139 + (i % 2) * 3, 6, 3, C.bark)),
    ],
  };
};

/** A shop window for a vase, in the light of four hours. */
const WINDOWS = [
  ['#FFF3DC', '#FBE0B8'],
  ['#E6F4FB', '#C9E6F6'],
  ['#FCE9EE', '#F7CFDA'],
  ['#EFE9FB', '#D7CBF3'],
];
const shopWindow = ([wall, dark]: string[]): Drawing => ({
  width: 690,
  height: 500,
  draw: () => [
    rect(0, 0, 690, 500, 0, fade(wall, dark)),
    each(13, (i) => rect(i * 54 + 18, 0, 4, 500, 0, C.white, 0.35)),
    oval(345, 240, 230, 230, glow('#FFFDF0', 0.95)),
    each([0, 1], (side) => [
      rect(side ? 560 : 0, 424, 130, 12, 6, WOOD),
      each(2, (i) => at((side ? 600 : 40) + i * 50, 424, pot([C.petal, C.honey, C.lilac, C.sky][side * 2 + i]))),
    ]),
  ],
});

/** A word on its own little cushion. */
const tag = (words: string, tone: string): Drawing => ({
  width: words.length * 22 + 28,
  height: 36,
  draw: () => [
    rect(0, 0, words.length * 22 + 28, 36, 18, tone),
    at(words.length * 11 + 14 - (words.length * 22 + 11) / 2, 3, wordPicture(words, 'leaf', 22).draw()),
  ],
});

const numbered = (folder: string, count: number, ending: string, draw: (i: number) => Drawing) =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [`${folder}${i + 1}${ending}`, draw(i + 1)]));

export const bookPictures: Record<string, Drawing> = {
  ...numbered('handbook/card/', 5, '.png', frame),
  ...numbered('handbook/card/', 5, '_s.png', seedGroove),
  ...numbered('panelbg/flowerPage_', 4, '.jpg', (type) => scene(SCENES[type - 1])),
  ...numbered('panelbg/vasePage_', 4, '.jpg', (hour) => shopWindow(WINDOWS[hour - 1])),
  'handbook/vase/2.png': flowerPot('sky'),
  'handbook/vase/3.png': flowerPot('petal'),
  'panelbg/bg_flowerMaker.png': workshop,
  'panelbg/bg_flowerMaker_down.png': tray,
  'wordImg/cn/icon_more.png': wordPicture('更多花瓶', 'wood', 26),
  'wordImg/cn/btn_fm.png': wordPicture('插花', 'cream', 26),
  'wordImg/cn/word_ylq.png': tag('已领取', HUE.leaf.edge),
  'wordImg/cn/yijiqi.png': tag('已集齐', HUE.leaf.edge),
};
