// The pages of the dragon boats' festival.
import { lily, reeds, tree } from '../garden/scenery';
import { C, HUE, mix } from './colours';
import { dragonBoat, FESTIVAL_ITEMS, PICKED, ROWING } from './dragonBoat';
import { RIVER, river } from './dragonBoatRiver';
import { itemPictures } from './itemPictures';
import { itemsOf, type Picture } from './picture';
import { cloud, hi, plump, random, range, upright } from './softShapes';
import { fade, glow } from './surfaces';
import { at, bothSides, clip, each, lettering, line, oval, rect, type Shapes, shape } from './svg';
import { wordPicture } from './widgets';

/**
 * Turns the festival's shapes into named pictures: whole page backgrounds, small banners, a logo,
 * day flags and items. One helper paints a waterside page from a look of sky, shore, water and
 * light, and another paints a small scene with round corners; both put the caller's things on
 * last. The exported table maps each path to a size and a draw function, so pages and scenes are
 * made only when they are drawn. The entries for days, pieces and items are generated from a count
 * or a list and grow with it.
 */
type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

// ---- whole pages: they fill the largest window, and the screen begins at (130, 200)
const PAGE = { width: 1010, height: 1734 };
/**
 * What tells one time of day from another. The pairs are the two ends of a fade, far colours the
 * hills and tints the trees, and shore is the y of the waterline in page units. Hills, trees and
 * ripples are all placed from shore, so moving it moves them too.
 */
interface Look {
  sky: [string, string];
  far: string;
  water: [string, string];
  shore: number;
  light: [x: number, y: number, size: number, tone: string];
}
/**
 * Two pages spread this look and set shore to 560 instead of 690, which gives the water 130 more
 * of the page.
 */
const DAY: Look = {
  sky: ['#8FD6F8', '#FFF6DF'],
  far: '#A8DC9A',
  water: ['#A9E2F6', '#52ABDC'],
  shore: 690,
  light: [760, 330, 250, '#FFFBD6'],
};
/**
 * The light stands in the middle of the page with radius 300, so it ends at 640 + 300 = 940, below
 * the shore at 900. The water is painted later and cuts off its foot, as with a sun that is
 * setting.
 */
const EVENING: Look = {
  sky: ['#5A6BC4', '#FFC9A8'],
  far: '#7E8CC8',
  water: ['#C7A7D8', '#4B63B0'],
  shore: 900,
  light: [505, 640, 300, '#FFF0C2'],
};
/**
 * The body reaches from y -34 to 12. The two honey bars, at -38 and 8, come last and hide its
 * rounded ends.
 */
const lantern = (tone: string) => [
  oval(0, -10, 60, 54, glow('#FFE39A', 0.8)),
  plump(upright(0, 12, 42, 46, 20), tone, 4),
  each([-10, 0, 10], (x) => line(`M${x} -30V8`, hi(tone, 0.45), 2.5)),
  rect(-12, -38, 24, 7, 3, C.honey),
  rect(-12, 8, 24, 7, 3, C.honey),
];
/**
 * The order makes the depth. Hills and trees have their middle or foot slightly below the shore,
 * and the water painted after them covers what hangs over, which gives a straight waterline. The
 * caller's things come last and lie on top of the ripples.
 */
function waterside({ sky, far, water, shore, light: [x, y, size, tone] }: Look, ...things: Shapes[]): Shapes {
  const { width, height } = PAGE;
  // Started anew with the same seed in each call, so a page has the same ripples whenever it is
  // drawn.
  const wave = random(5);
  return [
    rect(0, 0, width, height, 0, fade(...sky)),
    oval(x, y, size, size, glow(tone, 0.95)),
    each(5, (i) =>
      shape(
        cloud([120, 820, 430, 930, 260][i], [380, 470, 540, 610, 620][i], [110, 130, 90, 80, 70][i], 32, 8),
        C.white,
        0.55,
      ),
    ),
    oval(220, shore + 10, 420, 110, mix(far, C.white, 0.25)),
    oval(830, shore + 10, 440, 140, far),
    each(9, (i) =>
      at(
        30 + i * 120,
        shore + 12,
        tree((['round', 'twin', 'tall'] as const)[i % 3], mix(far, '#7CC36A', 0.45)),
        1.1 + (i % 3) * 0.14,
      ),
    ),
    rect(0, shore, width, height - shore, 0, fade(...water)),
    each(70, () => {
      // Each ripple takes two numbers, x before y, and swapping them would change the whole
      // pattern. The heights run from shore + 26 to 34 above the foot of the page.
      const [wx, wy] = [wave() * width, shore + 26 + wave() * (height - shore - 60)];
      // Here far is a scale and hides the colour of the same name. Ripples grow as they come
      // nearer: with the shore at 690 they go from about 0.63 at y 716 to 1.72 at y 1700.
      const far = 0.6 + (wy - shore) / 900;
      return at(wx, wy, line('M0 0q14-8 28 0t28 0', C.white, 4, 0.45), far);
    }),
    ...things,
  ];
}
const flags = (y: number) => [
  line(`M-20 ${y}Q505 ${y + 190} 1030 ${y}`, '#7A6A86', 5),
  each(17, (i) => {
    // Half steps put each flag in the middle of its seventeenth of the rope. The first has t of
    // about 0.03 and hangs near x 11, so none sits on the very end.
    const t = (i + 0.5) / 17;
    // This is a point on the rope's own curve. Its control point lies 190 below the ends, and a
    // quadratic curve then sags by 2 * 190 * t * (1 - t), hence the 380; halfway that is 95. The x
    // runs evenly because 505 is midway between -20 and 1030. Change 190 and 380 together, or the
    // flags leave the rope.
    const [fx, fy] = [-20 + 1050 * t, y + 380 * t * (1 - t)];
    return plump(
      `M${fx - 20} ${fy}H${fx + 20}L${fx} ${fy + 44}Z`,
      [C.coral, C.honey, C.leaf, C.sky, C.lilac][i % 5],
      5,
    );
  }),
];
/**
 * side is the index, 0 on the left and 1 on the right. The right corner mirrors the reeds and
 * turns the shifts round, so both lilies move towards the middle: the first stands at x 130 on the
 * left and 880 on the right.
 */
const corners = (y: number) =>
  each([60, 950], (x, side) => [
    at(x, y, reeds(), 3.4, 0, side ? -1 : 1),
    at(x + (side ? -70 : 70), y + 30, lily(0, 0, C.petal), 4.4),
    at(x + (side ? -10 : 10), y + 96, lily(0, 0, '#FFF1F4'), 5),
  ]);
const page = (draw: () => Shapes): Drawing => ({ ...PAGE, draw });

// ---- banners and little scenes
/** The water begins at `shore`, a part of the height. */
const scene = (width: number, height: number, things: () => Shapes, shore = 0.64): Drawing => ({
  width,
  height,
  // The cloud heights are meant for the usual shore of 0.64 and shrink with it. At 0.36 the first
  // moves from 46 to about 26, so the clouds stay in the smaller sky. The water is as tall as the
  // whole picture but starts at the shore, so it runs past the foot and needs the clip.
  draw: () =>
    clip(
      `<rect width="${width}" height="${height}" rx="30"/>`,
      rect(0, 0, width, height, 0, fade('#BFE8FB', '#FFF6DF')),
      each(3, (i) =>
        shape(cloud([90, width - 110, width / 2][i], ([46, 58, 28][i] * shore) / 0.64, 54, 15, 8), C.white, 0.75),
      ),
      oval(width * 0.2, height * (shore + 0.02), width * 0.4, height * 0.16, '#B9E3A4'),
      oval(width * 0.82, height * (shore + 0.02), width * 0.42, height * 0.2, '#A5D895'),
      rect(0, height * shore, width, height, 0, fade('#A9E2F6', '#6CC0E8')),
      things(),
    ),
});
const lilies = (y: number, ...places: number[]) =>
  each(places, (x, i) => at(x, y + (i % 2) * 16, lily(0, 0, i % 2 ? '#FFF1F4' : C.petal), 1.7));
/**
 * Read when the module loads, so itemPictures must be filled by then. Three title names share this
 * one picture.
 */
const title = itemPictures['paneltitle/alert_head.png'];

/** The day's number on a flag. */
const dayPicture = (day: number): Drawing => ({
  width: 64,
  height: 78,
  // Cloth and outline take their colour by the same day % 3, so they belong together: day 1 is
  // honey, day 2 sky, day 3 petal. With paint-order the stroke goes under the fill and does not
  // eat into the digits.
  draw: () => [
    line('M9 6V74', C.wood, 7),
    oval(9, 6, 6, 6, C.honey),
    plump('M12 12H60L50 31L60 50H12Z', [C.petal, C.honey, C.sky][day % 3], 5),
    lettering(
      32,
      40,
      26,
      String(day),
      C.white,
      `stroke="${[HUE.petal, HUE.honey, HUE.sky][day % 3].rim}" stroke-width="6" stroke-linejoin="round" paint-order="stroke"`,
    ),
  ],
});

/**
 * On the rowing page the boat must lie where the game expects it. ROWING counts from the corner of
 * the screen, so the screen's offset is added: 390 + 130 = 520 and 800 + 200 = 1000. It is drawn
 * there without oars, since they move apart from it.
 */
export const dragonBoatPictures: Record<string, Drawing> = {
  'panelbg/bg_db.jpg': { width: RIVER.width, height: RIVER.height, draw: river },
  'panelbg/bg_dbmain.png': page(() =>
    waterside(DAY, flags(150), corners(1420), at(522, 1130, dragonBoat(), 1.6), lilies(1250, 200, 420, 640, 850)),
  ),
  'panelbg/bg_db4.jpg': page(() =>
    waterside(
      { ...DAY, shore: 560 },
      flags(150),
      corners(1560),
      at(ROWING.x + 130, ROWING.y + 200, dragonBoat(false), ROWING.scale),
    ),
  ),
  'panelbg/bg_db5.jpg': page(() =>
    waterside(
      { ...DAY, shore: 560 },
      // Between the basket and what is picked, and beside both, clear of the edges where the picture is reflected.
      each(
        [
          [64, 640],
          [930, 700],
          [540, 796],
          [760, 874],
          [936, 952],
          [180, 1010],
          [420, 1090],
          [700, 1060],
          [932, 1230],
          [66, 1342],
          [520, 1620],
          [940, 1498],
        ],
        ([x, y], i) => at(x, y, lily(0, 0, ['#FFF1F4', C.petal, ''][i % 3]), 2.4 + i * 0.1),
      ),
    ),
  ),
  'panelbg/bg12.jpg': page(() =>
    waterside(
      EVENING,
      at(515, 1000, dragonBoat(), 1.5),
      range(9, (i) =>
        at(
          [90, 250, 420, 610, 800, 930, 150, 720, 470][i],
          [960, 1180, 960, 1230, 1150, 980, 1420, 1430, 1560][i],
          lantern([C.coral, C.honey, C.petal][i % 3]),
          0.8 + i * 0.08,
        ),
      ),
    ),
  ),
  // The chests of the days float before the boat.
  'panelbg/bg_db2.png': scene(662, 190, () => [lilies(160, 34), at(338, 66, dragonBoat(), 0.4)], 0.36),
  'panelbg/bg_db3.png': scene(662, 400, () => [
    bothSides((side) => at(331 + side * 250, 220, lantern(side < 0 ? C.coral : C.honey), 1.1)),
    lilies(350, 40, 170, 330, 490, 620),
  ]),
  'panelbg/bg_dbgame1.png': scene(252, 252, () => [at(136, 172, dragonBoat(), 0.66)]),
  'panelbg/bg_dbgame2.png': scene(252, 252, () => [
    lilies(216, 40, 210),
    each([0, 2, 6, 8], (kind, i) => at(72 + (i % 2) * 108, 88 + Math.floor(i / 2) * 92, PICKED[kind](), 0.86)),
  ]),
  ...Object.fromEntries(['title_db', 'title_db2', 'title_db3'].map((name) => [`paneltitle/${name}.png`, title])),
  'wordImg/cn/logo_db.png': {
    width: 470,
    height: 170,
    // The spread splits the text into its four characters, 98 apart, and the middle two are raised
    // by 12 to form an arch. The list of heights has one entry for each character, so a longer
    // text needs a longer list.
    draw: () => [
      plump('M40 118C120 84 350 84 430 118C400 150 70 150 40 118Z', C.honey, 6),
      each([...'龙舟花会'], (word, i) =>
        lettering(
          88 + i * 98,
          110 - [0, 12, 12, 0][i],
          100,
          word,
          C.white,
          'stroke="#D9434F" stroke-width="18" stroke-linejoin="round" paint-order="stroke"',
        ),
      ),
    ],
  },
  'wordImg/cn/txt_fxjl.png': wordPicture('累计好礼', 'honey', 30),
  ...Object.fromEntries(range(15, (i) => [`happygame/db_${i + 1}.png`, dayPicture(i + 1)])),
  ...Object.fromEntries(
    PICKED.map((draw, i) => [
      `happygame/db_m${i + 1}.png`,
      { width: 112, height: 112, draw: () => at(56, 56, draw()) },
    ]),
  ),
  ...itemsOf(FESTIVAL_ITEMS),
};
