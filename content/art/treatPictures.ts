// The flower that waits for the second day, the way of the gift train, and the tree of the planting fund.
import { SECOND_DAY_FLOWER } from '../tables/flowers';
import { C, HUE, type Hue } from './colours';
import { flower } from './flowerKinds';
import { head, stemmed } from './flowers';
import { ITEMS } from './items';
import { type Picture, shared } from './picture';
import { bunch, cloud, contact, hi, leaf, lo, star } from './softShapes';
import { card, fade, glow, shadow, veil } from './surfaces';
import { at, bothSides, clip, each, line, oval, rect, type Shapes, shape } from './svg';
import { VASES, vase } from './vases';
import { wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;
const framed = (width: number, height: number, ...body: Shapes[]): Shapes =>
  clip(`<rect width="${width}" height="${height}" rx="30"/>`, body);

// ---- the second day: the sun comes up
const DAWN = { width: 572, height: 560 };
const dawn = (): Shapes => {
  const { width, height } = DAWN;
  const names = ['粉颊', '初雪', '秋樱', '天青', '紫烟'];
  return framed(
    width,
    height,
    rect(0, 0, width, height, 0, fade('#A9CDF6', '#FFE9C4')),
    each(12, (i) => at(286, 300, shape('M0 0L-40 -330H40Z', veil(0, 0.5, '#FFF3C0')), 1, i * 30)),
    oval(286, 300, 300, 270, glow('#FFF4C6', 0.95)),
    each(4, (i) =>
      shape(cloud([76, 486, 130, 448][i], [96, 70, 210, 190][i], [64, 74, 50, 46][i], 16, 8), C.white, 0.75),
    ),
    oval(286, 540, 220, 100, '#D8EBC4'),
    oval(70, 530, 260, 92, fade('#C3E3A4', '#9AD07F')),
    oval(510, 540, 260, 96, fade('#C3E3A4', '#9AD07F')),
    oval(286, 600, 420, 122, fade('#A6D883', '#7CC36A')),
    [0, 1].map((side) =>
      each(3, (i) =>
        at(
          side ? width - 30 - i * 42 : 30 + i * 42,
          height - 3,
          stemmed(flower(names[(i + side * 2) % names.length]), { size: 32 - i * 4, length: 92 - i * 20, thick: 5 }),
        ),
      ),
    ),
  );
};

// ---- the train
const RAILS = { stones: '#E6D2A6', sleepers: '#B07F55', iron: '#8C7B96' };
/** Rails along a way, seen from above. */
const rails = (way: string): Shapes => [
  line(way, '#C9AE7B', 46, 'transform="translate(0 4)"'),
  line(way, RAILS.stones, 46),
  `<path d="${way}" fill="none" stroke="${RAILS.sleepers}" stroke-width="34" stroke-dasharray="9 17"/>`,
  line(way, RAILS.iron, 22),
  line(way, RAILS.stones, 13),
  `<path d="${way}" fill="none" stroke="${RAILS.sleepers}" stroke-width="13" stroke-dasharray="9 17"/>`,
];
/** The country through which it goes; the cars stand in three rows. */
export const TRAIN = { width: 686, height: 1084, rows: [424, 695, 982], left: 62, right: 624 };
const country = (): Shapes => {
  const { width, height, rows, left, right } = TRAIN;
  return framed(
    width,
    height,
    rect(0, 0, width, height, 0, fade('#AEE0FA', '#E8F8D8')),
    oval(width / 2, 130, 380, 170, glow('#FFFDEB', 0.95)),
    each(5, (i) =>
      shape(
        cloud([80, 590, 300, 470, 190][i], [66, 84, 30, 150, 160][i], [62, 68, 50, 42, 38][i], 16, 8),
        C.white,
        0.85,
      ),
    ),
    oval(width / 2, 310, 300, 126, '#DDF0C8'),
    oval(60, 300, 330, 120, fade('#CDE9AC', '#A9D98A')),
    oval(620, 310, 340, 130, fade('#CDE9AC', '#A9D98A')),
    rect(0, 290, width, height, 0, fade('#B8E195', '#8FCF77')),
    each(30, (i) => oval((i * 151 + 40) % width, 320 + ((i * 97) % 740), 26, 9, i % 2 ? '#A5D886' : '#C8EBA8', 0.8)),
    rows.map((y, i) => rails(`M${i === 0 ? -30 : left} ${y}H${i === 2 ? width + 30 : right}`)),
    each(8, (i) =>
      bunch(
        [24, 660, 345, 30, 662, 340, 120, 560][i],
        [330, 336, 540, 560, 800, 826, 1062, 1066][i],
        [20, 18, 15, 17, 20, 15, 19, 18][i],
        [C.petal, C.honey, C.lilac, C.coral][i % 4],
      ),
    ),
  );
};
/** From one row down to the next, at the right end. */
const BEND = { width: 110, height: 330 };
const bend = (): Shapes => rails('M-10 30H20Q72 30 72 84V247Q72 301 20 301H-10');
/** Grass and flowers before the last row. */
const verge = (): Shapes => {
  const names = ['初雪', '秋樱', '晴天', '粉颊', '天青', '紫烟', '绯霞', '焰心'];
  return clip(
    `<rect width="${TRAIN.width}" height="110" rx="0"/>`,
    each(24, (i) => leaf(14 + i * 29, 108, ((i * 37) % 50) - 25, 40 + ((i * 13) % 22), i % 2 ? C.leaf : '#95D17B')),
    each(8, (i) =>
      at(46 + i * 85, 107, stemmed(flower(names[i]), { size: 22 + (i % 3) * 3, length: 56 + (i % 2) * 12, thick: 4 })),
    ),
  );
};

/** The day that one looks at. */
export const chosenDay = shared('chosen_day', 68, 72, () => card(0, 0, 68, 72, 28, HUE.leaf.face, HUE.leaf.edge), {
  grid: [32, 32, 32, 36],
  room: [10, 4, 10, 16],
});

/** A car whose load lies over its edge. */
export const wagon = (hue: Hue): Picture =>
  shared(
    `gift_wagon_${hue}`,
    276,
    136,
    () => {
      const { light, face, edge } = HUE[hue];
      return [
        contact(138, 128, 130, 10),
        rect(-10, 88, 296, 10, 5, '#7D6A5C'),
        rect(12, 76, 252, 28, 12, '#8A6B58'),
        rect(4, 6, 268, 90, 24, edge),
        rect(4, 0, 268, 88, 24, fade(light, face)),
        rect(12, 6, 252, 30, 15, veil(0.5, 0.1)),
        bothSides((s) => at(138 + s * 108, 46, head(flower(s < 0 ? '粉颊' : '晴天'), 15))),
        each([54, 104, 172, 222], (x) => [
          oval(x, 110, 22, 22, '#6F5A4C'),
          oval(x, 107, 22, 22, '#8F7765'),
          oval(x, 107, 10, 10, C.honey),
        ]),
      ];
    },
    { room: [14, 4, 14, 8] },
  );

// ---- the fund: what is planted comes back as diamonds
export const FUND = { width: 662, height: 236 };
export const fundTree = shared('fund_tree', FUND.width, FUND.height, () => {
  const { width, height } = FUND;
  const gems = [
    [262, 92, 0.34],
    [306, 54, 0.4],
    [364, 60, 0.36],
    [404, 104, 0.38],
    [334, 106, 0.42],
    [286, 138, 0.3],
    [382, 144, 0.3],
  ];
  return framed(
    width,
    height,
    rect(0, 0, width, height, 0, fade('#A8DDF6', '#FFF6DC')),
    each(10, (i) => at(331, 110, shape('M0 0L-30 -320H30Z', veil(0, 0.45, '#FFFBE0')), 1, i * 36)),
    oval(331, 104, 240, 130, glow('#FFF7CE', 0.95)),
    each(3, (i) => shape(cloud([92, 566, 190][i], [58, 66, 24][i], [52, 58, 30][i], 14, 8), C.white, 0.8)),
    oval(90, 226, 250, 60, fade('#C3E3A4', '#9AD07F')),
    oval(572, 228, 250, 62, fade('#C3E3A4', '#9AD07F')),
    oval(331, 262, 430, 74, fade('#A6D883', '#7CC36A')),
    contact(331, 212, 74, 14),
    shape('M318 214Q326 170 312 132L331 150L350 132Q336 170 344 214Q331 220 318 214Z', lo(C.wood, 0.25)),
    shape(cloud(331, 98, 100, 62, 11), lo(C.leaf, 0.2)),
    shape(cloud(327, 92, 96, 58, 11), fade(hi(C.leaf, 0.4), C.leaf)),
    each(gems, ([x, y, size]) => at(x, y, [oval(0, 0, 74, 74, glow('#FFFFFF', 0.8)), ITEMS.diamond()], size)),
    each(
      [
        [148, 196, 0.6],
        [196, 208, 0.46],
        [470, 200, 0.56],
        [520, 208, 0.44],
      ],
      ([x, y, size]) => at(x, y, [shadow(oval(4, 50, 46, 12, C.ink), 4, 0.2), ITEMS.coin()], size),
    ),
    each(4, (i) => star([232, 440, 214, 452][i], [40, 36, 130, 140][i], [10, 12, 8, 9][i], '#FFE58A')),
  );
});

const tag = (words: string, hue: Hue): Drawing => {
  const { face } = HUE[hue];
  const width = words.length * 30 + 36;
  const lettered = wordPicture(words, hue, 28);
  return {
    width,
    height: 48,
    room: [2, 2, 2, 6],
    draw: () => [
      rect(0, 0, width, 44, 22, C.white),
      rect(3, 3, width - 6, 38, 19, face),
      at((width - lettered.width) / 2, 21 - lettered.height / 2, lettered.draw()),
    ],
  };
};

const potted = vase(VASES[0]);
export const treatPictures: Record<string, Drawing> = {
  'panelbg/sd_bg.png': { ...DAWN, draw: dawn },
  'panelbg/vase.png': {
    width: 260,
    height: 260,
    draw: () => [contact(134, 240, 70, 12), at(130, 236, potted.front, 2.2)],
  },
  'panelbg/flower.png': {
    width: 300,
    height: 340,
    // It brings the back of its vase, since the game lays the vase over the flower.
    draw: () => [
      at(150, 486, potted.back, 2.2),
      at(150, 334, stemmed(flower(SECOND_DAY_FLOWER), { size: 104, length: 222, thick: 7, green: 74, low: 0.36 })),
    ],
  },
  'panelbg/train_bg.png': { width: TRAIN.width, height: TRAIN.height, draw: country },
  'panelbg/train_middle.png': { ...BEND, draw: bend },
  'panelbg/train_down.png': { width: TRAIN.width, height: 110, draw: verge },
  'wordImg/cn/free_img.png': tag('免费', 'leaf'),
};
