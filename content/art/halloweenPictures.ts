// The pages of Halloween: a street of sweets at dusk, and the lane down which the ghosts come.
import { tree } from '../garden/scenery';
import { C, mix } from './colours';
import { bat, child, ghost, HALLOWEEN_ITEMS, LIGHTS, pumpkin } from './halloween';
import { disc } from './items';
import { itemsOf, type Picture } from './picture';
import { cloud, hi, lo, plump, random, range, star } from './softShapes';
import { fade, glow, veil } from './surfaces';
import { at, bothSides, clip, each, line, oval, rect, type Shapes, shape } from './svg';
import { wordPicture } from './widgets';

/**
 * The table below is made of these. Most entries hold a function that paints a page or banner when
 * asked; the small marks get shapes that are already drawn.
 */
type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

/** Pages fill the largest window; the screen begins at (130, 200). */
const PAGE = { width: 1010, height: 1734 };
const VIOLET = '#5A4790';

const sky = (top: string, foot: string, height: number): Shapes => {
  // Made anew in each call, so both pages begin with the same row of values. A star uses three,
  // for x, y and size, in that order. The factor 0.7 keeps the stars out of the lowest part of the
  // sky: with a height of 840 none lies below 588.
  const chance = random(11);
  return [
    rect(0, 0, PAGE.width, height, 0, fade(top, foot)),
    range(46, () => star(chance() * PAGE.width, chance() * height * 0.7, 3 + chance() * 5, '#FFF0B8')),
  ];
};
/**
 * Glow, spots and their distances all grow with size. For the moon of size 92 at (745, 330) the
 * first spot lies at about (708, 339) and is 13 across its half width.
 */
const moon = (x: number, y: number, size: number) => [
  oval(x, y, size * 2.5, size * 2.5, glow('#FFE3A0', 0.8)),
  plump(disc(x, y, size), '#FFF0BE', 10, '#FFD98A'),
  each([-0.4, 0.3, 0.05], (dx, i) =>
    oval(x + dx * size, y + [0.1, -0.35, 0.5][i] * size, size * 0.14, size * 0.12, '#F6CE84', 0.7),
  ),
];

/** A crooked house whose windows shine. Stands on (0, 0). */
export const house = (tone: string, roof: string, high = 190): Shapes => [
  plump(`M-66 0L-72 ${-high}H70L62 0Z`, tone, 7),
  plump(
    `M-92 ${-high + 8}L-14 ${-high - 118}Q2 ${-high - 134} 16 ${-high - 112}L92 ${-high + 8}Q0 ${-high - 16} -92 ${-high + 8}Z`,
    roof,
    8,
  ),
  each(3, (i) =>
    line(`M${-62 + i * 14} ${-high - 12 - i * 28}q${62 - i * 14} -12 ${124 - i * 28} 0`, lo(roof, 0.18), 4, 0.6),
  ),
  each([-34, 34], (x) => [
    oval(x, -high + 62, 44, 44, glow('#FFD976', 0.7)),
    plump(
      `M${x - 19} ${-high + 86}V${-high + 54}Q${x} ${-high + 26} ${x + 19} ${-high + 54}V${-high + 86}Z`,
      '#FFE08A',
      3,
    ),
    line(`M${x} ${-high + 42}V${-high + 84}M${x - 17} ${-high + 64}H${x + 17}`, lo(tone, 0.35), 4),
  ]),
  plump('M-22 0V-54Q0 -82 22 -54V0Z', lo(tone, 0.4), 4),
  oval(12, -28, 4, 4, C.honey),
];
/**
 * The control point lies 2 * drop below the ends, so the line itself sinks by just drop in the
 * middle. With y = 190 and drop = 84 its lowest point is 274.
 */
const bunting = (y: number, drop: number) => [
  line(`M-20 ${y}Q505 ${y + 2 * drop} 1030 ${y}`, '#7A6A96', 5),
  each(15, (i) => {
    // The middle of each of 15 equal parts, so no piece hangs at the very end of the line.
    const t = (i + 0.5) / 15;
    // The same curve worked out at t. Its control point is halfway between the ends, so x grows
    // evenly with t: i = 7 gives t = 0.5 and the point (505, 274). Other ends or another sag for
    // the line must be carried over here.
    const [x, lift] = [-20 + 1050 * t, y + 4 * drop * t * (1 - t)];
    // Five pumpkins, at 1, 4, 7, 10 and 13, among ten pennants. A pumpkin's stalk reaches 58 above
    // its middle, at 0.52 about 30, so a shift of 34 lets it begin 4 below the line, as the
    // pennants do.
    return i % 3 === 1
      ? at(x, lift + 34, pumpkin(), 0.52)
      : plump(`M${x - 17} ${lift + 4}H${x + 17}L${x} ${lift + 40}Z`, LIGHTS[i % LIGHTS.length], 4);
  }),
];
/**
 * One path is laid down twice, cream first and then the tone in dashes of 15 with gaps of 21,
 * which makes the stripes; a thin light line goes on top. The fill must stay 'none', or the bend
 * would be filled in. The hook leans to the right, so the street mirrors the cane on its right
 * side.
 */
const candyCane = (tone: string) => [
  line('M0 0V-150C0 -204 66 -204 66 -152', C.cream, 24),
  shape('M0 0V-150C0 -204 66 -204 66 -152', 'none', `stroke="${tone}" stroke-width="24" stroke-dasharray="15 21"`),
  line('M-7 -4V-150C-7 -200 52 -210 62 -176', C.white, 4, 0.6),
];

/** The street in which the sweets are cooked. */
const street = (): Shapes => {
  // Nearly everything in the street is measured from here. The two outer houses stand at 794 but
  // the ground, painted after them, begins at 780 and covers their feet, so they look set into it.
  // The stones on the way grow from 20 to 55 in half width as they come nearer.
  const ground = 760;
  return [
    sky('#453A86', '#F0A08E', ground + 80),
    moon(745, 330, 92),
    each(3, (i) => shape(cloud([160, 560, 900][i], [420, 560, 500][i], [120, 90, 110][i], 26, 8), '#E9B2C0', 0.35)),
    each(5, (i) => at([220, 330, 620, 470, 850][i], [300, 370, 300, 440, 470][i], bat(), [1.2, 0.8, 1, 0.6, 0.9][i])),
    shape(`M0 ${ground - 60}Q260 ${ground - 150} 520 ${ground - 60}T1010 ${ground - 90}V${ground + 200}H0Z`, '#7C63A8'),
    each(6, (i) =>
      at(
        [40, 130, 420, 580, 880, 970][i],
        ground - 14 + (i % 2) * 14,
        tree('tall', ['#6F5AA0', '#7E68B2'][i % 2]),
        1.7,
      ),
    ),
    at(215, ground + 34, house('#B48AD9', '#6A4E9E'), 1.15),
    at(800, ground + 34, house('#F2A27C', '#9C4F6E', 160), 1.15),
    at(505, ground + 20, house('#8FB3E8', '#4F5FA8', 130), 0.9),
    rect(0, ground + 20, PAGE.width, PAGE.height, 0, fade('#8A6CB4', '#4E3D84')),
    shape(
      `M420 ${ground + 20}H600C640 1040 860 1300 1010 ${PAGE.height}H0C160 1300 380 1040 420 ${ground + 20}Z`,
      fade('#E9C4C8', '#A583C0'),
    ),
    each(26, (i) => oval(300 + ((i * 137) % 420), ground + 90 + i * 34, 20 + i * 1.4, 7 + i * 0.5, '#C9A3CC', 0.5)),
    bunting(190, 84),
    each([62, 948], (x, i) => at(x, ground + 330, candyCane(LIGHTS[i ? 5 : 1]), 1.3, 0, i ? -1 : 1)),
    each(6, (i) =>
      at(
        [96, 226, 800, 912, 118, 892][i],
        [1240, 1400, 1370, 1210, 1590, 1600][i],
        pumpkin(),
        [1.5, 1.1, 1.2, 1.6, 2, 2][i],
      ),
    ),
  ];
};

/** Three paths from the gate of the old castle down to the lanterns. The screen's lanes lie over them. */
const LANE_X = [280, 505, 730];
/**
 * The smaller, lighter cloud is moved up and to the left over the dark one, so that the bush seems
 * lit from there.
 */
const hedge = (x: number, y: number) => [
  shape(cloud(x, y, 22, 17, 7), '#4A3C80'),
  shape(cloud(x - 3, y - 4, 16, 11, 6), '#6553A0'),
];
/**
 * The paths widen from 148 to 176 on their way down. Stones lie at most 54 from the middle of a
 * path and are 17 in half width, so they stay inside its narrowest half of 74. The hedges stand
 * between and beside the paths, at 392 between 280 and 505 for example; whoever moves a lane must
 * move them too. The mist comes after houses and hedges, so it veils their upper ends.
 */
const ghostLane = (): Shapes => {
  const chance = random(23);
  return [
    sky('#2F2B66', '#6C56A6', 560),
    moon(790, 250, 74),
    each(5, (i) =>
      at([180, 300, 640, 430, 900][i], [180, 260, 160, 320, 400][i], bat('#3D3474'), [1.3, 0.9, 1.1, 0.7, 1][i]),
    ),
    at(300, 380, house('#6A57A8', '#3F3678', 170), 1.1),
    at(505, 400, house('#7C66BC', '#463B84', 220), 1.25),
    at(715, 380, house('#6A57A8', '#3F3678', 150), 1.05),
    rect(0, 372, PAGE.width, PAGE.height, 0, fade('#57488F', '#3A3270')),
    each(60, () => {
      // x first, then y, from a generator of the page's own: more stars in the sky would not move
      // the grass. Paths painted later cover the tufts that fall on them.
      const [x, y] = [chance() * PAGE.width, 420 + chance() * 1240];
      return line(`M${x} ${y}q3 -12 0 -18m6 18q6 -10 8 -14`, '#7462B0', 3.5, 0.6);
    }),
    each(LANE_X, (x, i) => [
      shape(
        `M${x - 74} 380H${x + 74}L${x + 88} ${PAGE.height}H${x - 88}Z`,
        fade(mix('#8D78C8', LIGHTS[i], 0.12), mix('#6D5BAA', LIGHTS[i], 0.25)),
      ),
      each(20, (k) => oval(x + ((k * 53 + i * 31) % 108) - 54, 440 + k * 62, 17, 6.5, '#B7A4E6', 0.3)),
    ]),
    each([172, 392, 618, 838], (x) => each(24, (k) => hedge(x + (k % 2) * 5, 420 + k * 40))),
    // Mist, out of which they come.
    each(9, (i) => shape(cloud(60 + i * 112, 330 + (i % 3) * 16, 96, 34, 9), '#C3B4EE', 0.42)),
    rect(0, 330, PAGE.width, 210, 0, veil(0.5, 0, '#C3B4EE')),
    // The line that nobody may cross, before the lanterns.
    line('M130 1216H880', '#FFE9A6', 5, 'stroke-dasharray="4 18" opacity=".8"'),
    each(4, (i) => at([84, 930, 104, 906][i], [900, 1000, 1440, 1480][i], pumpkin(), [1.3, 1.2, 1.7, 1.7][i])),
    rect(0, 1440, PAGE.width, 300, 0, veil(0, 0.5, '#231F4E')),
  ];
};

// ---- banners
const scene = (width: number, height: number, things: () => Shapes): Drawing => ({
  width,
  height,
  // things() runs within the clip, so whatever reaches over the edge is cut to the rounded
  // corners. The stars are wrapped into the upper 60 parts of 100: on a banner of 662 by 150, star
  // 7 lies at (17, 79). They are painted before the hill, and the hill before the things.
  draw: () =>
    clip(
      `<rect width="${width}" height="${height}" rx="26"/>`,
      rect(0, 0, width, height, 0, fade('#6B58AE', '#F2AE9A')),
      range(18, (i) => star((i * 97) % width, (i * 37) % (height * 0.6), 3 + (i % 3) * 1.6, '#FFF0B8')),
      shape(
        `M0 ${height * 0.74}Q${width * 0.3} ${height * 0.6} ${width * 0.6} ${height * 0.74}T${width} ${height * 0.7}V${height}H0Z`,
        '#8A6CB4',
      ),
      things(),
    ),
});
const HOUSES = [
  ['#B48AD9', '#6A4E9E'],
  ['#F2A27C', '#9C4F6E'],
  ['#8FB3E8', '#4F5FA8'],
] as const;

/**
 * Takes finished shapes and not a function, so the callers draw them while the table is being
 * built. The word is centred by its own width: one 60 wide would begin at 28 in the box of 116.
 */
const mark = (draw: Shapes, words: string): Drawing => {
  const word = wordPicture(words, 'lilac', 24);
  return { width: 116, height: 96, draw: () => [at(58, 36, draw, 0.64), at(58 - word.width / 2, 62, word.draw())] };
};
/**
 * All three blocks end at 42 and only their tops differ: -34 in the middle, -8 on the left, 6 on
 * the right.
 */
const podium = () => [
  plump('M-16 -34H16V42H-16Z', C.honey, 5),
  plump('M-48 -8H-18V42H-48Z', '#B9C9F2', 5),
  plump('M18 6H48V42H18Z', '#F2A27C', 5),
  star(0, -14, 11, C.white),
];
/**
 * Each step is 20 wide and begins 24 after the last, which leaves a gap of 4. The tops rise by 19,
 * from 30 to -27, over a common foot at 42.
 */
const steps = () =>
  each(4, (i) => [plump(`M${-46 + i * 24} ${30 - i * 19}H${-26 + i * 24}V42H${-46 + i * 24}Z`, hi(LIGHTS[i], 0.1), 4)]);
/**
 * The sweets come first, so that the rim covers them: the outer two reach down to -24 and the rim
 * begins at -26. They take the first, third and fifth of the lights.
 */
const pot = () => [
  each(3, (i) => oval(-18 + i * 18, -34 - (i % 2) * 10, 10, 10, LIGHTS[(i * 2) % 6])),
  plump('M-44 -18H44C50 20 32 44 0 44C-32 44 -50 20 -44 -18Z', VIOLET, 7),
  plump('M-52 -26H52V-12H-52Z', hi(VIOLET, 0.2), 4),
];
/**
 * Looked up by name in a record with free keys, so the compiler does not notice a wrong name. It
 * would fail as soon as the table below calls it.
 */
const { sweet1, sweetScore } = HALLOWEEN_ITEMS;

/**
 * The pictures of the items are spread in last and would replace an entry of the same name above.
 * In the first banner the children follow the houses, so they stand in front of them.
 */
export const halloweenPictures: Record<string, Drawing> = {
  'panelbg/bg_halloween.jpg': { ...PAGE, draw: ghostLane },
  'panelbg/bg_halloween0.jpg': { ...PAGE, draw: street },
  'panelbg/bg_halloween1.png': scene(662, 150, () => [
    each(HOUSES, ([wall, roof], i) => at([70, 330, 590][i], 124, house(wall, roof, 100), 0.56)),
    each(4, (i) => at([170, 235, 430, 495][i], 92 + (i % 2) * 4, child(i), 0.72)),
    each([24, 640], (x) => at(x, 122, pumpkin(), 0.6)),
  ]),
  'panelbg/bg_halloween2.png': scene(662, 190, () => [
    bothSides((s) => at(331 + s * 290, 150, pumpkin(), 0.9)),
    at(606, 50, ghost('#D9C8FA'), 0.6),
    at(50, 46, bat(), 0.9),
  ]),
  'wordImg/cn/icon_halloween_0.png': mark(sweet1(), '订单'),
  'wordImg/cn/icon_halloween_2.png': mark(podium(), '排行'),
  'wordImg/cn/icon_halloween_6.png': mark(steps(), '奖励'),
  'wordImg/cn/icon_halloween_3.png': mark(pot(), '糖果屋'),
  'wordImg/cn/icon_halloween_4.png': mark(sweetScore(), '礼包'),
  ...itemsOf(HALLOWEEN_ITEMS),
};
