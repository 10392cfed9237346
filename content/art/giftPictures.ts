// What a gift pack looks like: the scene behind it, the heap of things in it, its icon, and seals that praise its price.
import { decor } from '../garden/shop';
import { iso } from '../garden/solids';
import { C, HUE, type Hue, mix } from './colours';
import { flower } from './flowerKinds';
import { head, stemmed } from './flowers';
import { ITEMS } from './items';
import { type Picture, shared } from './picture';
import { cloud, contact, hi, star } from './softShapes';
import { fade, glow, shadow, veil } from './surfaces';
import { at, clip, each, join, lettering, oval, rect, type Shapes, shape } from './svg';
import { wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

/** The picture of a pack in the upper part of its panel. */
export const PACK = { width: 602, height: 400 };
const { width: W, height: H } = PACK;
const framed = (...body: Shapes[]): string => clip(`<rect width="${W}" height="${H}" rx="30"/>`, body);

// ---- scenes
interface Scene {
  sky: [top: string, foot: string];
  hills: [far: string, near: string];
  light: string;
  /** They grow in both lower corners. */
  flowers: [string, string, string];
}
const rays = (tone: string): Shapes =>
  each(10, (i) => at(W / 2, 190, shape('M0 0L-34 -420H34Z', veil(0, 0.5, tone)), 1, i * 36 + 8));
const corners = (names: readonly string[], size = 34): Shapes =>
  each([0, 1], (side) =>
    each([18, 62, 100], (x, i) =>
      at(
        side ? W - x : x,
        H + 12 + i * 12,
        stemmed(flower(names[(i + side) % names.length]), { size: size - i * 4, length: 92 - i * 18, thick: 5 }),
      ),
    ),
  );
const scene = ({ sky, hills, light, flowers }: Scene): Drawing => ({
  ...PACK,
  draw: () =>
    framed(
      rect(0, 0, W, H, 0, fade(...sky)),
      rays(light),
      oval(W / 2, 190, 250, 200, glow(light, 0.95)),
      each(4, (i) =>
        shape(cloud([70, 190, 440, 548][i], [84, 44, 58, 106][i], [62, 40, 46, 56][i], 18, 8), C.white, 0.55),
      ),
      oval(90, 350, 250, 86, fade(hi(hills[0], 0.3), hills[0])),
      oval(520, 356, 240, 92, fade(hi(hills[0], 0.3), hills[0])),
      oval(W / 2, 452, 470, 132, fade(hi(hills[1], 0.4), hills[1])),
      each(16, (i) => oval((i * 137 + 40) % W, 40 + ((i * 71) % 240), 2 + (i % 3), 2 + (i % 3), C.white, 0.8)),
      corners(flowers),
    ),
});
const SCENES: Record<string, Scene> = {
  gift_morning: {
    sky: ['#BFE6FA', '#FFF6DF'],
    hills: ['#B5DE93', '#93CC70'],
    light: '#FFF6C4',
    flowers: ['粉颊', '初雪', '晴天'],
  },
  gift_petals: {
    sky: ['#FFC9DA', '#FFF4E4'],
    hills: ['#F5C6CF', '#B9DC94'],
    light: '#FFFBEA',
    flowers: ['秋樱', '粉云', '初雪'],
  },
  gift_lilac: {
    sky: ['#B9A8EE', '#FBE4F1'],
    hills: ['#B9C7EA', '#9CCB9A'],
    light: '#FFF3DC',
    flowers: ['紫烟', '紫蝶', '虹塔'],
  },
  gift_sunset: {
    sky: ['#FFB38A', '#FFF0C9'],
    hills: ['#E9C37E', '#A9CB70'],
    light: '#FFF2B0',
    flowers: ['焰心', '泰迪', '杏子'],
  },
  gift_lake: {
    sky: ['#8FD3F4', '#E9FAFF'],
    hills: ['#A3D9B4', '#7FCBE6'],
    light: '#FFFFFF',
    flowers: ['素月', '蓝铃', '天青'],
  },
};
/** The moon stands over the pieces of a pack, all of one suit. */
const MOONLIT = 2;
const tearoom = (
  sky: [string, string],
  tone: string,
  pieces: readonly (readonly [place: string, x: number, y: number])[],
): Drawing => ({
  ...PACK,
  draw: () =>
    framed(
      rect(0, 0, W, H, 0, fade(...sky)),
      oval(492, 82, 120, 120, glow('#FFF3C4', 0.9)),
      oval(492, 82, 40, 40, fade('#FFFBE6', '#FFE7A8')),
      each(26, (i) => oval((i * 113 + 20) % W, (i * 47) % 210, 1.5 + (i % 3), 1.5 + (i % 3), C.white, 0.75)),
      oval(W / 2, 424, 480, 208, fade(hi(tone, 0.35), tone)),

      at(
        W / 2,
        280,
        each(pieces, ([place, x, y]) => at(...iso(x, y), decor(place, MOONLIT))),
        1.4,
      ),
      corners(['紫烟', '蓝铃', '初雪'], 28),
    ),
});

const DROPS = [
  [176, 84, 0.34],
  [232, 152, 0.2],
  [92, 168, 0.26],
  [150, 232, 0.4],
  [60, 276, 0.2],
  [432, 70, 0.24],
  [514, 112, 0.38],
  [466, 186, 0.2],
  [548, 218, 0.28],
  [356, 40, 0.16],
];
/** A can that fills the garden, for whoever has run dry. */
const waterScene = (): Shapes =>
  framed(
    rect(0, 0, W, H, 0, fade('#7CCBF5', '#E2F6FF')),
    rays('#FFFFFF'),
    oval(W / 2, 190, 260, 210, glow(C.white, 0.9)),
    oval(W / 2, 452, 470, 132, fade('#A8DD8A', '#7CC36A')),
    each(DROPS, ([x, y, size]) => at(x, y, ITEMS.drop(), size)),
    contact(W / 2 + 8, 350, 120, 26),
    at(W / 2, 226, ITEMS.can(), 2.1),
    corners(['天青', '蓝铃', '素月']),
  );

// ---- heaps
type Thing = keyof typeof ITEMS | { flower: string };
type Place = readonly [thing: Thing, x: number, y: number, scale: number, turn?: number];
const HEAP = { width: 420, height: 300 };
const thing = (one: Thing): Shapes => (typeof one === 'string' ? ITEMS[one]() : head(flower(one.flower), 52));
/** Things that stand together, from behind to the front; the largest leads. */
const heap = (...places: Place[]): Drawing => ({
  ...HEAP,
  room: [10, 10, 10, 10],
  draw: () => [
    contact(HEAP.width / 2 + 6, 276, 190, 30),
    each(places, ([one, x, y, scale, turn = 0]) => at(x, y, thing(one), scale, turn)),
    each([0, 1, 2, 3], (i) =>
      at([58, 366, 120, 330][i], [66, 54, 22, 116][i], star(0, 0, [12, 15, 8, 9][i], '#FFE58A')),
    ),
  ],
});
const HEAPS: Record<string, Drawing> = {
  gift_care: heap(
    ['feed', 92, 196, 1.15, -8],
    ['can', 330, 186, 1.2],
    ['feedQuick', 210, 150, 1.75],
    ['coin', 142, 250, 0.62, -10],
    ['drop', 276, 246, 0.6, 10],
  ),
  gift_water: heap(
    ['drop', 96, 178, 1.15, -10],
    ['drop', 330, 184, 1.05, 12],
    ['can', 206, 156, 1.85],
    ['drop', 150, 252, 0.6],
    ['drop', 290, 256, 0.52, 8],
  ),
  gift_riches: heap(
    ['coin', 92, 200, 1.05, -12],
    ['coin', 326, 204, 1, 12],
    ['diamond', 208, 148, 1.75],
    ['coin', 150, 254, 0.66],
    ['diamond', 276, 256, 0.6, 10],
  ),
  gift_sprout: heap(
    ['feedQuick', 98, 192, 1.1, -8],
    ['drop', 326, 196, 1],
    ['gift1', 210, 156, 1.75],
    ['diamond', 142, 256, 0.56],
    ['drop', 284, 258, 0.56],
  ),
  gift_bloom: heap(
    ['feedQuick', 98, 188, 1.15, -8],
    ['diamond', 328, 192, 1.1, 8],
    ['gift2', 210, 154, 1.8],
    ['dew', 140, 252, 0.56],
    ['diamond', 284, 256, 0.56],
  ),
  gift_blossom: heap(
    ['feedGold', 98, 188, 1.15, -8],
    ['diamond', 328, 192, 1.1, 8],
    ['gift2', 210, 154, 1.8],
    ['ticket', 140, 256, 0.56],
    ['diamond', 284, 256, 0.56],
  ),
  gift_harvest: heap(
    ['feedQuick', 98, 186, 1.15, -8],
    ['diamond', 328, 190, 1.15, 8],
    ['gift3', 210, 154, 1.85],
    ['feed', 136, 254, 0.58],
    ['diamond', 290, 256, 0.56],
  ),
  gift_feast: heap(
    ['coin', 92, 190, 1.2, -8],
    ['diamond', 332, 188, 1.25, 8],
    ['gift4', 210, 152, 1.9],
    ['feedQuick', 134, 252, 0.62],
    ['coin', 292, 256, 0.62],
  ),
  gift_peony: heap(
    ['basket', 96, 190, 1.1, -6],
    ['coin', 326, 198, 1.05, 10],
    [{ flower: '晚霞' }, 210, 146, 1.95],
    ['drop', 146, 254, 0.56],
    ['feedQuick', 284, 250, 0.6],
  ),
  gift_waterlily: heap(
    ['diamond', 94, 196, 1.05, -10],
    ['coin', 328, 200, 1.05, 10],
    [{ flower: '星河' }, 210, 146, 1.95],
    ['feedQuick', 142, 252, 0.6],
    ['drop', 286, 254, 0.56],
  ),
};

// ---- signs in the row of packs, beside the garden and in the tour
const SIGN = 84;
const sign = (one: Thing): Drawing => ({
  width: SIGN,
  height: SIGN,
  draw: () => at(SIGN / 2, SIGN / 2, thing(one), 0.7),
});
const SIGNS: Record<string, Thing> = {
  gift_care: 'feedQuick',
  gift_water: 'can',
  gift_riches: 'diamond',
  gift_moon: 'gift3',
  gift_tide: 'gift2',
};
/** Flowers whose packs have the bloom itself as their sign. */
const BLOOMS = ['晚霞', '紫雾', '夜曲', '白蝶', '珊瑚', '冰川', '星语', '星河'] as const;
export type Bloom = (typeof BLOOMS)[number];
/** The name of a pack as a picture bears its words. */
export const GIFT_NAMES = {
  gift_care: '百宝袋',
  gift_water: '清泉水滴',
  gift_riches: '闪亮财宝',
  gift_moon: '月光茶会',
  gift_tide: '潮汐花台',
};
export const bloomSign = (name: Bloom) => `gift_bloom_${BLOOMS.indexOf(name)}`;

// ---- seals
/** Praise in a disc with a waved edge. */
export const sealFace = (hue: Hue = 'petal', size = 124): Picture =>
  shared(
    `gift_seal_${hue}_${size}`,
    size,
    size,
    () => {
      const { light, face, edge } = HUE[hue];
      const disc = (radius: number, tone: string) => [
        oval(0, 0, radius, radius, tone),
        each(14, (i) => at(0, 0, oval(0, -radius, radius * 0.19, radius * 0.19, tone), 1, (i * 360) / 14)),
      ];
      return at(
        size / 2,
        size / 2,
        [
          shadow(oval(0, 6, 46, 46, C.ink), 4, 0.2),
          at(0, 4, disc(44, edge)),
          disc(44, fade(light, face)),
          oval(0, 0, 38, 38, mix(face, C.white, 0.16)),
          oval(0, 0, 38, 38, veil(0.35, 0)),
        ],
        size / 108,
        -8,
      );
    },
    { room: [4, 4, 4, 10] },
  );
const seal = (words: string, hue: Hue = 'petal'): Drawing => {
  const { width, height, draw } = sealFace(hue);
  const size = words.length > 2 ? 30 : 38;
  const rim = `stroke="${HUE[hue].rim}" stroke-width="7" stroke-linejoin="round" paint-order="stroke"`;
  return {
    width,
    height,
    room: [4, 4, 4, 10],
    draw: () => [draw(), at(width / 2, height / 2, lettering(0, size * 0.37, size, words, C.white, rim), 1, -8)],
  };
};

const all = <T>(things: Record<string, T>, path: (name: string) => string, draw: (one: T) => Drawing) =>
  Object.fromEntries(Object.entries(things).map(([name, one]) => [path(name), draw(one)]));
const blooms = Object.fromEntries(BLOOMS.map((name) => [bloomSign(name), name]));

export const giftPictures: Record<string, Drawing> = {
  ...all(SCENES, (name) => `panelbg/${name}.png`, scene),
  'panelbg/water_bg.png': { ...PACK, draw: waterScene },
  ...all(
    HEAPS,
    (name) => `activity/${name}.png`,
    (one) => one,
  ),
  'activity/gift_moon.png': tearoom(['#6F66B8', '#E9C9EE'], '#A99BD8', [
    ['carpet', 0.4, 0.4],
    ['cupboard', -1.7, -0.8],
    ['sofa', 1.5, -0.7],
    ['teaService', 1, 1.1],
  ]),
  'activity/gift_tide.png': tearoom(['#5F83C4', '#F6D9E4'], '#9DB7DF', [
    ['footstep', -0.2, 2.1],
    ['npc_ike', -1.4, -0.4],
    ['flowerBed', 1.8, -1.2],
    ['treasureChest', 1.5, 0.9],
  ]),
  ...all(SIGNS, (name) => `activity/acticon/${name}.png`, sign),
  ...all(
    blooms,
    (name) => `activity/acticon/${name}.png`,
    (name) => sign({ flower: name }),
  ),
  ...all(
    { ...GIFT_NAMES, ...blooms },
    (name) => `activity/img_cn/${name}.png`,
    (words) => wordPicture(words, 'moss', 24),
  ),
  'wordImg/cn/gift_moon.png': wordPicture('月光茶会', 'lilac', 54),
  'wordImg/cn/gift_tide.png': wordPicture('潮汐花台', 'lilac', 54),
  'wordImg/cn/img_zk.png': seal('超值'),
  'wordImg/cn/5zhe.png': seal('超值'),
  'wordImg/cn/img_zk5.png': seal('5折', 'honey'),
  'wordImg/cn/icon_jue.png': seal('绝', 'petal'),
  'wordImg/cn/img_zk4.png': seal('4折', 'honey'),
};

/** The scene of a pack, for other things. In a lower picture the hills are lower, but the things keep their shape. */
export const inScene = (name: string, things: () => Shapes, height = H): Drawing => ({
  ...PACK,
  height,
  draw: () => [
    `<g transform="scale(1 ${(height / H).toFixed(3)})">${join(giftPictures[`panelbg/${name}.png`].draw())}</g>`,
    things(),
  ],
});
