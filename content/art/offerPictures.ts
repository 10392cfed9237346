// The pages of the recurring offers: the scenes at their head, the thing that each step is about, and words that are pictures.
import { well } from '../garden/stands';
import { CARD_FLOWERS } from '../tables/cards';
import { SHOWN_FLOWERS } from '../tables/offers';
import { C, type Hue } from './colours';
import { flower } from './flowerKinds';
import { head, stemmed } from './flowers';
import { giftPictures, PACK, sealFace } from './giftPictures';
import { icon } from './icons';
import { ITEMS } from './items';
import { type Picture, shared } from './picture';
import { cloud, hi } from './softShapes';
import { fade, glow, veil } from './surfaces';
import { at, clip, each, lettering, oval, rect, type Shapes, shape } from './svg';
import { wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

/** At the head of an offer, as of a gift pack. */
export const GIFT_SCENE = PACK;

// ---- the well
const WELL = { width: 546, height: 240 };
const meadow = (width: number, height: number, top: string, ...body: Shapes[]): Shapes =>
  clip(
    `<rect width="${width}" height="${height}" rx="30"/>`,
    rect(0, 0, width, height, 0, fade(top, '#FFF8E4')),
    oval(width / 2, height * 0.4, width * 0.34, height * 0.7, glow('#FFFDEB', 0.95)),
    each(3, (i) =>
      shape(cloud([70, width - 90, width - 220][i], [46, 60, 26][i], [46, 54, 30][i], 14, 8), C.white, 0.7),
    ),
    oval(width * 0.16, height * 0.98, width * 0.36, height * 0.3, fade(hi('#A9D98A', 0.3), '#A9D98A')),
    oval(width * 0.84, height, width * 0.38, height * 0.32, fade(hi('#A9D98A', 0.3), '#A9D98A')),
    oval(width / 2, height * 1.18, width * 0.62, height * 0.42, fade('#A6D883', '#7CC36A')),
    body,
  );
const row = (names: string[], places: number[], foot: number, size = 30): Shapes =>
  each(places, (x, i) =>
    at(
      x,
      foot,
      stemmed(flower(names[i % names.length]), { size: size - (i % 3) * 3, length: 66 - (i % 2) * 14, thick: 5 }),
    ),
  );
export const wellScene = shared('well_scene', WELL.width, WELL.height, () =>
  meadow(
    ...([WELL.width, WELL.height, '#BCE6FA'] as const),
    row(['天青', '初雪', '蓝铃'], [40, 84, 132, 416, 462, 508], 232),
    at(WELL.width / 2, 214, well(), 1.6),
    each(5, (i) => at([196, 360, 178, 380, 330][i], [70, 62, 128, 126, 30][i], ITEMS.drop(), 0.2 + (i % 3) * 0.06)),
  ),
);

// ---- the month card
export const CARD_SCENE = { width: 662, height: 214 };
/** A card of paper with a flower on it, tilted a little. */
export const monthCard = (): Shapes => [
  rect(-96, -62, 192, 132, 20, '#B98ADB'),
  rect(-96, -68, 192, 130, 20, fade('#FFD3E2', '#FF9DBB')),
  rect(-86, -58, 172, 110, 14, veil(0.65, 0.2)),
  at(0, -6, head(flower('星河'), 46)),
  each([-1, 1], (side) => at(side * 66, 32, head(flower('粉颊'), 16))),
];
const cardScene = ({ width, height }: typeof CARD_SCENE, x: number, card?: Shapes): Drawing => ({
  width,
  height,
  draw: () =>
    meadow(
      ...([width, height, '#D9C8F8'] as const),
      row(['紫烟', '粉颊', '紫蝶'], [30, 74, 590, 636], height - 8, 34),
      at(x, height * 0.48, [oval(0, 0, 130, 120, glow('#FFF3B0', 0.9)), card]),
    ),
});

// ---- what the tiers of all purchases are about
const tier = (draw: () => Shapes): Drawing => ({
  width: 240,
  height: 240,
  room: [10, 10, 10, 10],
  draw: () => at(120, 120, draw()),
});
const TIERS: (() => Shapes)[] = [
  () => at(0, 0, ITEMS.feedQuick(), 1.7),
  () => at(0, 0, ITEMS.ticket(), 1.7),
  () => head(flower('紫雾'), 96),
  () => at(0, 0, icon('crown'), 1.9),
  () => at(0, 0, ITEMS.crownCoin(), 1.7),
];

// ---- words
/** A banner under the words of an offer. */
const banner = (tone: string): Drawing => ({
  width: 420,
  height: 70,
  draw: () => [rect(0, 6, 420, 64, 32, C.white, 0.55), rect(8, 0, 404, 62, 31, tone, 0.85)],
});
/** Praise in a seal, in two lines. */
const worth = (words: string, amount: string): Drawing => {
  const { width, height, draw } = sealFace('petal', 140);
  const rim = 'stroke="#AB3560" stroke-width="7" stroke-linejoin="round" paint-order="stroke"';
  return {
    width,
    height,
    room: [4, 4, 4, 10],
    draw: () => [
      draw(),
      at(
        width / 2,
        height / 2,
        [lettering(0, -12, 22, words, C.white, rim), lettering(0, 26, 34, amount, C.white, rim)],
        1,
        -8,
      ),
    ],
  };
};
const words: [file: string, text: string, hue: Hue, size: number][] = [
  ...(['今天就领大礼', '第二天，惊喜继续', '第三天，压轴登场'] as const).map(
    (text, i): [string, string, Hue, number] => [`first_word${i + 1}`, text, 'petal', 34],
  ),
  ['bmc_buy_desc', '每一档，双份奖励', 'lilac', 38],
  ['bmc_buy', '开通月卡', 'petal', 34],
  ['chonzhi1', '天天充值，天天有礼', 'sky', 38],
];

/** On paper words need no rim. */
const plainWords = (text: string, size: number): Drawing => ({
  width: text.length * size + size,
  height: Math.ceil(size * 1.4),
  draw: () => lettering(((text.length + 1) * size) / 2, size * 1.07, size, text, C.ink),
});

export const offerPictures: Record<string, Drawing> = {
  'panelbg/first_bg1.png': giftPictures['panelbg/gift_petals.png'],
  'panelbg/first_bg2.png': giftPictures['panelbg/gift_lilac.png'],
  'panelbg/red_bg.png': giftPictures['panelbg/gift_sunset.png'],
  'panelbg/bg_dailyR.png': {
    width: 662,
    height: 270,
    draw: () => meadow(662, 270, '#BFE3FB', row(['天青', '金缕', '蓝铃'], [26, 66, 108, 150, 196], 264, 34)),
  },
  'wordImg/cn/bmc_get.png': plainWords('终极大奖', 30),
  'wordImg/cn/bmc_now.png': plainWords('马上得到', 28),
  'wordImg/cn/bmc_rate.png': plainWords('还能赢得', 28),
  'panelbg/bg_bmc.png': cardScene(CARD_SCENE, 176),
  'panelbg/bmc_card.png': cardScene({ width: 662, height: 270 }, 331, at(0, 4, monthCard(), 1.2, -6)),
  ...Object.fromEntries(TIERS.map((draw, i) => [`activity/tier${i + 1}.png`, tier(draw)])),
  ...Object.fromEntries(
    [...SHOWN_FLOWERS, ...CARD_FLOWERS].map(({ name, show }) => [
      `activity/acticon/${show}.png`,
      { width: 100, height: 100, draw: () => at(50, 50, head(flower(name), 42)) },
    ]),
  ),
  'wordImg/cn/bg_firstRecharge1.png': banner('#FFE3EC'),
  'wordImg/cn/bg_firstRecharge2.png': banner('#EDE3FF'),
  ...Object.fromEntries(
    [30, 98, 198].map((yuan, i) => [`wordImg/cn/first_price${i + 1}.png`, worth('价值', `${yuan}元`)]),
  ),
  ...Object.fromEntries(
    words.map(([file, text, hue, size]) => [`wordImg/cn/${file}.png`, wordPicture(text, hue, size)]),
  ),
};
