// Flowers that never fade: the hall where they stand under glass, in the light of the evening.
import { C, HUE } from './colours';
import { flower } from './flowerKinds';
import { stemmed } from './flowers';
import { ITEMS } from './items';
import type { Picture } from './picture';
import { contact, hi, leaf, lo, posy, range, star } from './softShapes';
import { fade, glow, shadow } from './surfaces';
import { at, bothSides, each, line, oval, rect, type Shapes, shape } from './svg';
import { wallpaper } from './theme';
import { wordPicture } from './widgets';

/**
 * Paints an evening hall, an invitation and a wallpaper for the goods, all about flowers under
 * glass. One helper makes the bell for any size, and the kept flowers, the hall and the invitation
 * share it, while the small sign and the wallpaper draw simpler glass of their own. Kept flowers,
 * sign and invitation paint the flower first and the clear glass over it. The hall is built from
 * the back, from wall and window to floor, table and bell, around one middle line; its large bell
 * holds no flower here.
 */
type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

const [WIDTH, HEIGHT] = [1010, 1734];
const MID = WIDTH / 2;
/** Where the flower that can be won stands, and where wall and floor meet. */
const FOOT = 1050;
/**
 * The floor begins 90 above FOOT. The table's top is 44 high to each side of FOOT, from 1006 to
 * 1094, so all of it stands in front of the floor and none in front of the wall.
 */
const FLOOR = 960;

/** A bell of glass that stands on (0, 0), with its light. */
const bell = (width: number, height: number): Shapes => {
  // w is half the width, and top is where the straight sides end and the dome begins. A bell of
  // 124 by 196 gets 62 and about 128. The height must be more than 0.55 of the width, or no
  // straight side is left.
  const [w, top] = [width / 2, height - width * 0.55];
  // A curve does not reach its control points, so these lie above the wanted height. With 124 by
  // 196 the dome peaks at about 188, and the knob, centred near 190, sits right on it.
  const outline = `M${-w} 0V${-top}C${-w} ${-height - w * 0.2} ${w} ${-height - w * 0.2} ${w} ${-top}V0Z`;
  return [
    shape(outline, C.white, 0.2),
    line(outline, C.white, 5, 0.6),
    line(
      `M${-w * 0.76} ${-height * 0.14}V${-top}Q${-w * 0.74} ${-height * 0.8} ${-w * 0.42} ${-height * 0.9}`,
      C.white,
      11,
      0.6,
    ),
    line(`M${w * 0.8} ${-height * 0.1}V${-height * 0.4}`, C.white, 7, 0.4),
    oval(0, -height + w * 0.1, width * 0.07, width * 0.07, C.white, 0.9),
  ];
};
/** One of those that were painted before. */
export const kept = (name: string, size = 1): Shapes =>
  at(
    0,
    0,
    [
      contact(0, 10, 86, 16),
      at(0, -4, stemmed(flower(name), { size: 42, length: 96, thick: 6 })),
      bell(124, 196),
      rect(-76, -10, 152, 26, 13, lo(C.wood, 0.35)),
      rect(-76, -14, 152, 22, 11, fade(hi(C.wood, 0.4), C.wood)),
    ],
    size,
  );

/** The sign of the event: as small as it is, one sees the glass. */
export const keptSign = (): Shapes => {
  // Stem and glass both end at y 42, behind the board that reaches from 34 to 48 and is painted
  // last, so their lower ends do not show.
  const glass = 'M-42 42V-10A42 42 0 0 1 42 -10V42Z';
  return [
    at(0, 42, stemmed(flower('紫雾'), { size: 36, length: 42, thick: 6 })),
    shape(glass, '#CDBBF5', 0.25),
    line(glass, '#B49BEA', 4, 0.9),
    line('M-31 28V-10Q-30 -31 -14 -39', C.white, 6, 0.85),
    rect(-52, 36, 104, 17, 8, lo(C.wood, 0.35)),
    rect(-52, 34, 104, 14, 7, fade(hi(C.wood, 0.4), C.wood)),
  ];
};

/**
 * The stars are placed by remainders instead of chance, so they stay the same: x from 325 up to
 * 684 and y from 260 up to 619, between the sides of the window. The bars come after sky, moon and
 * stars and cross in front of them.
 */
const window = (): Shapes => {
  // Used three times, to fill the view and for two strokes. The light one is 18 wide on a dark one
  // of 30, which leaves a dark edge of 6 on both sides.
  const frame = `M${MID - 210} ${FLOOR - 30}V400A210 210 0 0 1 ${MID + 210} 400V${FLOOR - 30}Z`;
  return [
    shape(frame, fade('#5C5CB0', '#F3B6C8')),
    oval(MID + 120, 340, 150, 150, glow('#FFF6D0', 0.9)),
    oval(MID + 120, 340, 46, 46, '#FFF6D8'),
    range(26, (i) => star(MID - 180 + ((i * 137) % 360), 260 + ((i * 71) % 360), 3 + (i % 3) * 2, '#FFF6D0')),
    line(`M${MID} 194V${FLOOR - 30}M${MID - 208} 470H${MID + 208}M${MID - 208} 700H${MID + 208}`, '#F7E3C8', 12),
    line(frame, '#C79A6B', 30),
    line(frame, '#F7E3C8', 18),
  ];
};
/**
 * names needs two entries, the left flower first. The boards reach from x 50 to 300 and from 710
 * to 960, and the flowers stand 24 nearer to the middle of the hall than the middle of their
 * board.
 */
const shelf = (y: number, names: string[]): Shapes =>
  bothSides((side) => [
    rect(MID + side * 330 - 125, y, 250, 24, 8, lo(C.wood, 0.35)),
    rect(MID + side * 330 - 125, y - 4, 250, 20, 8, C.wood),
    at(MID + side * 306, y - 14, kept(names[side < 0 ? 0 : 1], 1.1)),
  ]);
/**
 * The cloth comes first, then a darker oval 12 lower than the top, which shows below it as the
 * edge of the table.
 */
const table = (): Shapes => [
  contact(MID, FOOT + 118, 330, 46),
  shape(
    `M${MID - 236} ${FOOT + 14}C${MID - 214} ${FOOT + 126} ${MID + 214} ${FOOT + 126} ${MID + 236} ${FOOT + 14}Z`,
    '#A989D8',
  ),
  oval(MID, FOOT + 12, 236, 44, '#8E6EC4'),
  oval(MID, FOOT, 236, 44, fade('#F5E9FF', '#CDB2F0')),
  each(12, (i) => {
    // Twelve flowers, 30 degrees apart, on an ellipse of 206 by 36. It is smaller than the top of
    // 236 by 44, so they lie just inside the edge.
    const angle = (i * Math.PI) / 6;
    return at(MID + 206 * Math.cos(angle), FOOT + 36 * Math.sin(angle), posy(9, i % 2 ? C.petal : C.cream));
  }),
];
/**
 * The light strip over the line between wall and floor hides the join. The boards of the floor are
 * 90 apart at the wall and 250 at the foot, which gives depth: the first runs from x 190 to -370,
 * out of the picture.
 */
const hall = (): Shapes => [
  rect(0, 0, WIDTH, HEIGHT, 0, fade('#B79BE0', '#F6D9E6')),
  each(11, (i) => rect(i * 100, 0, 46, FLOOR, 0, C.white, 0.1)),
  window(),
  shelf(900, ['粉云', '碧落']),
  rect(0, FLOOR, WIDTH, HEIGHT, 0, fade('#E4B994', '#B98560')),
  rect(0, FLOOR - 16, WIDTH, 30, 0, '#F7E3C8'),
  each(8, (i) => line(`M${MID + (i - 3.5) * 90} ${FLOOR + 14}L${MID + (i - 3.5) * 250} ${HEIGHT}`, '#9C6B4A', 4, 0.3)),
  oval(MID, FOOT + 120, 440, 110, fade('#F3C3D6', '#E59DBB')),
  oval(MID, FOOT + 116, 400, 94, '#FBE3EC', 0.55),
  oval(MID, 760, 380, 400, glow('#FFF3DC', 0.75)),
  table(),
  at(MID, FOOT + 8, bell(400, 560)),
  bothSides((side) => [
    leaf(MID + side * 470, 0, 180 + side * 20, 210, C.leaf),
    leaf(MID + side * 400, 0, 180 - side * 10, 150, C.meadow),
    at(MID + side * 440, 90, posy(26, side < 0 ? C.petal : C.lilac)),
  ]),
];

// ---- behind the goods
/** A little flower, or one under its glass. */
const bellMark = (i: number): Shapes =>
  i % 2
    ? posy(11, C.white, '#E2D0F8')
    : [
        shape('M-20 26V-8C-20 -36 20 -36 20 -8V26Z', C.white, 0.55),
        line('M0 22V0', '#C9B0EE', 3),
        at(0, -4, posy(9, '#D9C2F5', C.white)),
        line('M-24 27H24', '#D2BCF2', 5),
      ];

/**
 * The drawing and the entry in the table both take their size from here, so they cannot differ.
 */
const INVITATION = { width: 566, height: 500 };
/** A flower under glass, and the brush that has painted it. */
const invitation = (): Shapes => {
  // The flower stands at y 420 and the bell at 424. The board from 406 to 442 is painted after
  // them and hides both feet, and brush and petals come last, in front of it.
  const { width, height } = INVITATION;
  return [
    rect(0, 0, width, height, 28, fade('#8F7BD1', '#F3BFD3')),
    oval(width / 2, 230, 260, 240, glow('#FFF3D6', 0.9)),
    range(34, (i) => star(20 + ((i * 137) % 530), 20 + ((i * 71) % 300), 3 + (i % 3) * 2, '#FFF6D0')),
    shadow(oval(width / 2, 440, 190, 26, C.ink), 8, 0.25),
    at(width / 2, 420, stemmed(flower('紫雾'), { size: 84, length: 200, thick: 10 })),
    at(width / 2, 424, bell(290, 384)),
    rect(width / 2 - 170, 412, 340, 42, 20, lo(C.wood, 0.35)),
    rect(width / 2 - 170, 406, 340, 36, 18, fade(hi(C.wood, 0.4), C.wood)),
    line('M70 400C30 320 120 300 96 220C80 170 40 190 54 230', HUE.honey.light, 13),
    at(108, 366, ITEMS.brush(), 1.25),
    at(476, 404, ITEMS.petals(), 0.8),
  ];
};

/**
 * wallpaper and wordPicture are called as the module loads, while the hall and the invitation are
 * drawn only on request.
 */
export const eternalFlowerPictures: Record<string, Drawing> = {
  'panelbg/eternal_hall.jpg': { width: WIDTH, height: HEIGHT, draw: hall },
  'panelbg/bg_ef.png': { ...INVITATION, draw: invitation },
  'panelbg/bg_ef1.png': wallpaper(bellMark),
  'wordImg/cn/logo_eternal.png': wordPicture('永生花会', 'lilac', 58),
};
