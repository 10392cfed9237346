// The river of the dragon boats with its lilies and signs, the dice, and the tools of the rowers.
import { boat, bush, lamp, lily, reeds, tree } from '../garden/scenery';
import { LILY } from '../tables/dragonBoat';
import { C } from './colours';
import { disc } from './items';
import { type Picture, shared } from './picture';
import { bar, bunch, hi, lo, path, plump, posy, random, range, upright } from './softShapes';
import { fade, glow } from './surfaces';
import { at, each, line, oval, rect, type Shapes, shape } from './svg';

/**
 * Draws the river board and what is used on it: lily pads, the marks above them, dice, paddle,
 * drum, signs and the gift boat. The small pieces go through shared with a name and a size, and
 * where a look or a state changes the drawing it is part of the name. The board is painted from
 * the ground up: grass, sand, water, ripples and lilies, then the boat, flags, trees and lamps.
 * Grass, ripples and trees are scattered by generators with fixed seeds, so the river looks the
 * same at each drawing.
 */
const RED = '#F0645A';

// ---- lilies: one for the start and for coins, others for the pond and for the lake
const PADS = [
  ['#8FD07A', '#62AE5C'],
  ['#7FCBB0', '#4F9E8C'],
  ['#F7B6C6', '#D57F98'],
];
/**
 * look is an index into PADS and has to be 0, 1 or 2. It is part of the name, so that each look
 * has a picture of its own.
 */
export const lilyPad = (look: number): Picture =>
  shared(`boat_lily_${look}`, LILY.width, LILY.height, () => {
    const [tone, dark] = PADS[look];
    // The anchor is measured upwards from the foot of the picture, while y counts downwards. The
    // pad's middle lies on it, so shadow, leaf and veins all move when LILY changes.
    const y = LILY.height - LILY.anchor;
    return [
      oval(62, y + 8, 60, 40, '#2B6C9E', 0.25),
      plump(disc(62, y, 58, 38), tone, 6, dark),
      each(9, (i) => {
        // Nine veins, 40 degrees apart, turned by 0.4 radians so that none lies exactly level.
        // Their ends use a smaller radius for y than for x, 28 against 45, to lie as flat as the
        // pad.
        const angle = (i / 9) * 2 * Math.PI + 0.4;
        return line(
          path(
            [62 + 12 * Math.cos(angle), y + 8 * Math.sin(angle)],
            [62 + 45 * Math.cos(angle), y + 28 * Math.sin(angle)],
          ),
          hi(tone, 0.4),
          3,
        );
      }),
    ];
  });

// ---- what hovers over a lily on which something happens
const mark = (name: string, width: number, height: number, draw: () => Shapes) =>
  shared(`boat_mark_${name}`, width, height, draw);
/**
 * Drawn round (0, 0) because two pictures use it, the small mark at 0.72 and the large drum at
 * 1.7. The cosine lets the studs hang in a bow: the middle one is at y 14, the outer ones at about
 * 3.
 */
const drumArt = (): Shapes => [
  plump('M-50-26V26C-50 60 50 60 50 26V-26Z', RED, 8),
  plump(disc(0, -26, 52, 24), C.cream, 5),
  oval(0, -26, 34, 14, '#FFE0EA'),
  each(7, (i) => oval(-42 + i * 14, 2 + 12 * Math.cos((i - 3) / 2), 4, 4, C.honey)),
  at(0, 26, posy(13, C.honey)),
];
/**
 * The key of each mark is also the name of what it shows. The wind is one path drawn twice, first
 * white and 12 wide, then blue and 6 wide, which leaves a white edge of 3 on both sides.
 */
export const MARKS = {
  drum: mark('drum', 84, 84, () => at(42, 44, drumArt(), 0.72)),
  lantern: mark('lantern', 72, 92, () => [
    line('M36 4V16M36 72V90', '#B4552F', 4),
    oval(36, 44, 36, 38, glow('#FFE9A6', 0.9)),
    plump(upright(36, 70, 52, 52, 24), RED, 5),
    each([24, 36, 48], (x) => line(`M${x} 24V64`, hi(RED, 0.4), 3)),
    rect(22, 14, 28, 8, 4, C.honey),
    rect(22, 66, 28, 8, 4, C.honey),
  ]),
  wave: mark('wave', 90, 76, () => [
    plump('M6 66C0 34 22 6 54 8C78 10 88 30 78 42C72 28 52 26 48 42C46 58 66 62 84 58C72 74 22 78 6 66Z', C.sky, 5),
    line('M18 54C16 36 30 20 50 20', C.white, 5, 0.9),
    oval(70, 26, 5, 5, C.white),
    oval(82, 14, 3.5, 3.5, C.white),
  ]),
  wind: mark('wind', 88, 80, () => [
    each(
      [
        [0, '#FFFFFF', 12],
        [0, '#A9DDF6', 6],
      ] as const,
      ([, tone, width]) =>
        line(
          'M8 30H52C72 30 72 6 56 8C46 10 48 22 56 22M8 46H70C86 46 86 68 70 66C62 64 62 54 70 54M20 60H48',
          tone,
          width,
        ),
    ),
  ]),
} as const;

// ---- the dice
export const diceFace = (isLit: boolean): Picture =>
  shared(`boat_dice_${isLit ? 'lit' : 'dull'}`, 170, 170, () => [
    plump(upright(85, 164, 158, 158, 38), isLit ? '#FFF8E7' : '#E9D9BE', 8, isLit ? '#F3C9A0' : '#C9B48F'),
    isLit && line(upright(85, 150, 130, 130, 28), C.honey, 6),
  ]);

// ---- for the rowers
export const paddle = shared('boat_paddle', 90, 330, () => [
  bar('M45 14V190', 18, C.wood),
  plump(upright(45, 30, 54, 20, 9), lo(C.wood, 0.1), 3),
  plump('M45 170C76 176 82 210 78 262C74 306 62 322 45 322S16 306 12 262C8 210 14 176 45 170Z', hi(C.wood, 0.25), 7),
  line('M45 188V304', lo(C.wood, 0.15), 5),
  shape('M14 236Q45 252 76 236V256Q45 272 14 256Z', RED),
]);
/**
 * The inner shift of (-45, -165) brings the middle of the 90 by 330 paddle to the origin, so that
 * both copies turn about their middle and cross there. At 0.46 a paddle is about 152 long and fits
 * the inner disc of radius 92. If the paddle's size changes, this shift has to follow.
 */
export const paddleSign = shared('boat_paddle_sign', 240, 240, () => [
  oval(120, 126, 112, 110, '#2B6C9E', 0.3),
  plump(disc(120, 116, 110), '#FFF1D3', 8),
  plump(disc(120, 116, 92), C.honey, 6),
  at(
    120,
    104,
    each([-40, 40], (turn) => at(0, 0, at(-45, -165, paddle.draw()), 0.46, turn)),
  ),
]);
/**
 * The skin is 52 wide to each side, which at 1.7 makes about 88 and fits the 100 on either side of
 * the middle.
 */
export const drum = shared('boat_drum', 200, 200, () => [
  oval(100, 110, 98, 92, '#2B6C9E', 0.28),
  at(100, 96, drumArt(), 1.7),
]);
/** For the song: three bars of a little triangle, or two bars. */
export const songSign = (isPlaying: boolean): Picture =>
  shared(`boat_song_${isPlaying ? 'pause' : 'play'}`, 64, 64, () =>
    isPlaying
      ? each([18, 46], (x) => line(`M${x} 14V50`, C.white, 14))
      : shape('M22 15L50 32L22 49Z', C.white, `stroke="${C.white}" stroke-width="8" stroke-linejoin="round"`),
  );

/** It brings what today's gift lies in. */
export const giftBoat = shared('boat_gift', 188, 70, () => [
  oval(94, 54, 90, 13, '#62B9E2', 0.5),
  plump('M6 2C2 34 34 60 94 60S186 34 182 2C168 16 152 20 140 20H48C36 20 20 16 6 2Z', RED, 6),
  line('M12 12C24 22 36 26 50 26H138C152 26 164 22 176 12', C.honey, 6),
  each([52, 94, 136], (x, i) => at(x, 42, posy(9, i === 1 ? C.cream : C.petal))),
]);

// ---- the river, from above and from the side at once, as the garden is
/** The board begins at its left margin. */
export const RIVER = { width: 1700, height: 1800, margin: 130 };
/**
 * The edge of the water in board units, where x 0 lies at the right end of the margin. The river
 * paints it three times, and half of each stroke falls outside the line: 22 of sand, then 6 of
 * shallow water, then the water itself without a stroke.
 */
const SHORE =
  'M30 715C10 420 130 120 440 96C640 74 980 60 1180 110C1450 170 1500 470 1470 760C1446 1060 1330 1280 1010 1310C720 1340 420 1330 260 1230C80 1110 44 930 30 715Z';
/**
 * Scatters things on the land around the water. count is the number of tries, so fewer things
 * appear, as points in the water are dropped. The rest are sorted by y so that nearer things cover
 * those behind them. draw gets its index after the sorting, so colours and kinds alternate from
 * top to bottom.
 */
const meadow = (
  seed: number,
  count: number,
  draw: (x: number, y: number, i: number) => Shapes,
  top = -20,
  foot = 1800,
) => {
  const next = random(seed);
  // Water is taken as an ellipse round (750, 705) with half axes of 790 and 690, simpler than the
  // real shore. The point (0, 200) gives about 0.90 + 0.54 = 1.44, more than 1, and counts as
  // land; the middle gives 0.
  const isLand = (x: number, y: number) => ((x - 750) / 790) ** 2 + ((y - 705) / 690) ** 2 > 1;
  // All points are drawn before any is dropped, two numbers for each. A change to the ellipse
  // therefore adds or removes things but leaves the others where they are. The x runs from -130 to
  // 1570, the whole board with its margin.
  return range(count, () => [next() * RIVER.width - RIVER.margin, top + next() * (foot - top)])
    .filter(([x, y]) => isLand(x, y))
    .sort((a, b) => a[1] - b[1])
    .map(([x, y], i) => draw(x, y, i));
};
const flags = (from: [number, number], to: [number, number], count: number) => {
  // A straight line between both ends, plus a sag that is 0 at the ends and 37.5 halfway. Rope and
  // flags both ask this function, so the flags stay on the rope.
  const place = (t: number) => [from[0] + (to[0] - from[0]) * t, from[1] + (to[1] - from[1]) * t + 150 * t * (1 - t)];
  return [
    line(path(...range(13, (i) => place(i / 12))), '#8A6B4E', 4),
    each(count, (i) => {
      // Half steps keep the flags away from the poles: with ten flags the first hangs at t 0.05
      // and the last at 0.95.
      const [x, y] = place((i + 0.5) / count);
      return plump(`M${x - 11} ${y}H${x + 11}L${x} ${y + 28}Z`, [RED, C.honey, C.leaf, C.sky, C.lilac][i % 5], 3);
    }),
  ];
};
/**
 * (x, y) is the foot, and the pole rises 130 from there. The ropes in the river are tied 128 above
 * the feet, as with the foot at 190 and the rope at 62, so a pole that moves must take its end of
 * the rope along.
 */
const pole = (x: number, y: number) => [
  oval(x, y, 16, 6, C.ink, 0.15),
  bar(`M${x} ${y}V${y - 130}`, 10, C.wood),
  oval(x, y - 134, 9, 9, RED),
];
/**
 * All is shifted right by the margin, so the ground has to begin at -130 to reach the left edge.
 * Grass and flowers come before the sand, which covers those too near the shore, while trees and
 * bushes come after the flags and may stand in front of them.
 */
export const river = (): Shapes => {
  // The ripples have a generator of their own. Another number of ripples leaves grass and trees in
  // their places.
  const wave = random(11);
  return at(RIVER.margin, 0, [
    rect(-RIVER.margin, 0, RIVER.width, RIVER.height, 0, fade('#BFE89F', '#93D07F')),
    meadow(3, 150, (x, y, i) => line(`M${x} ${y}q3-11 7-2q3-9 6 1`, i % 2 ? '#86C46F' : '#D3F0B8', 3)),
    meadow(29, 60, (x, y, i) => at(x, y, posy(6, [C.cream, C.honey, C.petal][i % 3]))),
    // Sand, then water that gets deeper.
    shape(SHORE, '#F3E0B4', 'stroke="#F3E0B4" stroke-width="44" stroke-linejoin="round"'),
    shape(SHORE, '#D6F3FA', 'stroke="#D6F3FA" stroke-width="12" stroke-linejoin="round"'),
    shape(SHORE, fade('#A5E0F6', '#62B9E2')),
    oval(750, 720, 560, 470, glow('#4FA9DA', 0.5)),
    each(90, () => {
      const [x, y] = [130 + wave() * 1240, 160 + wave() * 1080];
      return line(`M${x} ${y}q15-7 30 0t30 0`, '#E4F8FF', 4, 0.55);
    }),
    each(
      [
        [120, 560],
        [96, 830],
        [210, 1130],
        [560, 1270],
        [960, 1262],
        [1330, 1090],
        [1420, 820],
        [1420, 500],
        [1290, 220],
        [900, 120],
        [620, 130],
        [230, 250],
      ],
      ([x, y], i) => [
        at(x, y, lily(0, 0, i % 2 ? C.petal : ''), 2 + (i % 3) * 0.35),
        at(x + 46, y + 20, lily(0, 0, i % 3 ? '' : '#FFF1F4'), 1.5),
        i % 2 === 0 && at(x - 40, y + 14, reeds(), 1.3),
      ],
    ),
    // The boats of the others wait where nobody is in their way.
    at(372, 1186, boat(), 0.95),
    pole(150, 190),
    pole(560, 96),
    flags([150, 62], [560, -32], 13),
    pole(1180, 118),
    pole(1500, 300),
    flags([1180, -10], [1500, 172], 10),
    meadow(17, 46, (x, y, i) =>
      i % 4 === 3
        ? bunch(x, y, 20, [C.petal, C.honey, C.lilac, C.coral][i % 4])
        : at(
            x,
            y,
            i % 3
              ? tree((['round', 'twin', 'tall'] as const)[i % 3], ['#8FD07A', '#A8DD8A', '#7CC36A', '#FFC0D2'][i % 4])
              : bush('#9AD48C', [C.petal, C.cream][i % 2], 30),
            1.25,
          ),
    ),
    at(640, 1392, lamp()),
    at(880, 1396, lamp()),
  ]);
};
