// The rooms in which flowers are bred and researched, and the sheets on which something new is shown.
import { C, HUE } from './colours';
import { flower } from './flowerKinds';
import { head, stemmed } from './flowers';
import type { Picture } from './picture';
import { bunch, cloud, contact, fading, hi, leaf, lo, plump, upright } from './softShapes';
import { fade, glow, panel, veil } from './surfaces';
import { at, each, line, oval, rect, type Shapes, shape } from './svg';
import { wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

/** A screen's own picture reaches as far as the largest window; the screen itself begins at (130, 200). */
const behindScreen = (draw: () => Shapes): Drawing => ({ width: 1010, height: 1734, draw: () => at(130, 200, draw()) });
const LEFT = -130;
const TOP = -200;
const WIDE = 1010;

const potted = (x: number, y: number, name: string, c: string, size = 34) =>
  at(x, y, [
    contact(0, 0, 40, 10),
    at(0, -46, stemmed(flower(name), { size, length: 70, thick: 5 })),
    plump('M-34-52H34L26-4Q25 0 20 0H-20Q-25 0-26-4Z', c, 5),
    plump(upright(0, -42, 80, 16, 8), hi(c, 0.25), 3),
  ]);

// ---- the breeding house
const GLASS = { top: TOP, foot: 760 };
const sky = () => [
  rect(LEFT, GLASS.top, WIDE, GLASS.foot - GLASS.top, 0, fade('#BFE6FA', '#F3FBE8')),
  oval(600, 60, 240, 240, glow('#FFF6C8', 0.9)),
  ...[0, 1].map((row) =>
    each(6, (i) => {
      const tone = row ? '#A9D98A' : '#C6E7B0';
      return shape(cloud(LEFT + 60 + i * 185, 700 + row * 34 - (i % 2) * 26, 130, 96, 9), tone);
    }),
  ),
];
const frame = () => {
  const bar = (d: string, width: number) => [line(d, '#D9BE93', width + 6), line(d, '#FFF6E4', width)];
  return [
    each([LEFT + 6, 122, 375, 628, 874], (x) => bar(`M${x} ${TOP}V${GLASS.foot}`, 18)),
    each([-60, 232, 524], (y) => bar(`M${LEFT} ${y}H${LEFT + WIDE}`, 12)),
    // Light falls through the panes.
    each([150, 400, 655], (x) => shape(`M${x} 250l70 0l-130 260h-60Z`, C.white, 0.22)),
  ];
};
const basket = (x: number, y: number, c: string) => [
  line(`M${x} ${TOP}V${y - 120}M${x - 54} ${y + 4}L${x} ${y - 120}L${x + 54} ${y + 4}`, '#A97B50', 5),
  each([-52, -26, 0, 26, 52], (dx, i) => leaf(x + dx, y + 24, 180 + dx * 0.5, 62 + (i % 2) * 26)),
  plump(`M${x - 56} ${y}H${x + 56}Q${x + 50} ${y + 46} ${x} ${y + 46}Q${x - 50} ${y + 46} ${x - 56} ${y}Z`, C.wood, 6),
  bunch(x - 28, y - 2, 30, c),
  bunch(x + 28, y - 2, 30, c),
  bunch(x, y - 14, 34, hi(c, 0.2)),
];
const table = () => [
  rect(LEFT, 906, WIDE, 630, 0, fade('#D9A066', '#C4864C')),
  each(9, (i) => rect(LEFT + 110 * i, 930, 5, 610, 0, '#B87A42', 0.5)),
  rect(LEFT, 896, WIDE, 30, 0, '#B87A42'),
  rect(LEFT, 752, WIDE, 150, 0, fade('#F6D7A8', '#EBBE83')),
  each(4, (i) => rect(LEFT, 778 + i * 34, WIDE, 3, 1, '#DDAB6E', 0.5)),
];
const trough = () => [
  contact(375, 922, 230, 26),
  plump('M176 806H574L552 910Q548 926 532 926H218Q202 926 198 910Z', '#E08F62', 10),
  plump(upright(375, 834, 430, 40, 20), '#EDA67C', 6),
  oval(375, 806, 190, 20, lo(C.soil, 0.3)),
  oval(375, 802, 184, 17, C.soil),
  each(12, (i) => oval(212 + i * 30, 800 + (i % 3) * 5, 9, 4, hi(C.soil, 0.2))),
];
const greenhouse = () => [
  sky(),
  frame(),
  basket(122, 300, C.petal),
  basket(628, 300, C.lilac),
  table(),
  potted(-66, 880, '晴天', C.sky),
  potted(816, 880, '秋樱', C.lilac),
  trough(),
];

/** A free place before the window, on which a film plays. */
const stageOf = (drapery: Shapes): Drawing =>
  behindScreen(() => [sky(), frame(), table(), drapery, oval(375, 667, 420, 470, glow('#FFFBE8', 0.95))]);

// ---- the laboratory
const laboratory = () => [
  rect(0, 0, 662, 300, 32, fade('#E4F1FB', '#F6FBEF')),
  rect(0, 176, 662, 124, 32, fade('#F3CB93', '#DDA467')),
  rect(0, 176, 662, 40, 0, '#F3CB93'),
  // Glasses at the back.
  each(
    [
      [70, C.petal],
      [590, C.sky],
    ] as [number, string][],
    ([x, c]) => [
      contact(x, 184, 40, 10),
      shape(
        `M${x - 12} 70H${x + 12}V112L${x + 38} 168Q${x + 40} 184 ${x + 24} 184H${x - 24}Q${x - 40} 184 ${x - 38} 168L${x - 12} 112Z`,
        '#FFFFFF',
        0.85,
      ),
      shape(
        `M${x - 22} 136H${x + 22}L${x + 34} 166Q${x + 34} 178 ${x + 22} 178H${x - 22}Q${x - 34} 178 ${x - 34} 166Z`,
        c,
      ),
      each([0, 1, 2], (i) => oval(x - 8 + i * 9, 126 - i * 22, 5, 5, c, 0.7)),
      rect(x - 17, 62, 34, 12, 6, C.wood),
    ],
  ),
  each([122, 261, 403, 539], (x) => [
    oval(x, 262, 58, 18, lo(C.wood, 0.25)),
    oval(x, 256, 58, 18, '#FFF6E4'),
    oval(x, 254, 46, 13, '#E8D3AC'),
  ]),
];

/** Something new stands on it, in a wreath. */
const sheet = (names: string[], tone: string): Drawing => ({
  width: 560,
  height: 700,
  room: [32, 30, 32, 46],
  draw: () => [
    panel(0, 40, 560, 660, 44),
    oval(280, 252, 176, 176, fading(tone, 0.95)),
    oval(280, 252, 150, 150, C.white, 0.5),
    each(26, (i) => {
      const angle = (i / 26) * 2 * Math.PI;
      return leaf(280 + 156 * Math.cos(angle), 252 + 156 * Math.sin(angle), (i * 360) / 26 + (i % 2 ? 150 : 205), 52);
    }),
    names.map((name, i) => {
      const angle = ((i + 0.5) / names.length) * 2 * Math.PI;
      return at(280 + 160 * Math.cos(angle), 252 + 160 * Math.sin(angle), head(flower(name), 26));
    }),
  ],
});

export const roomPictures: Record<string, Drawing> = {
  'panelbg/peiyu.png': behindScreen(greenhouse),
  'panelbg/ani_bg1.png': stageOf([basket(122, 180, C.petal), basket(628, 180, C.lilac)]),
  'panelbg/ani_bg2.png': stageOf([potted(110, 900, '晴天', C.sky, 44), potted(640, 900, '秋樱', C.lilac, 44)]),
  'panelbg/technolog.png': { width: 662, height: 300, draw: laboratory },
  'panelbg/new_flower.png': sheet(['初雪', '粉颊', '晴天', '秋樱', '天青', '紫烟'], '#FFE9A6'),
  'panelbg/new_vase.png': sheet(['初雪', '天青', '秋樱', '素月'], '#CDEBFA'),
  'wordImg/cn/txt_hechengdaoju.png': wordPicture('合成材料', 'moss', 24),
  'wordImg/cn/txt_peiyushangdian.png': wordPicture('花材店', 'moss', 24),
  'wordImg/cn/img_sell.png': wordPicture('已售出', 'petal', 30),
};

/** A panel without its shadow, so that the game can set its height. */
export const optionSheet: Picture = {
  name: 'option_sheet',
  width: 84,
  height: 92,
  grid: [40, 40, 40, 48],
  draw: () => [
    rect(0, 0, 84, 92, 36, '#DDBC86'),
    rect(0, 0, 84, 84, 36, C.white),
    rect(6, 6, 72, 72, 30, fade('#FFFAEE', '#FFF3DB')),
  ],
};

/** Turns slowly behind what was won. */
export const shine: Picture = {
  name: 'shine',
  width: 330,
  height: 330,
  draw: () =>
    at(165, 165, [
      oval(0, 0, 150, 150, glow('#FFF0B0', 0.9)),
      each(12, (i) => at(0, 0, shape('M0 0L-20-160H20Z', veil(0, 0.6, HUE.honey.light)), 1, i * 30)),
    ]),
};
