// Spring on the meadow: kites in the wind, a cloth on the grass, and the album of what one owns.
import { bench } from '../garden/scenery';
import { C, HUE } from './colours';
import { flower } from './flowerKinds';
import { stemmed } from './flowers';
import { ITEMS } from './items';
import { itemsOf, type Picture, shared } from './picture';
import { seasonPictures } from './seasons';
import { bunch, contact, hi, lo, plump, posy } from './softShapes';
import { card, cushion, fade, glow, panel } from './surfaces';
import { at, bothSides, each, lettering, line, oval, rect, type Shapes, shape } from './svg';
import { VASES, vase } from './vases';
import { plateLeaves, wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

// What the smallest window shows begins at (130, 200).
const [WIDTH, HEIGHT] = [1010, 1734];
const MID = WIDTH / 2;
const meadow = () => seasonPictures['panelbg/season_spring.jpg'].draw();

// ---- kites
/** Four fields of paper on two sticks, and bows on the tail. */
export const kite = (tone: string, other: string, bows = 3): Shapes => [
  line(`M0 50C26 ${70 + bows * 6} -22 ${80 + bows * 14} 6 ${62 + bows * 26}`, lo(tone, 0.2), 4),
  each(bows, (i) =>
    at(
      [12, -8, 8, -4][i % 4],
      74 + i * 24,
      bothSides((s) => shape(`M0 0L${s * 15} -9V9Z`, i % 2 ? tone : other)),
      1,
      (i % 2) * 24 - 12,
    ),
  ),
  plump('M0 -54L40 -10L0 50L-40 -10Z', C.white, 9),
  shape('M0 -54L-40 -10H0Z', fade(hi(tone, 0.3), tone)),
  shape('M0 -54L40 -10H0Z', other),
  shape('M0 50L-40 -10H0Z', hi(other, 0.3)),
  shape('M0 50L40 -10H0Z', fade(tone, lo(tone, 0.15))),
  line('M0 -54V50M-40 -10H40', '#FFF6E0', 3, 0.9),
  at(0, -10, posy(12, C.white)),
];
const string = (x: number, y: number, toX: number, toY: number) =>
  line(`M${x} ${y}Q${(x + toX) / 2 - 50} ${(y + toY) / 2 + 70} ${toX} ${toY}`, C.white, 3, 0.8);
const KITES = [
  [505, 600, 2.1, -10, '#FF8FAE', '#FFD978'],
  [352, 830, 1.15, 14, '#7CC4EC', '#FFF3CF'],
  [672, 850, 1.25, -18, '#B79CED', '#FFC0D2'],
] as const;
/** They pull on the basket that stands on the cloth. */
const flying = (toX: number, toY: number): Shapes => [
  each(KITES, ([x, y]) => string(x, y + 20, toX, toY)),
  each(KITES, ([x, y, size, turn, tone, other]) => at(x, y, kite(tone, other, size > 2 ? 4 : 3), size, turn)),
];
export const kiteSign = (size: number) =>
  shared(`spring_kite_${size}`, size, size, () =>
    at(size * 0.46, size * 0.42, kite('#FF8FAE', '#FFD978', 2), size / 150, 18),
  );

// ---- the meadow
const cloth = (): Shapes => [
  contact(MID, 1236, 260, 46),
  shape(`M${MID - 190} 1160H${MID + 190}L${MID + 262} 1262H${MID - 262}Z`, fade('#FFF6F0', '#FFE1E6')),
  each(6, (i) => {
    const [from, to] = [MID - 160 + i * 64, MID - 220 + i * 88];
    return line(`M${from} 1162L${to} 1260`, '#FF9DB4', 9, 0.55);
  }),
  each(3, (i) => line(`M${MID - 202 - i * 22} ${1180 + i * 30}H${MID + 202 + i * 22}`, '#FF9DB4', 9, 0.55)),
  at(MID, 1168, ITEMS.basket(), 1.25),
  at(MID - 142, 1200, ITEMS.pot(), 0.8),
  bothSides((s) => bunch(MID + s * 262, 1250, 30, s > 0 ? '#FFC0D2' : C.cream)),
];
const picnic = (): Shapes => [meadow(), at(MID - 210, 1120, bench(), 1.5), flying(MID, 1110), cloth()];

/** The hill from which kites are let go; the best flower of the event stands on it. */
const hilltop = (): Shapes => [
  meadow(),
  oval(MID, 760, 330, 330, glow('#FFF7CC', 0.8)),
  each([0, 1, 2, 3], (i) => {
    const [x, y] = [
      [290, 560],
      [730, 540],
      [330, 900],
      [700, 880],
    ][i];
    return [
      string(x, y, MID, 1110),
      at(
        x,
        y,
        kite(['#FF8FAE', '#7CC4EC', '#B79CED', '#FFC765'][i], ['#FFD978', '#FFF3CF', '#FFC0D2', '#FFF3CF'][i]),
        1.1,
        i % 2 ? 16 : -16,
      ),
    ];
  }),
  contact(MID, 1160, 400, 60),
  oval(MID, 1190, 380, 140, fade('#C6EA9C', '#8CCB6C')),
  // Along the top of the hill, clear of the kites and petals that are counted over the panel.
  each(9, (i) =>
    at(MID - 240 + i * 60, 1056 + (i - 4) ** 2 * 2, posy(12 + (i % 3) * 3, [C.white, '#FFC0D2', '#FFE08A'][i % 3])),
  ),
];

// ---- the album
/** What waits for those who fill all pages. It has words: the picture behind, which a wide window reflects, can't have it. */
export const albumPrize = shared(
  'spring_prize',
  580,
  250,
  () => [
    panel(0, 0, 580, 250),
    oval(112, 120, 110, 110, glow('#FFE3A0', 0.9)),
    at(112, 226, stemmed(flower('晚霞'), { size: 66, length: 110, thick: 7 })),
    lettering(376, 108, 32, '两册都集齐', C.ink),
    lettering(376, 162, 32, '晚霞就是你的', C.berry),
  ],
  { room: [32, 20, 32, 46] },
);

export const SERIES = { width: 640, height: 236 };
export const PAGE = { width: 720, height: 900 };
const bed = (): Shapes =>
  each(['初雪', '粉颊', '焰心', '蓝铃'], (name, i) =>
    at(66 + i * 58, 196 - (i % 2) * 8, stemmed(flower(name), { size: 34, length: 84 + (i % 2) * 26, thick: 5 })),
  );
const shelf = (): Shapes => [
  rect(30, 190, 250, 14, 7, fade('#E0AC74', '#B9804F')),
  each([0, 6, 5], (of, i) => {
    const { back, front } = vase(VASES[of]);
    return at(76 + i * 80, 190, [back, front], 0.95);
  }),
];
const row = (tone: string, things: () => Shapes): Drawing => ({
  ...SERIES,
  draw: () => [
    card(4, 2, SERIES.width - 8, SERIES.height - 14),
    rect(20, 18, 276, SERIES.height - 50, 22, fade(hi(tone, 0.5), tone)),
    things(),
  ],
});
const page = (words: string, hue: 'petal' | 'sky'): Drawing => {
  const title = wordPicture(words, 'leaf', 40);
  const middle = PAGE.width / 2;
  return {
    ...PAGE,
    draw: () => [
      panel(8, 48, PAGE.width - 16, PAGE.height - 70),
      rect(30, 108, PAGE.width - 60, PAGE.height - 166, 30, HUE[hue].light, 0.5),
      at(middle - 130, 8, plateLeaves.draw(), 1, 0, -1),
      at(middle + 130, 8, plateLeaves.draw()),
      cushion(middle - 160, 4, 320, 88, 44, 'leaf'),
      at(middle - title.width / 2, 44 - title.height / 2, title.draw()),
    ],
  };
};

const things: Record<string, () => Shapes> = {
  springKite: () => at(-4, -16, kite('#FF8FAE', '#FFD978', 2), 0.7, 18),
  springBlossom: () => [
    oval(0, 0, 50, 50, glow('#FFD6E2', 0.9)),
    at(-16, -12, posy(26, '#FF9DB8')),
    at(20, 4, posy(22, '#FFC0D2')),
    at(-8, 24, posy(16, '#FFE3EA')),
  ],
};
const words = ['春日礼包', '累充好礼', '花瓣集市', '小游戏', '任务', '花册', '放风筝'];

export const springPictures: Record<string, Drawing> = {
  'panelbg/bg_spring.jpg': { width: WIDTH, height: HEIGHT, draw: picnic },
  'panelbg/spring_draw.jpg': { width: WIDTH, height: HEIGHT, draw: hilltop },
  'panelbg/spring_collect.jpg': { width: WIDTH, height: HEIGHT, draw: meadow },
  'panelbg/spring_collect0.png': row('#FFD3DF', bed),
  'panelbg/spring_collect1.png': row('#C9E8F8', shelf),
  'panelbg/spring_c1.png': page('春天的花', 'petal'),
  'panelbg/spring_c2.png': page('春天的家', 'sky'),
  'wordImg/cn/logo_event_04.png': wordPicture('春日花会', 'petal', 62),
  ...Object.fromEntries(
    words.map((name, i) => [
      `wordImg/cn/txt_newyear_0${i + 1}.png`,
      i === 6 ? wordPicture(name, 'petal', 40) : wordPicture(name, 'moss', 24),
    ]),
  ),
  ...itemsOf(things),
};
