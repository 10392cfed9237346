// Cards that are drawn, and the places where they are drawn: a stage in the evening, the sky full of stars, the workshop.
import { C, HUE, type Hue, mix } from './colours';
import { flower } from './flowerKinds';
import { head, stemmed } from './flowers';
import type { Picture } from './picture';
import { shared } from './picture';
import { stamp } from './rewards';
import { cloud, contact, hi, leaf, lo, plump, posy, random, range, star } from './softShapes';
import { fade, glow, shadow, veil } from './surfaces';
import { at, bothSides, each, line, oval, rect, type Shapes, shape } from './svg';
import { wallpaper } from './theme';
import { iconPicture, wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

// ---- the cards, by their width
export const CARD = { width: 237, height: 346 };
const ROOM: Picture['room'] = [6, 4, 6, 14];
/** By how rare they are. */
export const CARD_HUES = ['honey', 'lilac', 'leaf'] as const satisfies Hue[];

const frame = (w: number, h: number, hue: Hue): Shapes => {
  const { light, face, edge } = HUE[hue];
  return [
    shadow(rect(4, 10, w - 8, h - 4, w * 0.13, C.ink), 5, 0.24),
    rect(0, 5, w, h - 5, w * 0.13, edge),
    rect(0, 0, w, h - 5, w * 0.13, fade(light, face)),
  ];
};
/** What is on it stands on paper in a light of its colour. */
const front = (w: number, h: number, hue: Hue): Shapes => {
  const m = w * 0.055;
  return [
    frame(w, h, hue),
    rect(m, m, w - 2 * m, h - 5 - 2 * m, w * 0.09, fade('#FFFFFF', mix(HUE[hue].light, C.white, 0.45))),
    oval(w / 2, h * 0.41, w * 0.4, w * 0.4, glow(HUE[hue].light, 0.9)),
    bothSides((s) => [
      leaf(w / 2 + s * w * 0.31, h * 0.715, s * 66, w * 0.15),
      leaf(w / 2 + s * w * 0.31, h * 0.715, s * 118, w * 0.13, C.meadow),
    ]),
    rect(w * 0.15, h * 0.672, w * 0.7, h * 0.108, h, HUE[hue].edge),
    rect(w * 0.15, h * 0.665, w * 0.7, h * 0.103, h, fade(HUE[hue].light, HUE[hue].face)),
  ];
};
export const cardBackShapes = (w: number, h: number): Shapes => {
  const m = w * 0.07;
  const middle = h / 2 - 3;
  return [
    frame(w, h, 'petal'),
    rect(m, m, w - 2 * m, h - 5 - 2 * m, w * 0.08, C.cream),
    rect(m * 1.55, m * 1.55, w - 3.1 * m, h - 5 - 3.1 * m, w * 0.06, fade('#FF9DB8', '#FF7C9E')),
    each(15, (i) =>
      at(w * (0.24 + 0.26 * (i % 3)), h * (0.13 + 0.183 * Math.floor(i / 3)), posy(w * 0.032, '#FFB9CC', '#FFD9E4')),
    ),
    oval(w / 2, middle, w * 0.27, w * 0.27, C.cream),
    oval(w / 2, middle, w * 0.235, w * 0.235, fade(HUE.honey.light, HUE.honey.face)),
    at(w / 2, middle, head(flower('秋樱'), w * 0.19)),
  ];
};
const sized = (name: string, size: number, draw: (w: number, h: number) => Shapes) => {
  const [w, h] = [Math.round(CARD.width * size), Math.round(CARD.height * size)];
  return shared(`${name}_${w}`, w, h, () => draw(w, h), { room: ROOM, shared: false });
};
export const cardFront = (hue: Hue, size = 1) => sized(`card_front_${hue}`, size, (w, h) => front(w, h, hue));
export const cardBack = (size = 1) => sized('card_back', size, cardBackShapes);

// ---- where they are drawn. What the smallest window shows begins at (130, 200); the flower stands at (505, 1050).
const [WIDTH, HEIGHT] = [1010, 1734];
const MID = WIDTH / 2;
const FOOT = 1050;

const stand = (top: string, side: string): Shapes => [
  contact(MID, FOOT + 96, 300, 44),
  shape(
    `M${MID - 216} ${FOOT + 14}C${MID - 200} ${FOOT + 110} ${MID + 200} ${FOOT + 110} ${MID + 216} ${FOOT + 14}Z`,
    side,
  ),
  oval(MID, FOOT + 12, 216, 40, lo(side, 0.2)),
  oval(MID, FOOT, 216, 40, fade(hi(top, 0.5), top)),
  oval(MID, FOOT, 150, 25, C.white, 0.35),
];
const rays = (tone: string): Shapes =>
  each(9, (i) => at(MID, 120, shape('M-12 0L-96 1060H96L12 0Z', veil(0.36, 0, tone)), 1, (i - 4) * 13));

const curtain = (s: number): Shapes => [
  shape('M0 0H250C240 420 170 760 60 1010C40 1060 20 1080 0 1090Z', fade('#F27C9C', '#C9527C')),
  each(4, (i) =>
    line(
      `M${40 + i * 54} 0C${36 + i * 50} 400 ${20 + i * 34} 700 ${6 + i * 14} 960`,
      s > 0 ? '#B84570' : '#B84570',
      12,
      0.4,
    ),
  ),
  line('M6 1012C60 1000 92 960 118 900', C.honey, 16),
  at(66, 996, posy(22, C.cream)),
];
/** A theatre for flowers: curtains, lamps and light from above. */
const stage = (): Shapes => [
  rect(0, 0, WIDTH, HEIGHT, 0, fade('#6A4C97', '#E7A3B8')),
  rays('#FFE9B8'),
  oval(MID, 760, 460, 460, glow('#FFE8C4', 0.8)),
  rect(0, 1010, WIDTH, HEIGHT, 0, fade('#D99A63', '#A8683F')),
  each(9, (i) => line(`M${MID + (i - 4) * 70} 1010L${MID + (i - 4) * 190} ${HEIGHT}`, '#8F5735', 4, 0.35)),
  each(6, (i) =>
    at(i < 3 ? 150 + i * 62 : 610 + i * 62 - 60, 1016 - (i % 2) * 8, head(flower(['粉黛', '晚霞', '粉云'][i % 3]), 38)),
  ),
  stand('#FFDCA4', '#D78F57'),
  curtain(1),
  at(WIDTH, 0, curtain(-1), 1, 0, -1),
  each(11, (i) => [
    shape(`M${i * 92 - 2} 0H${i * 92 + 94}V150A48 60 0 0 1 ${i * 92 - 2} 150Z`, i % 2 ? '#FFE3B0' : '#F27C9C'),
    line(`M${i * 92 - 2} 152A48 60 0 0 0 ${i * 92 + 94} 152`, C.honey, 7),
  ]),
];

const SKY = [
  [200, 430],
  [290, 352],
  [402, 402],
  [470, 300],
  [610, 330],
  [700, 430],
  [812, 366],
  [640, 520],
  [330, 560],
] as const;
/** The moon lies on the water and carries the flower. */
const moon = (): Shapes => {
  const crescent = `M${MID - 262} ${FOOT - 70}Q${MID - 190} ${FOOT + 8} ${MID} ${FOOT + 8}T${MID + 262} ${FOOT - 70}Q${MID + 210} ${FOOT + 116} ${MID} ${FOOT + 116}T${MID - 262} ${FOOT - 70}Z`;
  return [
    oval(MID, FOOT + 30, 330, 130, glow('#FFF3B8', 0.75)),
    plump(crescent, '#FFE69A', 10),
    each(5, (i) =>
      oval(MID - 120 + i * 62, FOOT + 60 + (i % 2) * 22, 9 + (i % 3) * 5, 6 + (i % 3) * 3, '#F2C766', 0.7),
    ),
  ];
};
/** A hill under the stars, with a pond that holds them. */
const starHill = (): Shapes => {
  const chance = random(5);
  return [
    rect(0, 0, WIDTH, HEIGHT, 0, fade('#3E3F8F', '#C9A5E8')),
    range(110, () =>
      oval(chance() * WIDTH, chance() * 1000, 1.4 + chance() * 2.6, 1.4 + chance() * 2.6, C.white, 0.75),
    ),
    oval(MID, 700, 430, 430, glow('#F6DFFF', 0.7)),
    line(
      `M${SKY.slice(0, 7)
        .map((spot) => spot.join(' '))
        .join('L')}M402 402L330 560M610 330L640 520`,
      '#E9DCFF',
      3,
      0.6,
    ),
    each(SKY, ([x, y], i) => [oval(x, y, 26, 26, glow('#FFF3B8', 0.9)), star(x, y, i % 3 ? 10 : 15, '#FFF0A8')]),
    each(3, (i) => shape(cloud([150, 860, 480][i], [760, 830, 900][i], 170, 30, 9), '#E8D6FA', 0.4)),
    oval(150, 1170, 420, 190, '#7C83C9'),
    oval(880, 1180, 440, 200, '#7179C2'),
    oval(MID, 1500, 900, 480, fade('#7BB7A6', '#4D8A86')),
    oval(MID, FOOT + 44, 330, 74, fade('#BFD8FA', '#8FA9E6')),
    each(12, (i) => star(MID - 270 + i * 49, FOOT + 34 + ((i * 37) % 40), 4 + (i % 3) * 2, '#FFF8D0')),
    moon(),
    each(9, (i) =>
      at(
        60 + i * 112,
        1330 + ((i * 47) % 60),
        stemmed(flower(['紫翎', '冰川', '紫蝶', '碧落'][i % 4]), { size: 44, length: 90, thick: 5 }),
      ),
    ),
  ];
};

/** A glass house where useful things are made. */
const workshop = (): Shapes => [
  rect(0, 0, WIDTH, HEIGHT, 0, fade('#BFE6F8', '#FFF6E0')),
  each(3, (i) => shape(cloud([220, 560, 860][i], [380, 300, 440][i], 120, 34, 8), C.white, 0.85)),
  oval(MID, 1000, 700, 210, '#CBE8A9'),
  oval(820, 1020, 460, 200, '#B4DB90'),
  each(7, (i) => line(`M${i * 168} 0V1010`, '#FFFDF3', 16)),
  each([250, 620], (y) => line(`M0 ${y}H${WIDTH}`, '#FFFDF3', 14)),
  each([0, 1, 2, 3, 4, 5], (i) =>
    shape(`M${i * 168 + 26} 300L${i * 168 + 120} 270V560L${i * 168 + 26} 590Z`, C.white, 0.22),
  ),
  oval(MID, 740, 380, 380, glow('#FFF6D0', 0.8)),
  rect(0, 1010, WIDTH, HEIGHT, 0, fade('#EBC08B', '#C58F58')),
  each(8, (i) => rect(0, 1010 + i * 92, WIDTH, 5, 0, '#A9713F', 0.28)),
  stand('#FFE7B8', '#D59A5C'),
];

// ---- behind the goods
const SHELF = { width: 686, height: 1084 };
/** On the walls of two events: stars for the cards, flowers for those under glass. */
const skyMark = (i: number): Shapes => (i % 2 ? posy(10, C.white, '#F3E6C4') : star(0, 0, 17, '#FFF6D6'));
/** A spot of light in which the flower's own things lie. */
const treasury = (): Shapes => [
  rect(0, 0, SHELF.width, SHELF.height, 26, fade('#8A7BD0', '#E8C9EC')),
  range(50, (i) => star((i * 137) % 686, 20 + ((i * 71) % 560), 2 + (i % 3) * 2, '#FFF6D0')),
  oval(343, 376, 300, 300, glow('#FFF3D0', 0.9)),
  each(12, (i) => at(343, 376, shape('M0 -60L-34 -320H34Z', veil(0, 0.4, '#FFE9A8')), 1, i * 30)),
  contact(343, 578, 210, 32),
  at(343, 600, stemmed(flower('夜曲'), { size: 60, length: 118, thick: 6 }), 2.1),
  rect(0, 726, SHELF.width, 358, 26, fade('#FFFAEE', '#FFF3DB'), 0.92),
];

export const cardPictures: Record<string, Drawing> = {
  'panelbg/bg_ef2.png': wallpaper(skyMark),
  'panelbg/card_only.png': { ...SHELF, draw: treasury },
  'panelbg/card_stage.jpg': { width: WIDTH, height: HEIGHT, draw: stage },
  'panelbg/card_stars.jpg': { width: WIDTH, height: HEIGHT, draw: starHill },
  'panelbg/card_workshop.jpg': { width: WIDTH, height: HEIGHT, draw: workshop },
  ...Object.fromEntries(
    (
      [
        ['card_gift', 'gift2', '花牌礼包'],
        ['card_shop', 'stall', '花牌商店'],
        ['card_only', 'ribbon', '专属兑换'],
        ['card_call', 'hourglass', '重返星空'],
        ['card_book', 'book', '星座图鉴'],
      ] as const
    ).flatMap(([name, icon, words]) => [
      [`activity/${name}.png`, iconPicture(icon, 84)],
      [`wordImg/cn/${name}.png`, wordPicture(words, 'moss', 24)],
    ]),
  ),
  'wordImg/cn/card_logo.png': wordPicture('夜色花牌', 'petal', 58),
  'wordImg/cn/card_logo_star.png': wordPicture('星座花牌', 'lilac', 58),
  'wordImg/cn/card_logo_craft.png': wordPicture('工匠花牌', 'wood', 58),
  'wordImg/cn/card_replace.png': stamp('已有换礼', 'petal'),
};
