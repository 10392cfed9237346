// The fair: the wheel that turns once a day under its lamps, and at sunset the board of prizes that are drawn one by one.
import { C, HUE, type Hue, mix } from './colours';
import { flower } from './flowerKinds';
import { head, stemmed } from './flowers';
import { ITEMS } from './items';
import { type Picture, shared } from './picture';
import { cloud, contact, hi, leaf, lo, star } from './softShapes';
import { fade, glow, shadow, veil } from './surfaces';
import { at, bothSides, clip, each, line, oval, rect, type Shapes, shape } from './svg';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

// ---- the fair
/** Lamps on a line that hangs between two points. */
const lamps = (x1: number, y1: number, x2: number, y2: number, sag: number, count: number): Shapes => {
  const on = (t: number) => [x1 + (x2 - x1) * t, y1 + (y2 - y1) * t + 4 * sag * t * (1 - t)];
  const tones = [C.honey, C.petal, C.sky, C.meadow];
  return [
    line(`M${x1} ${y1}Q${(x1 + x2) / 2} ${(y1 + y2) / 2 + 2 * sag} ${x2} ${y2}`, '#7D5E92', 4),
    each(count, (i) => {
      const [x, y] = on((i + 0.5) / count);
      const tone = tones[i % tones.length];
      return at(x, y, [
        oval(0, 16, 34, 34, glow(tone, 0.75)),
        rect(-6, 0, 12, 8, 3, '#7D5E92'),
        oval(0, 17, 11, 13, fade(hi(tone, 0.7), tone)),
        oval(-4, 12, 3, 4, C.white, 0.9),
      ]);
    }),
  ];
};
interface Light {
  sky: [string, string];
  /** From the middle hill to the nearest one. */
  hills: [string, [string, string], [string, string]];
  garden: string[];
}
const EVENING: Light = {
  sky: ['#8C7FDB', '#FFD9C2'],
  hills: ['#D3E8C0', ['#BFE0A0', '#8FCB78'], ['#A6D883', '#6FBB5F']],
  garden: ['秋樱', '紫烟', '晴天', '粉颊', '天青', '绯霞'],
};
const SUNSET: Light = {
  sky: ['#F9788C', '#FFE7A6'],
  hills: ['#F6D08E', ['#F2C67C', '#DDA65C'], ['#D9C46A', '#A9AE55']],
  garden: ['晴天', '红绒', '泰迪', '虎纹', '焰心', '晚霞'],
};
/** Light over hills, with flowers in both lower corners. */
function fair(width: number, height: number, middle: number, { sky, hills, garden }: Light): Shapes {
  return clip(
    `<rect width="${width}" height="${height}" rx="30"/>`,
    rect(0, 0, width, height, 0, fade(...sky)),
    each(12, (i) => at(width / 2, middle, shape('M0 0L-68 -560H68Z', veil(0, 0.4, '#FFE9B8')), 1, i * 30 + 15)),
    oval(width / 2, middle, width * 0.72, width * 0.72, glow('#FFF0B8', 0.95)),
    each(26, (i) => star((i * 137 + 30) % width, 20 + ((i * 89) % (height * 0.5)), 3 + (i % 3) * 2, '#FFF6D0')),
    bothSides((s) => shape(cloud(width / 2 + s * width * 0.42, height * 0.66, width * 0.2, 34, 8), C.white, 0.42)),
    oval(width / 2, height * 0.97, width * 0.42, height * 0.17, hills[0]),
    oval(width * 0.1, height * 0.98, width * 0.5, height * 0.17, fade(...hills[1])),
    oval(width * 0.92, height, width * 0.5, height * 0.18, fade(...hills[1])),
    oval(width / 2, height * 1.06, width * 0.8, height * 0.17, fade(...hills[2])),
    [0, 1].map((side) =>
      each(4, (i) =>
        at(
          side ? width - 26 - i * 44 : 26 + i * 44,
          height - 2 - (i % 2) * 6,
          stemmed(flower(garden[(i + side * 3) % garden.length]), { size: 38 - i * 4, length: 118 - i * 24, thick: 6 }),
        ),
      ),
    ),
  );
}

// ---- the wheel
export const WHEEL_FAIR = { width: 686, height: 1084, middle: 506 };
export const wheelFair = shared('wheel_fair', WHEEL_FAIR.width, WHEEL_FAIR.height, () => [
  fair(WHEEL_FAIR.width, WHEEL_FAIR.height, WHEEL_FAIR.middle, EVENING),
  lamps(0, 20, 343, 34, 42, 6),
  lamps(343, 34, 686, 20, 42, 6),
]);

/** It stands on two legs, between which a flower box stands. */
export const wheelStand = shared('wheel_stand', 460, 330, () => [
  contact(230, 316, 220, 24),
  bothSides((s) => {
    const leg = `M${230 + s * 40} 0L${230 + s * 150} 300H${230 + s * 206}L${230 + s * 90} 0Z`;
    return [shape(leg, lo('#C98550', 0.16)), shape(leg, fade('#EDB57C', '#C98550'), 'transform="translate(-3 -5)"')];
  }),
  rect(66, 176, 328, 30, 15, '#A8683A'),
  rect(66, 170, 328, 30, 15, fade('#F0BE88', '#D39258')),
  each(5, (i) => at(134 + i * 48, 166, head(flower(['粉颊', '晴天', '秋樱', '天青', '绯霞'][i]), 25 + (i % 2) * 5))),
  rect(102, 172, 256, 64, 16, '#B85A78'),
  rect(102, 166, 256, 62, 16, fade(HUE.petal.light, HUE.petal.face)),
  each(7, (i) => oval(126 + i * 34, 196, 8, 8, C.white, 0.55)),
]);

const SIZE = 560;
const FIELDS: Hue[] = ['petal', 'cream', 'honey', 'cream', 'sky', 'cream', 'lilac', 'cream'];
const field = (radius: number) => {
  const [x, y] = [radius * Math.sin(Math.PI / 8), -radius * Math.cos(Math.PI / 8)];
  return `M0 0L${-x} ${y}A${radius} ${radius} 0 0 1 ${x} ${y}Z`;
};
/** Eight fields; the first one begins at the top. */
export const wheelFace = shared('wheel_face', SIZE, SIZE, () =>
  at(SIZE / 2, SIZE / 2, [
    oval(0, 0, 278, 278, '#C98550'),
    FIELDS.map((hue, i) =>
      at(
        0,
        0,
        [
          shape(field(272), mix(HUE[hue].face, C.white, 0.12)),
          shape(field(272), veil(0.55, 0)),
          line(`M${-272 * Math.sin(Math.PI / 8)} ${-272 * Math.cos(Math.PI / 8)}L0 0`, '#FFF8E7', 6),
          oval(0, -246, 7, 7, HUE[hue].rim ? C.white : HUE.honey.face, 0.9),
        ],
        1,
        i * 45,
      ),
    ),
    oval(0, 0, 76, 76, HUE.honey.edge, 0.4),
  ]),
);

/** The rim round the wheel, which stands still. */
export const wheelRim = shared('wheel_rim', 660, 676, () =>
  at(330, 330, [
    shadow(oval(0, 18, 316, 316, C.ink), 10, 0.24),
    shape(ringOf(326, 274, 10), '#B4572E'),
    shape(ringOf(326, 274), fade('#FFB27A', '#F0764F')),
    shape(ringOf(326, 318), C.white, 0.35),
    shape(ringOf(284, 274), '#C65A3A'),
    each(16, (i) => at(0, 0, at(0, -300, [oval(0, 0, 15, 15, '#C65A3A'), rimLamp(false)]), 1, i * 22.5 + 11.25)),
  ]),
);
const circle = (radius: number, y = 0) =>
  `M${-radius} ${y}A${radius} ${radius} 0 1 1 ${radius} ${y}A${radius} ${radius} 0 1 1 ${-radius} ${y}Z`;
/** Without its middle. */
function ringOf(outer: number, inner: number, down = 0): string {
  const hole = `M${-inner} 0A${inner} ${inner} 0 1 0 ${inner} 0A${inner} ${inner} 0 1 0 ${-inner} 0Z`;
  return circle(outer, down) + hole;
}

/** A lamp on the rim, off or on. */
export const rimLamp = (isOn: boolean): Shapes =>
  isOn
    ? [oval(0, 0, 32, 32, glow('#FFF3A8', 0.95)), oval(0, 0, 12, 12, fade('#FFFFFF', '#FFE784'))]
    : [oval(0, 0, 12, 12, fade('#FFE2B8', '#F2B478')), oval(-3, -4, 4, 3, C.white, 0.8)];
/** The flower in the middle. */
export const wheelHub = (): Shapes => [
  shadow(oval(0, 8, 62, 62, C.ink), 6, 0.24),
  oval(0, 5, 64, 64, HUE.honey.edge),
  oval(0, 0, 64, 64, fade(HUE.honey.light, HUE.honey.face)),
  oval(0, 0, 53, 53, '#FFF8E7'),
  head(flower('秋樱'), 50),
];
/** It points down at what was won. */
export const wheelPointer = shared('wheel_pointer', 92, 118, () =>
  at(46, 46, [
    shadow(shape('M-34 4Q-30 34 0 72Q30 34 34 4Z', C.ink), 4, 0.26),
    shape('M-36 -2Q-34 34 0 72Q34 34 36 -2Z', HUE.petal.edge),
    shape('M-36 -6Q-34 30 0 64Q34 30 36 -6Z', fade(HUE.petal.light, HUE.petal.face)),
    oval(0, -6, 38, 38, HUE.petal.edge),
    oval(0, -10, 38, 38, fade(HUE.petal.light, HUE.petal.face)),
    bothSides((s) => leaf(s * 16, -34, s * 62, 34)),
    oval(0, -10, 23, 23, '#FFF8E7'),
    star(0, -10, 19, C.honey),
  ]),
);

// ---- the draw
/** A lantern of paper on its string, whose upper end is at (0, 0). */
const lantern = (length: number, size: number, tone: string): Shapes => [
  line(`M0 0V${length}`, '#B25A4C', 3),
  at(0, length + size, [
    oval(0, 0, size * 2, size * 2, glow(hi(tone, 0.4), 0.7)),
    oval(0, 0, size, size * 0.92, fade(hi(tone, 0.45), tone)),
    each([0.36, 0.74], (share) => line(curve(size, share), C.white, 2.5, 0.5)),
    each([-1, 1], (end) => rect(-size * 0.36, end * size * 0.9 - 5, size * 0.72, 10, 4, '#B25A4C')),
    each([-6, 0, 6], (x) => line(`M${x} ${size + 4}v${size * 0.5}`, C.honey, 3)),
  ]),
];
/** A rib of the paper on both sides. */
const curve = (size: number, share: number) => {
  const [x, y] = [size * share, size * 0.84];
  return `M${-x * 0.7} ${-y}Q${-x * 1.3} 0 ${-x * 0.7} ${y}M${x * 0.7} ${-y}Q${x * 1.3} 0 ${x * 0.7} ${y}`;
};
/** Round a place in the middle lie ten things. Lanterns hang over them, clear of the words. */
const drawBoard = (): Shapes => [
  fair(686, 1084, 520, SUNSET),
  each([44, 122, 564, 642], (x, i) =>
    at(x, 0, lantern([120, 46, 46, 120][i], [38, 30, 30, 38][i], [C.berry, C.honey, C.honey, C.berry][i])),
  ),
];

/** A bouquet of presents, among which one can choose. */
const choice = (): Shapes =>
  at(50, 54, [
    at(-20, -16, head(flower('粉云'), 22)),
    at(20, -18, head(flower('碧落'), 21)),
    at(0, -30, head(flower('晴天'), 20)),
    at(0, 12, ITEMS.gift2(), 0.72),
  ]);

export const luckPictures: Record<string, Drawing> = {
  'panelbg/bg_luck.png': { width: 686, height: 1084, draw: drawBoard },
  'vip/wheelGift.png': { width: 100, height: 100, room: [4, 4, 4, 4], draw: choice },
};
