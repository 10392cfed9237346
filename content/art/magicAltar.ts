// The garden of magic flowers by night, and the stones on which they are laid.
import { C, mix } from './colours';
import { star as starOutline } from './items';
import type { Picture } from './picture';
import { cloud, leaf, plump, posy, random } from './softShapes';
import { fade, glow, veil } from './surfaces';
import { at, each, line, oval, rect, type Shapes, shape } from './svg';

const NIGHT = { top: '#3F3A86', middle: '#7466C4', low: '#D9A5E3', hill: '#5A5099' };
const STONE = '#CFC4EE';
const GOLD = '#FFF0B0';

/** The scene behind the stones and the flowers that wait: two rows of three stones stand on the steps of a hill. */
export const SCENE = { width: 698, height: 1110 };
const MID = SCENE.width / 2;
const HORIZON = 306;

const stars = (): Shapes => {
  const roll = random(11);
  return each(70, () => {
    const size = 1 + roll() * 2.4;
    return oval(roll() * SCENE.width, 20 + roll() * HORIZON, size, size, C.white, 0.35 + roll() * 0.6);
  });
};
const sparkles = (spots: readonly number[][], tone: string): Shapes =>
  each(spots, ([x, y, size]) => [
    oval(x, y, size * 2.2, size * 2.2, glow(tone, 0.7)),
    shape(starOutline(x, y, size, 4, 0.3, 2), C.white),
  ]);
const moon = (): Shapes =>
  at(MID, 210, [
    oval(0, 0, 260, 240, glow('#FFE9C9', 0.75)),
    oval(0, 0, 112, 112, fade('#FFFBEA', '#FFE1B8')),
    each(
      [
        [-44, -30, 20],
        [38, 34, 26],
        [30, -52, 12],
      ],
      ([x, y, size]) => oval(x, y, size, size * 0.9, '#F4CFA4', 0.35),
    ),
  ]);
/** A step of the hill, lit along its edge. What lies below it is the next step. */
const step = (y: number, rise: number, top: string, foot: string): Shapes => {
  const edge = `M-20 ${y + rise}Q${MID} ${y - rise} ${SCENE.width + 20} ${y + rise}`;
  return [shape(`${edge}V${y + 560}H-20Z`, fade(top, foot)), line(edge, C.white, 5, 0.28)];
};
const mushroom = (x: number, y: number, size: number, tone: string): Shapes =>
  at(
    x,
    y,
    [
      oval(0, -22, 46, 40, glow(tone, 0.55)),
      plump('M-7 0C-10-14-8-24-6-28H6C8-24 10-14 7 0Z', '#F4ECFF', 3),
      plump('M-26-24C-26-52 26-52 26-24C16-18-16-18-26-24Z', tone, 5),
      each([-12, 4, 14], (dx, i) => oval(dx, -34 - (i % 2) * 5, 3.4, 3, C.white, 0.85)),
    ],
    size,
  );
const tuft = (x: number, y: number, size: number, tone: string, heart: string): Shapes =>
  at(
    x,
    y,
    [
      oval(0, -30, 40, 40, glow(tone, 0.55)),
      each([-24, 24], (turn) => leaf(0, 0, turn, 30, '#5FA08F')),
      line('M0 0V-26', '#5FA08F', 4),
      at(0, -34, posy(13, tone, heart)),
    ],
    size,
  );
const bushes = (side: number): Shapes =>
  each(
    [
      [20, 340, 92],
      [-6, 420, 104],
      [34, 300, 64],
    ],
    ([x, y, size], i) =>
      plump(cloud(side < 0 ? x : SCENE.width - x, y, size, size * 0.8, 9), mix('#4A4A95', '#7F78C8', i * 0.3), 7),
  );

export const magicNight = (): Shapes => {
  const roll = random(5);
  return [
    rect(0, 0, SCENE.width, HORIZON + 40, 0, fade(NIGHT.top, NIGHT.middle)),
    rect(0, HORIZON - 190, SCENE.width, 260, 0, veil(0, 0.9, NIGHT.low)),
    stars(),
    moon(),
    sparkles(
      [
        [86, 176, 12],
        [610, 150, 14],
        [170, 250, 8],
        [540, 236, 9],
        [44, 268, 7],
      ],
      GOLD,
    ),
    each(5, (i) => oval(i * 180 - 10, HORIZON + 70, 150, 120 - (i % 2) * 30, NIGHT.hill, 0.75)),
    bushes(-1),
    bushes(1),
    step(HORIZON + 10, 34, '#8C84D6', '#5E57A8'),
    step(HORIZON + 286, 34, '#6C79C4', '#34438A'),
    tuft(26, HORIZON + 226, 0.9, '#F7A9D0', C.honey),
    tuft(672, HORIZON + 236, 1, '#9FE3F5', C.cream),
    mushroom(58, HORIZON + 262, 0.8, '#F28BB5'),
    mushroom(646, HORIZON + 264, 0.6, '#8FD8E8'),
    each(26, () => {
      const [x, y, size] = [roll() * SCENE.width, 230 + roll() * 470, 1.6 + roll() * 2.2];
      return [oval(x, y, size * 4, size * 4, glow(GOLD, 0.6)), oval(x, y, size, size, '#FFF9DC')];
    }),
  ];
};

// ---- the stones
const own = (name: string, width: number, height: number, draw: () => Shapes): Picture => ({
  name,
  width,
  height,
  draw,
  room: [8, 8, 8, 8],
});
/** A round stone that stands in the grass, with a star in its foot; what lies on it shines. */
const pedestal = (tone: string, isLit: boolean): Shapes => {
  const dark = mix(tone, '#4A3F90', 0.34);
  return [
    oval(100, 88, 88, 14, '#221F55', 0.3),
    shape('M20 72C20 60 40 62 42 50L34 26H166L158 50C160 62 180 60 180 72C180 98 20 98 20 72Z', fade(tone, dark)),
    shape('M20 72C20 60 40 62 42 50L40 44C60 60 60 88 64 91C36 88 20 82 20 72Z', C.white, 0.22),
    oval(100, 30, 76, 21, dark),
    oval(100, 24, 76, 21, fade(mix(tone, '#FFFFFF', 0.75), tone)),
    oval(100, 25, 56, 13.5, isLit ? fade('#FFF9DC', '#FFE7A0') : mix(tone, '#6B5FB0', 0.26), isLit ? 0.95 : 0.6),
    isLit && oval(100, 68, 34, 24, glow(GOLD, 0.8)),
    shape(starOutline(100, 69, 15), isLit ? GOLD : mix(tone, '#4A3F90', 0.2)),
  ];
};
export const stone = own('altar_stone', 200, 104, () => pedestal(STONE, false));
export const stoneLit = own('altar_stone_lit', 200, 104, () => pedestal('#E4D8FF', true));
export const stoneShut = own('altar_stone_shut', 200, 104, () => pedestal('#A39CCB', false));
/** Rises from a stone that is chosen, or that carries a flower. */
export const light = own('altar_light', 180, 170, () => [
  shape('M34 150L4 0H176L146 150C130 168 50 168 34 150Z', veil(0, 0.55, GOLD)),
  oval(90, 96, 78, 74, glow('#FFF6D0', 0.8)),
  each(
    [
      [26, 62, 5],
      [150, 40, 6],
      [136, 108, 4],
      [42, 22, 4],
    ],
    ([x, y, size]) => shape(starOutline(x, y, size, 4, 0.32, 1), C.white, 0.9),
  ),
]);
/** A glass tray under the stars, for what the player holds. */
export const tray = own('night_tray', 80, 80, () => [
  rect(0, 0, 80, 80, 30, '#B9A8F0', 0.55),
  rect(3, 3, 74, 74, 27, '#332F70', 0.72),
]);
tray.grid = [34, 34, 34, 34];
