// Halloween's own hand: pumpkins with light in them, ghosts that only want to play, and candy.
import { C, mix } from './colours';
import { disc } from './items';
import { shared } from './picture';
import { hi, lo, plump, range, star } from './softShapes';
import { glow, veil } from './surfaces';
import { at, bothSides, each, line, oval, type Shapes, shape } from './svg';

/** The light of the three lanterns, then what two of them make: first and second, second and third, first and third. */
export const LIGHTS = ['#FF7396', '#FFC840', '#5FBDF6', '#FF9644', '#79CE63', '#B184F2'] as const;
/**
 * Eyes and mouths of the ghosts, of the floss and of the sheet costume share this tone, as do the
 * eyes of the children's faces.
 */
const DARK = '#4A3A6E';
const GLOW = '#FFF3B0';

/** Stands on (0, 44), 120 wide. */
export const pumpkin = (tone = '#FF9B45', light = GLOW): Shapes => [
  oval(2, 42, 60, 11, C.ink, 0.22),
  bothSides((s) => shape(disc(s * 34, 4, 28, 37), lo(tone, 0.22))),
  bothSides((s) => shape(disc(s * 20, 2, 27, 40), lo(tone, 0.08))),
  plump(disc(0, 2, 24, 42), tone, 4),
  shape(disc(-26, -16, 8, 13), hi(tone, 0.5), 0.7),
  plump('M-7 -34C-6 -48 0 -54 12 -58L17 -50C8 -46 7 -42 8 -34Z', '#6F9E4A', 3),
  bothSides((s) => shape(`M${s * 23} -14L${s * 11} 4H${s * 35}Z`, light)),
  shape('M-30 14Q0 22 30 14Q24 34 0 34Q-24 34 -30 14ZM-12 18L-6 24L0 19L6 24L12 18L12 15L-12 15Z', light),
];

/** It hangs in the air round (0, 0), 104 wide. */
export const ghost = (tone: string): Shapes => {
  // Body and arms take the same pale tone, so that the arms look like part of the body. The glints
  // in the eyes are not mirrored: both sit 3 to the left of their eye's middle, at -20 and 14, as
  // if one light fell on them.
  const pale = mix(tone, C.white, 0.25);
  return [
    oval(0, 4, 70, 70, glow(tone, 0.5)),
    plump(
      'M-42 34C-52 8 -50 -58 0 -58C50 -58 52 8 42 34C40 50 28 52 22 40C16 54 4 56 0 42C-6 56 -18 54 -22 40C-30 52 -42 48 -42 34Z',
      pale,
      6,
      tone,
      mix(tone, C.white, 0.75),
    ),
    bothSides((s) =>
      plump(`M${s * 40} -4C${s * 56} -12 ${s * 64} -2 ${s * 54} 8C${s * 50} 14 ${s * 42} 12 ${s * 40} 8Z`, pale, 3),
    ),
    bothSides((s) => [oval(s * 17, -16, 9, 12, DARK), oval(s * 17 - 3, -21, 3.5, 4.5, C.white)]),
    bothSides((s) => oval(s * 29, 0, 7, 4.5, lo(tone, 0.12), 0.7)),
    shape('M-9 3Q0 8 9 3Q9 18 0 18Q-9 18 -9 3Z', DARK),
    shape(disc(0, 14, 4, 3), '#FF8FA8'),
  ];
};

/** A bubble round a ghost. */
export const shield = (tone: string): Shapes => [
  oval(0, 0, 80, 80, glow(tone, 0.25)),
  line(disc(0, 0, 72), tone, 9, 0.95, mix(tone, C.white, 0.4).concat('38')),
  line(disc(0, 0, 72), C.white, 2.5, 0.7),
  line('M-52 -30A60 60 0 0 1 -20 -56', C.white, 9, 0.9),
  each(6, (i) => at(0, 0, shape(disc(0, -72, 7), mix(tone, C.white, 0.35)), 1, i * 60 + 30)),
];

/** What a lantern throws. */
export const lightBall = (tone: string): Shapes => [
  oval(0, 10, 34, 52, glow(tone, 0.75)),
  plump(disc(0, 0, 25), tone, 5, lo(tone, 0.2), hi(tone, 0.7)),
  star(0, 1, 15, '#FFFDF0'),
];

/** A pumpkin of one colour whose lid is open: light rises from it. Stands on (0, 64). */
export const lantern = (tone: string): Shapes => [
  oval(0, -44, 62, 76, glow(tone, 0.85)),
  shape('M-34 -28L-54 -104H54L34 -28Z', veil(0, 0.6, mix(tone, C.white, 0.45))),
  at(0, 8, pumpkin(tone, '#FFFBE0'), 1.42),
  // The lid lies beside, so that the light has its way.
  shape(disc(0, -40, 40, 15), lo(tone, 0.35)),
  shape(disc(0, -40, 31, 10), '#FFFBE0'),
];

// ---- candy
const stick = (y: number) => line(`M0 ${y}V50`, '#FFF4DE', 8) + line(`M2 ${y}V50`, '#E4CFA6', 3);
/**
 * The stick comes first and starts at 10, while the pumpkin, scaled by 0.72 and lifted by 10, ends
 * near 22. It therefore hides the top of the stick, and no gap shows between them.
 */
const pumpkinPop = () => [stick(10), at(0, -10, pumpkin('#FFA24D', '#7A4B3A'), 0.72)];
/**
 * As with the pumpkin, the floss lies over its stick: the stick starts at 16 and the lower edge of
 * the floss hangs to about 23 in the middle.
 */
const ghostFloss = () => [
  stick(16),
  plump(
    'M-34 14C-52 0 -40 -24 -26 -24C-26 -50 22 -54 28 -26C46 -24 50 4 32 14C20 26 -22 26 -34 14Z',
    '#F3ECFF',
    6,
    '#CDBBF0',
  ),
  bothSides((s) => oval(s * 12, -10, 5, 7, DARK)),
  oval(0, 3, 4, 5, DARK),
];
/**
 * One closed outline goes round the right wing and comes back round the left with the signs of x
 * turned, so a change to one wing needs the same change in the other. The tips lie at -54 and 54.
 */
const batChocolate = () => [
  plump(
    'M0 -22L10 -34L16 -20C34 -34 50 -22 54 2C42 -6 34 0 30 10C20 2 8 8 0 22C-8 8 -20 2 -30 10C-34 0 -42 -6 -54 2C-50 -22 -34 -34 -16 -20L-10 -34Z',
    '#8D5A4A',
    5,
  ),
  bothSides((s) => oval(s * 7, -10, 4, 5, '#FFF3C4')),
  line('M-6 2Q0 7 6 2', '#FFF3C4', 3),
  each([-34, 34], (x) => line(`M${x} -14q4 4 8 0`, hi('#8D5A4A', 0.4), 3)),
];
/**
 * The outline leaves the upper right open, and the two stars are set into that gap. The darker
 * spots fall at (-16, -4) and (2, 20), on the thick part of the moon.
 */
const moonGum = () => [
  plump('M8 -44C-32 -40 -44 12 -12 34C8 48 36 40 44 20C14 26 -10 -8 8 -44Z', '#FFD65C', 6),
  each([-8, 10], (x, i) => oval(x - 8, -4 + i * 24, 5, 5, '#F2B53A', 0.6)),
  star(26, -16, 17, '#FF9FBC'),
  star(40, 2, 9, '#9FD8FA'),
];
/** In the order of their items. */
const candies = [pumpkinPop, ghostFloss, batChocolate, moonGum];

// ---- what it takes
const sugar = () => [
  plump('M-30 40C-46 20 -36 -10 -18 -18H18C36 -10 46 20 30 40Z', '#8FA7F0', 6),
  plump('M-18 -18C-30 -34 -14 -40 0 -32C14 -40 30 -34 18 -18Z', '#B9C8FA', 4),
  line('M-18 -18H18', C.honey, 7),
  star(0, 14, 17, '#FFF3B0'),
  each(4, (i) => star([-44, 44, -36, 40][i], [-30, -24, 2, 8][i], [8, 10, 6, 6][i], '#FFE58A')),
];
/**
 * Two sheets, the lower turned by -12 and the upper by 8. Stripes and star are placed apart from
 * the upper sheet but repeat its shift of 2 and its turn of 8; if one of the three changes alone,
 * the pattern slides off the paper.
 */
const paper = () => [
  at(0, 0, plump('M-36 -26H36V30H-36Z', '#9FE0C8', 5), 1, -12),
  at(2, 0, plump('M-34 -28H34V28H-34Z', '#FFA9C4', 5), 1, 8),
  at(
    2,
    0,
    each(3, (i) => line(`M${-24 + i * 24} -26V26`, '#FFD3E0', 8)),
    1,
    8,
  ),
  at(2, 0, star(0, 0, 15, C.honey), 1, 8),
];
/**
 * The arcs of radius 10 bend inwards and cut a round notch into each end, as deep as x = 38 and
 * -38. The dotted line at 20 parts the stub with the star from the ghost, which at 0.42 is about
 * 44 wide and stays left of the line. The whole ticket is turned at once, so its parts keep their
 * places.
 */
const ticket = () => [
  at(
    0,
    0,
    [
      plump('M-48 -28H48V-10A10 10 0 0 0 48 10V28H-48V10A10 10 0 0 0 -48 -10Z', '#A98BE8', 5),
      line('M20 -22V22', '#D9C8FA', 4, 'stroke-dasharray="1 9"'),
      at(-14, 2, ghost('#FFFFFF'), 0.42),
      star(34, 0, 9, C.honey),
    ],
    1,
    -10,
  ),
];
/**
 * The handle is drawn after the bucket and the stars after the handle, so the stars seem to lie in
 * front of it. It is used both as an item and, made smaller, as the sign for points.
 */
const score = () => [
  plump('M-34 -6H34L26 42H-26Z', '#FF9B45', 6),
  line('M-30 -8C-26 -48 26 -48 30 -8', '#7A5138', 7),
  bothSides((s) => shape(`M${s * 14} 6L${s * 6} 16H${s * 22}Z`, GLOW)),
  shape('M-14 24Q0 34 14 24L8 22L0 27L-8 22Z', GLOW),
  star(-12, -14, 13, '#FF8FB0'),
  star(14, -16, 11, '#8FD2FA'),
];
/**
 * The scaled ghost reaches up to about -44 and the lower edge of the crown is at -38. That overlap
 * of 6, with the crown drawn last, makes it sit on the head and not float above it.
 */
const best = () => [at(0, 6, ghost('#C9B2F6'), 0.86), plump('M-26 -38L-18 -56L0 -46L18 -56L26 -38Z', C.honey, 4)];

/** By the names of their pictures; each lies round (0, 0). */
export const HALLOWEEN_ITEMS: Record<string, () => Shapes> = {
  ...Object.fromEntries(candies.map((draw, i) => [`sweet${i + 1}`, draw])),
  sweetSugar: sugar,
  sweetPaper: paper,
  sweetScore: score,
  ghostTicket: ticket,
  ghostBest: best,
};

/**
 * The middle of the 40 box is (20, 20). At 0.36 the bucket, which reaches down to 42, ends near
 * 35, so it keeps some room below.
 */
export const pointSign = shared('sweet_points', 40, 40, () => at(20, 20, score(), 0.36));

// ---- children who ring at the doors
const face = (skin = '#FFE0C4') => [
  plump(disc(0, 0, 26, 25), skin, 3),
  bothSides((s) => oval(s * 9, 1, 3.6, 5, DARK)),
  bothSides((s) => oval(s * 16, 9, 5, 3, '#FF9FA8', 0.7)),
  line('M-5 10Q0 15 5 10', '#A5544A', 2.6),
];
/**
 * Hangs from (0, 0): the bag goes down to 24 and its handle rises above. A child holds it at
 * height 34, so its foot comes to 58, just over the ground at 62.
 */
const bag = (tone: string) => [
  plump('M-13 0H13L10 24H-10Z', tone, 3),
  line('M-9 0C-8 -12 8 -12 9 0', '#7A5138', 3),
  star(0, 11, 6, C.honey),
];
/**
 * Functions, so that only the chosen costume is drawn. child() takes i modulo the length, so 4 is
 * the witch again; i must be a whole number from 0 up, or there is no costume to call. Within each
 * one the order matters: the body first, then the face, then a hat that covers the forehead. The
 * cat is the exception, as its face lies on top of its dark head.
 */
const costumes = [
  // a witch
  () => [
    plump('M-30 62C-28 20 -14 12 0 12C14 12 28 20 30 62Z', '#7D5FC0', 5),
    at(0, -6, face()),
    plump('M-40 -22Q0 -36 40 -22Q0 -12 -40 -22Z', '#5B4596', 3),
    plump('M-22 -26C-14 -60 -2 -70 16 -76C12 -64 18 -44 22 -26Z', '#6A51AB', 4),
    line('M-20 -29Q0 -38 21 -29', C.honey, 6),
  ],
  // a pumpkin
  () => [
    at(0, 36, pumpkin(), 0.72),
    at(0, -10, face('#F7CFA8')),
    plump('M-26 -20C-20 -44 20 -44 26 -20Q0 -30 -26 -20Z', '#6F9E4A', 3),
    line('M0 -38L6 -50', '#587F3A', 6),
  ],
  // a sheet with two holes
  () => [
    plump(
      'M-34 62C-40 20 -36 -42 0 -42C36 -42 40 20 34 62Q23 52 12 62Q0 52 -12 62Q-23 52 -34 62Z',
      '#F7F2FF',
      6,
      '#CFC0EC',
    ),
    bothSides((s) => oval(s * 11, -10, 6, 8, DARK)),
    line('M-6 6Q0 11 6 6', DARK, 3),
  ],
  // a cat
  () => [
    plump('M-28 62C-28 22 -14 12 0 12C14 12 28 22 28 62Z', '#57507A', 5),
    bothSides((s) => plump(`M${s * 10} -30L${s * 26} -48L${s * 30} -18Z`, '#57507A', 3)),
    plump(disc(0, -8, 31, 29), '#57507A', 4),
    at(0, -4, face(), 0.86),
  ],
];
/** One of them, standing on (0, 62), with a bag for what he gets. */
export const child = (i: number): Shapes => [
  oval(0, 62, 36, 8, C.ink, 0.2),
  costumes[i % costumes.length](),
  at(i % 2 ? -32 : 32, 34, bag(LIGHTS[(i * 2 + 1) % LIGHTS.length])),
];

/**
 * One flat shape without an outline, 80 wide round (0, 0), so it can be made small in the sky
 * without a rim growing too heavy.
 */
export const bat = (tone = '#5B4A8C'): Shapes =>
  shape(
    'M0 -6L5 -14L9 -5C20 -14 34 -8 40 6C30 0 24 4 20 10C14 4 6 6 0 14C-6 6 -14 4 -20 10C-24 4 -30 0 -40 6C-34 -8 -20 -14 -9 -5L-5 -14Z',
    tone,
  );

/**
 * Scatters without chance: the steps 167 and 91 are wrapped into the box, so the same call gives
 * the same sky. In a box of 662 by 150 the star i = 4 lies at (6, 64) with size 6. The first is
 * always at (0, 0), and a count of 0 gives none.
 */
export const stars = (count: number, width: number, height: number) =>
  range(count, (i) => star((i * 167) % width, (i * 91) % height, 4 + (i % 3) * 2, '#FFF0B8'));
