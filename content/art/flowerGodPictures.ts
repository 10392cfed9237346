// The pages of the flower god's feast.
import { tree } from '../garden/scenery';
import { C } from './colours';
import { enthroned, flowerGod, mushroomHouse, OFFERINGS, throneBack } from './flowerGod';
import { flower } from './flowerKinds';
import { head, stemmed } from './flowers';
import { PACK } from './giftPictures';
import { itemsOf, type Picture } from './picture';
import { bunch, cloud, hi, random, range, star } from './softShapes';
import { fade, glow, veil } from './surfaces';
import { at, clip, each, oval, rect, type Shapes, shape } from './svg';
import { wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;
/** Each part is clipped by itself: what has filters may not share a layer with rays that reach far out. */
const framed = (width: number, height: number, ...body: Shapes[]): Drawing => ({
  width,
  height,
  draw: () => body.map((part) => clip(`<rect width="${width}" height="${height}" rx="28"/>`, part)),
});

const SKY = ['#FFD9B8', '#FFF4E4'] as const;
const drift = (count: number, width: number, height: number): Shapes => {
  const chance = random(11);
  return range(count, (i) =>
    at(
      chance() * width,
      chance() * height,
      shape('M0 -9C8 -7 8 5 0 9C-8 5 -8 -7 0 -9Z', i % 3 ? '#FFB3CB' : C.white, 0.85),
      1,
      i * 47,
    ),
  );
};
const meadow = (y: number, width: number, height: number, tone: string): Shapes =>
  shape(`M0 ${y}Q${width / 2} ${y - 60} ${width} ${y}V${height}H0Z`, fade(hi(tone, 0.25), tone));

/** Fills the largest window; the screen begins at (130, 200). */
const [WIDTH, HEIGHT] = [1010, 1734];
const NAMES = ['粉颊', '秋樱', '初雪', '绯霞', '晴天', '紫烟', '粉云'];
const feast: Drawing = {
  width: WIDTH,
  height: HEIGHT,
  draw: () => [
    rect(0, 0, WIDTH, HEIGHT, 0, fade(...SKY)),
    each(5, (i) =>
      shape(
        cloud([120, 850, 300, 930, 90][i], [330, 420, 560, 660, 700][i], [120, 130, 90, 90, 80][i], 34, 8),
        C.white,
        0.7,
      ),
    ),
    meadow(1010, WIDTH, HEIGHT, '#D6EDB2'),
    each(8, (i) =>
      at(
        [40, 150, 255, 350, 670, 765, 870, 975][i],
        1000 + (i % 2) * 26,
        tree('round', ['#FFB9CF', '#FFD3DF', '#FFC6A8'][i % 3]),
        1.6 + (i % 3) * 0.16,
      ),
    ),
    meadow(1070, WIDTH, HEIGHT, '#B5DE8C'),
    at(505, 700, throneBack()),
    drift(46, WIDTH, 1400),
    each(11, (i) =>
      at(
        30 + i * 95,
        HEIGHT - 16 + ((i * 53) % 30),
        stemmed(flower(NAMES[i % NAMES.length]), {
          size: 60 + ((i * 29) % 20),
          length: 140 + ((i * 67) % 70),
          thick: 7,
        }),
      ),
    ),
  ],
};

/** Her face in light, over a strip of the meadow: the head of the pages with gifts. */
export const BANNER = { width: 662, height: 190 };
const banner = framed(
  BANNER.width,
  BANNER.height,
  rect(0, 0, BANNER.width, BANNER.height, 0, fade('#FFC9D6', '#FFF0DC')),
  each(12, (i) => at(560, 110, shape('M0 0L-26 -360H26Z', veil(0, 0.5, '#FFFBEA')), 1, i * 30)),
  oval(560, 110, 150, 150, glow('#FFF6CF', 0.95)),
  oval(200, 214, 420, 50, '#CDE9AC'),
  oval(560, 220, 260, 56, '#B5DE8C'),
  drift(16, BANNER.width, BANNER.height),
  at(560, 112, flowerGod(), 0.62),
);

const house = framed(
  570,
  250,
  rect(0, 0, 570, 250, 0, fade('#BFE6F5', '#FFF6DF')),
  oval(285, 100, 240, 150, glow('#FFFBE0', 0.9)),
  each(3, (i) => shape(cloud([80, 470, 250][i], [50, 66, 30][i], [56, 62, 40][i], 14, 8), C.white, 0.8)),
  oval(60, 240, 260, 62, '#CDE9AC'),
  oval(520, 244, 280, 70, '#C2E3A0'),
  oval(285, 262, 400, 62, fade('#B9E08A', '#9AD07F')),
  at(285, 228, mushroomHouse(), 0.7),
  each(6, (i) =>
    at(
      [60, 130, 190, 390, 450, 520][i],
      246,
      stemmed(flower(NAMES[i]), { size: 26, length: 54 + (i % 3) * 14, thick: 4 }),
    ),
  ),
);

/** What is sold for her feast lies in a heap before her blossom. */
const packed = framed(
  PACK.width,
  300,
  rect(0, 0, PACK.width, 300, 0, fade('#FFB9CC', '#FFF0D8')),
  each(14, (i) => at(PACK.width / 2, 200, shape('M0 0L-30 -420H30Z', veil(0, 0.5, '#FFFBEA')), 1, (i * 360) / 14)),
  oval(PACK.width / 2, 190, 230, 150, glow('#FFF6CF')),
  oval(PACK.width / 2, 312, 420, 70, '#B5DE8C'),
  drift(20, PACK.width, 260),
  at(PACK.width / 2 - 92, 200, OFFERINGS.fgWine(), 1.15, -8),
  at(PACK.width / 2 + 96, 204, OFFERINGS.fgNectar(), 1.1, 8),
  at(PACK.width / 2, 160, OFFERINGS.fgWreath(), 1.3),
  at(PACK.width / 2 - 30, 234, OFFERINGS.fgCake(), 0.9),
  at(PACK.width / 2 + 40, 240, head(flower('粉颊'), 34)),
);

const invitation = framed(
  570,
  620,
  rect(0, 0, 570, 620, 0, fade(...SKY)),
  meadow(470, 570, 620, '#B5DE8C'),
  at(285, 268, enthroned(), 0.74),
  drift(22, 570, 560),
  each(5, (i) => bunch(30 + i * 128, 604, 42, [C.petal, C.honey, C.lilac][i % 3])),
);

/** What her page leads to. */
const doors = {
  txt_jiangli: '我的礼物',
  txt_renwu: '任务',
  txt_shangdian: '礼包',
  txt_paihang: '排行',
  txt_tongfu: '大家的礼物',
  txt_luoluodingdang: '心愿',
  txt_xianhuayulang: '花卉欣赏',
};

export const flowerGodPictures: Record<string, Drawing> = {
  'panelbg/fg_bg1.png': {
    width: 120,
    height: 120,
    draw: () => at(60, 62, [oval(0, 0, 58, 58, glow('#FFF3B0')), star(0, 0, 4, C.honey), at(0, 6, flowerGod(), 0.3)]),
  },
  'panelbg/fg_bg2.jpg': feast,
  'panelbg/fg_bg3.png': house,
  'panelbg/fg_bg4.png': banner,
  'panelbg/fg_bg5.png': packed,
  'panelbg/fg_tip.png': invitation,
  'wordImg/cn/huashen_1.png': wordPicture('花神祭', 'petal', 58),
  ...Object.fromEntries(
    Object.entries(doors).map(([name, words]) => [`wordImg/cn/${name}.png`, wordPicture(words, 'moss', 24)]),
  ),
  ...itemsOf(OFFERINGS),
};
