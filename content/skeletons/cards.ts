import { CARD, cardBackShapes } from '../art/cardPictures';
import { C } from '../art/colours';
import { disc, ITEMS, star as starOutline } from '../art/items';
import { fading, posy } from '../art/softShapes';
import { kite } from '../art/springPictures';
import { at, line, oval, type Shapes, shape } from '../art/svg';
import { type DrawnSkeleton, round, through } from './drawing';
import { effect, type Layer, rays, sparks } from './effects';

const back = (size = 1): Shapes =>
  at((-CARD.width / 2) * size, (-CARD.height / 2) * size, cardBackShapes(CARD.width, CARD.height), size);
const light = (radius: number, tone: string): Shapes => oval(0, 0, radius, radius, fading(tone, 0.9));
const ring = (tone: string): Shapes => line(disc(0, 0, 120), tone, 9);

/** Flies out of the middle and gets smaller on its way. */
const flying = (duration: number, from: number, count: number, reach: number, art: (i: number) => Shapes) =>
  Array.from({ length: count }, (_, i) => {
    const angle = (i * 2 * Math.PI) / count + 0.4;
    const far = reach * (0.7 + 0.3 * (i % 2));
    return {
      art: art(i),
      move: through(duration, [from, 0, 0], [1, far * Math.cos(angle), far * Math.sin(angle)]),
      scale: through(duration, [0, 0, 0], [from, 0, 0], [from + 0.03, 1, 1], [0.9, 0.7, 0.7], [1, 0, 0]),
      rotate: through(duration, [from, 0], [1, i % 2 ? 200 : -200]),
    };
  });
const petals = [C.petal, C.honey, C.lilac, C.cream];

/** A card of which one sees that there is something special on it, until it turns over. */
const rising = (duration: number, action: string, isBest: boolean): DrawnSkeleton =>
  effect(
    duration,
    (ms) => [
      {
        art: rays(12, 360),
        scale: through(ms, [0, 0, 0], [0.25, 0.5, 0.5], [0.85, 1, 1], [1, 0.2, 0.2]),
        rotate: through(ms, [0, 0], [1, isBest ? 180 : 70]),
      },
      { art: light(230, '#FFE59A'), scale: through(ms, [0, 0, 0], [0.5, 0.8, 0.8], [0.88, 1.2, 1.2], [1, 0, 0]) },
      {
        art: back(),
        // It trembles more and more, and turns to its edge at the end.
        rotate: through(ms, [0, 0], [0.3, 0], ...trembling(0.3, 0.86, isBest ? 12 : 6), [0.9, 0]),
        scale: through(
          ms,
          [0, 1, 1],
          [0.3, 1.04, 1.04],
          [0.86, 1.12, 1.12],
          [0.9, 1.16, 1.16],
          [0.98, 0, 1.16],
          [1, 0, 1],
        ),
      },
      {
        art: ring(C.white),
        scale: through(ms, [0, 0, 0], [0.82, 0, 0], [0.84, 0.6, 0.6], [1, 2.6, 2.6]),
        alpha: through(ms, [0, 1, 1, 1, 1], [0.84, 1, 1, 1, 1], [1, 1, 1, 1, 0]),
      },
      ...flying(ms, 0.8, 14, isBest ? 330 : 240, (i) => posy(14 + (i % 3) * 5, petals[i % 4])),
      ...sparks(ms, SPARKS),
    ],
    action,
  );
const trembling = (from: number, to: number, count: number): [number, number][] =>
  Array.from({ length: count }, (_, i) => {
    const share = (i + 1) / count;
    return [from + (to - from) * share, (i % 2 ? 1 : -1) * 7 * share];
  });
const SPARKS = [
  [-130, 120, 30],
  [124, 60, 26],
  [-110, -90, 22],
  [118, -130, 30],
  [10, 190, 24],
  [-150, 20, 20],
  [150, 150, 22],
  [0, -200, 26],
] as const;

// Both have the same parts.
const best = rising(2660, 'animation1', true);
const good = rising(1330, 'animation', false);

/** All come together in a flash, which throws flowers. */
const flash = (ms: number): Layer[] => [
  {
    art: light(300, '#FFF3C4'),
    scale: through(ms, [0, 0, 0], [0.3, 0.5, 0.5], [0.8, 0.9, 0.9], [0.92, 2.4, 2.4], [1, 0, 0]),
  },
  ...flying(ms, 0.82, 14, 420, (i) => posy(16 + (i % 3) * 6, petals[i % 4])),
];

/** Cards leave the pile, turn round each other and come together in a flash. */
const shuffling = effect(1700, (ms) => [
  ...Array.from({ length: 7 }, (_, i) => {
    const place = (turn: number, far: number): [number, number] => {
      const angle = (i * 2 * Math.PI) / 7 + turn;
      return [far * Math.cos(angle), far * Math.sin(angle) * 0.8];
    };
    return {
      art: back(0.52),
      move: through(
        ms,
        [0, 0, -420],
        [0.22, ...place(0, 250)],
        [0.4, ...place(1.2, 270)],
        [0.58, ...place(2.4, 270)],
        [0.8, 0, 0],
      ),
      rotate: through(ms, [0, 0], [0.22, i * 9 - 27], [0.58, 200 + i * 9], [0.8, 360]),
      scale: through(ms, [0, 0.2, 0.2], [0.22, 1, 1], [0.8, 0.9, 0.9], [0.88, 0, 0]),
    };
  }),
  ...flash(ms),
]);

const KITES = [
  ['#FF8FAE', '#FFD978'],
  ['#7CC4EC', '#FFF3CF'],
  ['#B79CED', '#FFC0D2'],
  ['#FFC765', '#FFF3CF'],
  ['#8FD07A', '#FFF3CF'],
] as const;
/** Kites rise in the wind, sway, and meet high above the meadow. */
const kites = effect(1700, (ms) => [
  ...KITES.map(([tone, other], i) => {
    const side = (i - 2) * 120;
    const sway = i % 2 ? 1 : -1;
    const late = 0.04 * i;
    return {
      art: at(0, 0, kite(tone, other, 4), 1.5),
      move: through(
        ms,
        [0, side * 0.3, -760],
        [late, side * 0.3, -760],
        [0.3 + late, side + 70 * sway, -160],
        [0.5 + late, side - 50 * sway, 150 + 40 * (i % 3)],
        [0.68, side * 0.8 + 40 * sway, 230],
        [0.84, 0, 0],
      ),
      rotate: through(ms, [0, 20 * sway], [0.3, -18 * sway], [0.5, 16 * sway], [0.68, -10 * sway], [0.84, 0]),
      scale: through(ms, [0, 0.5, 0.5], [0.4, 1, 1], [0.78, 1, 1], [0.86, 0, 0]),
    };
  }),
  ...flash(ms),
]);
/** The gardeners throw their tools into the air. */
const toss = effect(1700, (ms) => [
  ...(['can', 'shovel', 'basket', 'scissors', 'pot', 'seeds'] as const).map((name, i) => {
    const side = (i - 2.5) * 116;
    const late = 0.05 * i;
    return {
      art: at(0, 0, ITEMS[name](), 1.5),
      move: through(
        ms,
        [0, side * 1.3, -760],
        [late, side * 1.3, -760],
        [0.24 + late, side * 1.1, 120],
        [0.38 + late, side, 300],
        [0.52 + late, side * 0.8, 170],
        [0.84, 0, 0],
      ),
      rotate: through(ms, [late, 0], [0.84, i % 2 ? 540 : -540]),
      scale: through(ms, [0, 0.8, 0.8], [0.38 + late, 1.1, 1.1], [0.76, 0.9, 0.9], [0.86, 0, 0]),
    };
  }),
  ...flash(ms),
]);

/** Lights that come and go round the flower of a pool. */
const lights = effect(3600, (ms) => [
  {
    art: light(250, '#FFF6D0'),
    scale: round(ms, [
      [0.92, 0.92],
      [1.06, 1.06],
    ]),
    alpha: round(ms, [
      [1, 1, 1, 0.5],
      [1, 1, 1, 0.8],
    ]),
  },
  ...sparks(
    ms,
    SPARKS.map(([x, y, size]): [number, number, number] => [x * 1.5, y * 1.2, size * 0.8]),
  ),
]);
/** The same with stars that fall slowly. */
const starfall = effect(4200, (ms) => [
  ...Array.from({ length: 9 }, (_, i) => {
    const from = (i * 0.61) % 0.7;
    const x = -300 + ((i * 149) % 600);
    return {
      art: shape(starOutline(0, 0, 9 + (i % 3) * 4), '#FFF0A8'),
      move: through(ms, [0, x, 330], [from, x, 330], [from + 0.3, x - 70, -60], [1, x - 70, -60]),
      scale: through(ms, [0, 0, 0], [from, 0, 0], [from + 0.06, 1, 1], [from + 0.24, 1, 1], [from + 0.3, 0, 0]),
      rotate: through(ms, [0, 0], [1, 360]),
    };
  }),
  ...sparks(
    ms,
    SPARKS.map(([x, y, size]): [number, number, number] => [x * 1.7, y * 1.2, size * 0.7]),
  ),
]);

/** What a gardener makes floats over the bench. */
const tools = effect(3600, (ms) => [
  {
    art: light(230, '#FFF3B8'),
    scale: round(ms, [
      [0.92, 0.92],
      [1.06, 1.06],
    ]),
  },
  ...(
    [
      ['basket', 0, -70, 2.5],
      ['can', -160, 80, 1.7],
      ['shovel', 150, 96, 1.6],
      ['pot', 8, 170, 1.4],
    ] as const
  ).map(([name, x, y, size], i) => ({
    art: at(0, 0, ITEMS[name](), size),
    x,
    y,
    move: round(
      ms,
      i % 2
        ? [
            [0, 0],
            [0, 16],
          ]
        : [
            [0, 14],
            [0, 0],
          ],
    ),
    rotate: round(ms, i % 2 ? [-5, 5] : [4, -4]),
  })),
  ...sparks(
    ms,
    SPARKS.map(([x, y, size]): [number, number, number] => [x * 1.6, y * 1.2, size * 0.8]),
  ),
]);

/** What is seen where cards are drawn. */
export const cardEffects: Record<string, DrawnSkeleton> = {
  tx_draw_02a: { ...best, animations: { ...best.animations, ...good.animations } },
  tx_draw_cards: shuffling,
  tx_draw_kites: kites,
  tx_draw_tools: toss,
  tx_cards_lights: lights,
  tx_cards_stars: starfall,
  tx_cards_tools: tools,
};
