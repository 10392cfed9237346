// The yard of the carts: the track with its six lanes, the carts, and what the yard needs.
import { bush, tree } from '../garden/scenery';
import { cartPicture } from '../tables/farmFight';
import { C, HUE, type Hue } from './colours';
import { flower } from './flowerKinds';
import { head, stemmed } from './flowers';
import { itemPictures } from './itemPictures';
import { disc } from './items';
import { type Picture, shared } from './picture';
import { bunch, cloud, contact, hi, lo, plump, posy, random, range, upright } from './softShapes';
import { fade, glow } from './surfaces';
import { at, clip, each, line, oval, rect, type Shapes, shape } from './svg';
import { wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

// ---- carts, seen from the front
interface Load {
  wood: string;
  /** From the back row to the front one. */
  flowers: string[];
  isGreat?: boolean;
}
export const LOADS: Load[] = [
  { wood: C.wood, flowers: ['初雪', '晴天', '初雪'] },
  { wood: C.honey, flowers: ['晴天', '粉颊', '晴天'] },
  { wood: C.coral, flowers: ['焰心', '秋樱', '焰心'] },
  { wood: C.leaf, flowers: ['晴天', '初雪', '晴天', '焰心'] },
  { wood: C.lilac, flowers: ['紫烟', '紫蝶', '蓝铃', '紫烟'] },
  { wood: C.petal, flowers: ['红荷', '粉颊', '粉云', '红荷'] },
  { wood: C.sky, flowers: ['星河', '素月', '虹塔', '碧落', '星语'], isGreat: true },
];
const wheel = (x: number) => [
  plump(disc(x, -15, 13, 17), lo(C.soil, 0.2), 3),
  shape(disc(x, -15, 8, 11), hi(C.wood, 0.35)),
  line(`M${x} -25V-5M${x - 7} -15H${x + 7}`, lo(C.soil, 0.1), 3),
  shape(disc(x, -15, 3.5), C.honey),
];
/** It stands on (0, 0) and is 112 wide. */
export function cart({ wood, flowers, isGreat }: Load): Shapes {
  const places = flowers.map((_, i) => {
    const share = flowers.length > 1 ? i / (flowers.length - 1) : 0.5;
    return [-33 + 66 * share, -62 - 14 * Math.sin(share * Math.PI)];
  });
  const back = places.slice(1).map(([x, y], i) => [(x + places[i][0]) / 2, y - 15]);
  return [
    contact(0, 0, 54, 10),
    isGreat && [
      each([-42, 42], (x) => line(`M${x} -50V-98`, C.cream, 6)),
      plump('M-50-94Q0-128 50-94Q38-84 25-94Q12-84 0-94Q-12-84-25-94Q-38-84-50-94Z', C.petal, 4),
    ],
    each(9, (i) => shape(cloud(-40 + i * 10, -58 - (i % 3) * 9, 11, 9, 6), i % 2 ? C.leaf : C.deepLeaf)),
    each(back, ([x, y], i) => at(x, y, head(flower(flowers[(i + 1) % flowers.length]), 17))),
    each(places, ([x, y], i) => at(x, y, head(flower(flowers[i]), 20))),
    wheel(-42),
    wheel(42),
    plump('M-46-52H46L38-14Q37-8 30-8H-30Q-37-8-38-14Z', wood, 5),
    line('M-41-34H41M-39-21H39', lo(wood, 0.16), 3),
    plump(upright(0, -46, 104, 13, 6), hi(wood, 0.25), 3),
    at(0, -27, posy(8, C.cream, C.honey)),
  ];
}
const cartDrawing = (load: Load): Drawing => ({ width: 112, height: 112, draw: () => at(56, 106, cart(load), 0.88) });

// ---- the field: it fills the largest window, and the screen begins at (130, 200)
export const LANES = range(6, (i) => 77.5 + i * 119);
const FIELD = { left: -130, top: -200, width: 1010, height: 1734 };
export const TRACK = { top: 280, foot: 952, width: 92 };
/** Where a cart has arrived: at the wood, and at the yard. */
export const ENDS = { robbers: TRACK.top + 38, yard: TRACK.foot - 94 };
const spots = (count: number, seed: number, draw: (x: number, y: number, i: number) => Shapes) => {
  const next = random(seed);
  return each(count, (i) => draw(FIELD.left + next() * FIELD.width, FIELD.top + next() * FIELD.height, i));
};
/** The middle, from which all carts start. */
const MIDDLE = (ENDS.robbers + ENDS.yard) / 2;
const lane = (x: number, i: number) => [
  rect(x - TRACK.width / 2, TRACK.top, TRACK.width, TRACK.foot - TRACK.top, 40, '#C69A66'),
  rect(x - TRACK.width / 2, TRACK.top, TRACK.width, TRACK.foot - TRACK.top - 8, 40, fade('#EBCB97', '#E2BB82')),
  each([-24, 24], (dx) => rect(x + dx - 5, TRACK.top + 26, 10, TRACK.foot - TRACK.top - 58, 5, '#D2A56C', 0.6)),
  // The ends are those of the robbers and of the yard.
  clip(
    `<rect x="${x - TRACK.width / 2}" y="${TRACK.top}" width="${TRACK.width}" height="${TRACK.foot - TRACK.top - 8}" rx="40"/>`,
    rect(x - TRACK.width / 2, TRACK.top, TRACK.width, 48, 0, '#FFB3C9', 0.75),
    rect(x - TRACK.width / 2, TRACK.foot - 88, TRACK.width, 90, 0, '#A9DC90', 0.8),
  ),
  each(4, (k) => rect(x - 40 + k * 22, MIDDLE - 4, 14, 8, 3, '#FFF8E7', 0.9)),
  each(8, (k) => oval(x + ((k * 37 + i * 19) % 66) - 33, TRACK.top + 60 + k * 78, 6, 4, '#F6DFB5', 0.8)),
];
const border = (x: number, i: number) =>
  each(17, (k) => {
    const y = TRACK.top + 18 + k * 38 + (i % 2) * 14;
    const tone = [C.petal, C.cream, C.honey, C.lilac, C.coral][(k * 2 + i) % 5];
    const side = k % 2 ? 4 : -4;
    return [shape(cloud(x + side, y, 14, 11, 6), k % 2 ? C.leaf : '#8FD07A'), at(x + side, y - 5, posy(10, tone))];
  });
const fence = (y: number, tone: string) => [
  rect(FIELD.left, y - 34, FIELD.width, 9, 4, lo(tone, 0.12)),
  rect(FIELD.left, y - 16, FIELD.width, 9, 4, lo(tone, 0.12)),
  each(31, (i) => plump(upright(FIELD.left + 18 + i * 33, y, 16, 48, 7), tone, 3)),
];
const woods = (y: number, seed: number) =>
  each(11, (i) =>
    at(
      FIELD.left + 20 + i * 98,
      y + ((i * seed) % 5) * 9,
      i % 3 === 1
        ? bush('#9AD48C', [C.petal, C.honey, C.cream][i % 3], 34)
        : tree(i % 2 ? 'round' : 'twin', ['#8FD07A', '#FFC0D2', '#A8DD8A', '#7CC36A'][(i * seed) % 4]),
      1.15,
    ),
  );
const field = (): Shapes => [
  rect(FIELD.left, FIELD.top, FIELD.width, FIELD.height, 0, fade('#B9E6A0', '#9AD488')),
  each(9, (i) => rect(FIELD.left, 160 + i * 104, FIELD.width, 52, 0, '#C4EBA9', 0.5)),
  spots(70, 7, (x, y, i) => line(`M${x} ${y}q3-11 7-2q3-9 6 1`, i % 2 ? '#86C46F' : '#D3F0B8', 3)),
  spots(26, 31, (x, y, i) => at(x, y, posy(5, [C.cream, C.honey, C.petal][i % 3]))),
  // The robbers come out of the wood, and the yard lies at the foot.
  rect(FIELD.left, FIELD.top, FIELD.width, 432, 0, fade('#8CCB7C', '#A9DC90')),
  woods(-60, 2),
  woods(34, 3),
  woods(132, 4),
  fence(254, '#FFF1F4'),
  each(LANES, lane),
  each(
    range(7, (i) => 18 + i * 119),
    border,
  ),
  rect(FIELD.left, 968, FIELD.width, 566, 0, fade('#8CCB7C', '#79BD6C')),
  fence(1000, '#FFF6E0'),
  each(2, (row) =>
    each(26, (i) =>
      bunch(
        FIELD.left + 10 + i * 40 + (row % 2) * 20,
        1020 + row * 42,
        17,
        [C.petal, C.honey, C.lilac, C.coral, C.cream][(i + 2 * row) % 5],
      ),
    ),
  ),
  each(25, (i) =>
    bunch(FIELD.left + 14 + i * 42, 1180 + (i % 2) * 8, 15, [C.petal, C.honey, C.lilac, C.coral, C.cream][i % 5]),
  ),
  woods(1300, 3),
];

// ---- the scenes at the head of the lists
const scene = (width: number, height: number, sky: string, things: () => Shapes): Drawing => ({
  width,
  height,
  draw: () =>
    clip(
      `<rect width="${width}" height="${height}" rx="30"/>`,
      rect(0, 0, width, height, 0, fade(sky, '#FFF8E4')),
      oval(width / 2, height * 0.3, width * 0.36, height * 0.7, glow('#FFFDEB', 0.95)),
      each(3, (i) => shape(cloud([70, width - 90, width / 2][i], [40, 52, 26][i], 48, 14, 8), C.white, 0.7)),
      oval(width * 0.2, height * 1.02, width * 0.42, height * 0.34, fade('#BFE5A2', '#A9D98A')),
      oval(width * 0.84, height * 1.04, width * 0.42, height * 0.36, fade('#BFE5A2', '#A9D98A')),
      oval(width / 2, height * 1.2, width * 0.66, height * 0.44, fade('#A6D883', '#7CC36A')),
      things(),
    ),
});
const parade = (kinds: number[], places: number[], foot: number, scale: number) => () =>
  each(kinds, (kind, i) => at(places[i], foot - (i % 2) * 8, cart(LOADS[kind]), scale));
const plants = (places: number[], foot: number) =>
  each(places, (x, i) =>
    at(x, foot, stemmed(flower(['晴天', '粉颊', '蓝铃'][i % 3]), { size: 26, length: 54 + (i % 2) * 12, thick: 4 })),
  );

// ---- what the yard needs
const plank = () => [
  contact(0, 34, 44, 9),
  each([22, 4, -14], (y, i) => [
    plump(upright(i % 2 ? 4 : -2, y + 12, 84, 18, 6), [C.wood, hi(C.wood, 0.2), lo(C.wood, 0.06)][i], 3),
    line(`M${-30 + i * 4} ${y + 1}q18 5 40 0`, lo(C.wood, 0.25), 2.5),
    oval(i % 2 ? 40 : 34, y + 3, 4.5, 6, hi(C.wood, 0.55)),
  ]),
];
const honeyCake = () => [
  contact(0, 32, 38, 8),
  plump(disc(0, 2, 40, 34), '#E0A355', 6),
  shape(cloud(0, -6, 30, 22, 9), '#FFD36B'),
  shape('M-22-2Q-18 22-10 4Q-4 26 4 4Q12 22 20 0Z', '#FFD36B'),
  shape(disc(-10, -14, 9, 5), C.white, 0.6),
  at(6, -8, posy(9, C.cream, C.coral)),
];

export const farmFightPictures: Record<string, Drawing> = {
  'panelbg/bg_farmfight.jpg': { width: FIELD.width, height: FIELD.height, draw: () => at(130, 200, field()) },
  'panelbg/ff_info_bg.png': scene(662, 236, '#BFE3FB', () => [
    plants([40, 84, 584, 630], 232),
    parade([1, 5, 3], [190, 331, 472], 214, 1.15)(),
  ]),
  'panelbg/ff_info_bg2.png': scene(662, 96, '#FFE3B8', () => bunch(60, 88, 30, C.petal) + bunch(606, 90, 30, C.honey)),
  'panelbg/ff_list_bg.png': scene(662, 180, '#D9C8F8', parade([0, 4, 6, 2], [86, 250, 412, 576], 168, 0.95)),
  'panelbg/ff_shop_bg.png': scene(662, 200, '#FFD3E2', () => [
    plants([34, 78, 588, 632], 198),
    at(250, 176, cart(LOADS[6]), 1.2),
    at(372, 140, plank(), 0.9),
    at(462, 144, honeyCake(), 0.9),
  ]),
  ...Object.fromEntries(
    [1, 2, 3, 4, 5].map((i) => [`paneltitle/title_ff${i}.png`, itemPictures['paneltitle/alert_head.png']]),
  ),
  ...Object.fromEntries(LOADS.map((load, i) => [`flowerwar/${cartPicture(i + 1)}.png`, cartDrawing(load)])),
  'item/plank.png': { width: 112, height: 112, draw: () => at(56, 56, plank()) },
  'item/honeyCake.png': { width: 112, height: 112, draw: () => at(56, 56, honeyCake()) },
  'wordImg/cn/ff_list_1.png': wordPicture('附近的邻居', 'leaf', 26),
  'wordImg/cn/ff_list_2.png': wordPicture('抢过花车的人', 'petal', 26),
};

// ---- marks on the field
/** Flags on a rope, where a cart has arrived. */
export const finishLine = (hue: Hue) =>
  shared(`finish_${hue}`, 750, 44, () => [
    line('M0 8Q375 22 750 8', lo(HUE[hue].edge, 0.1), 5),
    each(25, (i) => {
      const x = 15 + i * 30;
      const y = 9 + 13 * 4 * (x / 750) * (1 - x / 750) * 0.5;
      return plump(`M${x - 12} ${y}H${x + 12}L${x} ${y + 25}Z`, i % 2 ? C.cream : HUE[hue].face, 3);
    }),
  ]);
export const rope = shared('cart_rope', 10, 24, () => [
  line('M5 0V24', lo(C.wood, 0.25), 6),
  line('M5 0V24', hi(C.wood, 0.3), 3),
]);
