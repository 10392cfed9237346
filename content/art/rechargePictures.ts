// What is sold for money without an offer around it: heaps of jewels and coins that grow with their price, cards, boxes.
import { C, HUE, type Hue } from './colours';
import { flower } from './flowerKinds';
import { head } from './flowers';
import { ITEMS } from './items';
import { type Picture, shared } from './picture';
import { star } from './softShapes';
import { fade, glow, shadow } from './surfaces';
import { at, each, oval, rect, type Shapes } from './svg';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;
const SIZE = { width: 120, height: 120 };

/** Where the pieces of a heap lie, from back to front. */
const HEAPS: [x: number, y: number, scale: number, turn?: number][][] = [
  [[0, 2, 0.84]],
  [
    [-20, -8, 0.62, -14],
    [18, 8, 0.7, 10],
  ],
  [
    [0, -24, 0.58],
    [-26, 12, 0.6, -14],
    [24, 14, 0.62, 12],
  ],
  [
    [-18, -24, 0.5, -10],
    [20, -22, 0.5, 14],
    [-32, 14, 0.54, -18],
    [32, 14, 0.54, 16],
    [0, 14, 0.62],
  ],
];
const heap = (thing: () => string, size: number): Shapes => [
  oval(0, 0, 58, 58, glow('#FFF3B8', 0.9)),
  HEAPS[size].map(([x, y, scale, turn = 0]) => at(x, y, thing(), scale, turn)),
];
/** The two largest heaps stand in a chest's light. */
const sparkling = (body: Shapes): Shapes => [
  body,
  each(4, (i) => star([-46, 44, -36, 50][i], [-34, -40, 38, 26][i], 7 - i, '#FFF6D0')),
];
const card = (hue: Hue, sign: Shapes): Shapes => [
  shadow(rect(-50, -32, 100, 74, 14, C.ink), 4, 0.2),
  rect(-50, -34, 100, 72, 14, HUE[hue].edge),
  rect(-50, -38, 100, 72, 14, fade(HUE[hue].light, HUE[hue].face)),
  rect(-42, -30, 84, 56, 10, '#FFF8E7', 0.72),
  sign,
];
const bouquetBox = (names: string[], thing: () => string): Shapes => [
  names.map((name, i) => at((i - 1) * 26, -30 + Math.abs(i - 1) * 10, head(flower(name), 20))),
  at(0, 16, thing(), 0.74),
];

const PICTURES: Record<string, Shapes> = {
  ...Object.fromEntries([0, 1, 2, 3].map((i) => [`gems${i + 1}`, heap(ITEMS.diamond, i)])),
  gems5: sparkling(heap(ITEMS.diamond, 3)),
  gems6: sparkling([at(0, 14, ITEMS.gift2(), 0.76), at(0, -26, heap(ITEMS.diamond, 2), 0.62)]),
  ...Object.fromEntries([0, 1, 2, 3].map((i) => [`coins${i + 1}`, heap(ITEMS.coin, i)])),
  vipCard: card('lilac', at(0, -2, ITEMS.ribbon(), 0.5)),
  videoCard: card('sky', at(0, -2, ITEMS.video(), 0.46)),
  chooseFlowers: bouquetBox(['粉云', '晴天', '碧落'], ITEMS.gift2),
  chooseTools: [at(-22, -20, ITEMS.feedQuick(), 0.5), at(24, -20, ITEMS.can(), 0.5), at(0, 16, ITEMS.gift2(), 0.74)],
};

/** The card that spares videos. */
export const rightCard = (): Shapes =>
  card('petal', [at(-14, -4, ITEMS.video(), 0.4, -8), at(24, 4, ITEMS.heart(), 0.3, 12)]);
export const rightCardPicture = (scale: number): Picture =>
  shared(`right_card_${scale}`, 120 * scale, 96 * scale, () => at(60 * scale, 48 * scale, rightCard(), scale));

export const rechargePictures: Record<string, Drawing> = Object.fromEntries(
  Object.entries(PICTURES).map(([name, shapes]) => [
    `vip/${name}.png`,
    { ...SIZE, room: [6, 6, 6, 6], draw: () => at(60, 60, shapes) } satisfies Drawing,
  ]),
);
