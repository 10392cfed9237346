// Effects: a few pictures that come, move and go.

import type { AnimationFile, Track } from '../../src/engine/skeletal/skeletonFile';
import { C } from '../art/colours';
import { flower } from '../art/flowerKinds';
import { head, stemmed } from '../art/flowers';
import { icon } from '../art/icons';
import { disc, star } from '../art/items';
import { rewardBox } from '../art/rewards';
import { bar, fading, hi, leaf, lo, plump } from '../art/softShapes';
import { card, veil } from '../art/surfaces';
import { at, each, line, oval, type Shapes, shape } from '../art/svg';
import { glove } from '../art/widgets';
import { type DrawnSkeleton, round, through } from './drawing';

/** One picture with its life, in shares of the effect's duration. */
export interface Layer {
  art: Shapes;
  x?: number;
  /** Upward. */
  y?: number;
  scale?: Track;
  move?: Track;
  rotate?: Track;
  alpha?: Track;
  isAdded?: boolean;
}

type Layers = (duration: number) => Layer[];

/** An effect with one action, under the name that its callers use. */
export function effect(duration: number, layers: Layers, action = 'animation'): DrawnSkeleton {
  const all = layers(duration);
  const name = (i: number) => `part${i}`;
  const tracks: AnimationFile = {
    duration,
    bones: Object.fromEntries(all.map(({ scale, move, rotate }, i) => [name(i), { scale, move, rotate }])),
    slots: Object.fromEntries(all.flatMap(({ alpha }, i) => (alpha ? [[name(i), { color: alpha }]] : []))),
  };
  return {
    bones: all.map(({ x = 0, y = 0 }, i) => ({ name: name(i), x, y })),
    slots: all.map(({ art, isAdded }, i) => ({ name: name(i), bone: name(i), pictures: { [name(i)]: art }, isAdded })),
    animations: { [action]: tracks },
  };
}

// ---- lives
/** Grows, stays and goes between two shares of the time. */
const comesAndGoes = (duration: number, from: number, to: number, size = 1): Track => {
  const middle = (from + to) / 2;
  const frames: [number, number, number][] = [[middle, size, size]];
  if (from > 0) frames.unshift([from, 0, 0]);
  else frames.unshift([0, 0, 0]);
  return through(duration, ...frames, [to, 0, 0]);
};
const fade = (duration: number, ...frames: [share: number, alpha: number][]): Track =>
  through(duration, ...frames.map(([share, alpha]): [number, ...number[]] => [share, 1, 1, 1, alpha]));
const grows = (duration: number, from: number, to: number, end = 1): Track =>
  through(duration, [0, from, from], [end, to, to]);
const turns = (duration: number, degrees: number): Track => ({
  frames: [
    [0, 0],
    [duration, degrees],
  ],
});

// ---- pictures
const glow = (radius: number, tone = '#FFF3B0') => oval(0, 0, radius, radius, fading(tone, 0.9));
const spark = (size: number, tone = '#FFFEF2') => shape(star(0, 0, size, 4, 0.34, 2), tone);
const ring = (radius: number, tone: string, width = 8) => line(disc(0, 0, radius), tone, width);
/** They fade out towards their ends. */
export const rays = (count: number, length: number, tone = '#FFF3C4') =>
  each(count, (i) =>
    at(
      0,
      0,
      shape(`M-6-10L${-length * 0.08}-${length}H${length * 0.08}L6-10Z`, veil(0, 0.8, tone)),
      1,
      (i * 360) / count,
    ),
  );

/** Lights that wake one after the other. */
export const sparks = (
  duration: number,
  places: readonly (readonly [x: number, y: number, size: number])[],
  tone?: string,
) =>
  places.map(([x, y, size], i): Layer => {
    const from = (0.6 * i) / places.length;
    return {
      art: spark(size, tone),
      x,
      y,
      scale: comesAndGoes(duration, from, from + 0.4),
      rotate: turns(duration, 90),
    };
  });
const around = (count: number, radius: number, size: number, lift = 0, flat = 1) =>
  Array.from({ length: count }, (_, i) => {
    const angle = (i * 2 * Math.PI * 2) / (2 * count) + 0.3;
    return [radius * Math.cos(angle), lift + radius * flat * Math.sin(angle), size * (i % 2 ? 0.7 : 1)] as const;
  });
/** Little pictures that fly out of the middle. */
export const burst = (duration: number, count: number, reach: number, art: (i: number) => Shapes, lift = 0): Layer[] =>
  Array.from({ length: count }, (_, i) => {
    const angle = (i * 2 * Math.PI) / count;
    const [x, y] = [reach * Math.cos(angle), reach * Math.sin(angle)];
    return {
      art: art(i),
      y: lift,
      move: through(duration, [0, 0, 0], [0.7, x, y + reach * 0.3], [1, x * 1.2, y - reach * 0.2]),
      scale: through(duration, [0, 0.2, 0.2], [0.25, 1, 1], [0.7, 1, 1], [1, 0, 0]),
      rotate: turns(duration, i % 2 ? 160 : -160),
    };
  });
/** Rays with a soft light where they meet. */
export const sun = (count: number, length: number, tone?: string): Shapes => [
  rays(count, length, tone),
  oval(0, 0, length * 0.42, length * 0.42, fading('#FFF8DC', 0.95)),
];
/** Layers that come after a share of the time; until then there is nothing of them. */
export function after(duration: number, share: number, layers: Layers): Layer[] {
  const begin = Math.round(duration * share);
  const shift = (track?: Track): Track | undefined =>
    track && {
      ...track,
      frames: track.frames.map(([time, ...values]): [number, ...number[]] => [time + begin, ...values]),
    };
  return layers(duration - begin).map((layer) => {
    const scale = shift(layer.scale);
    scale?.frames.unshift([0, 0, 0], [begin - 1, 0, 0]);
    return { ...layer, scale, move: shift(layer.move), rotate: shift(layer.rotate) };
  });
}
export const shockwave = (duration: number, radius: number, tone: string, flat = 1): Layer => ({
  art: ring(radius, tone),
  scale: through(duration, [0, 0.2, 0.2 * flat], [0.6, 1, flat]),
  alpha: fade(duration, [0, 1], [0.25, 0.9], [0.6, 0]),
});
export const petal = (i: number) =>
  plump('M0 14C-12 6-12-10 0-14C12-10 12 6 0 14Z', [C.petal, C.honey, C.lilac, C.cream][i % 4], 3);

const hammer = at(0, 0, [
  line('M0 8V62', lo(C.wood, 0.2), 12),
  line('M-1 8V62', C.wood, 8),
  plump('M-40-20H40Q48-20 48-12V8Q48 16 40 16H-40Q-48 16-48 8V-12Q-48-20-40-20Z', C.coral, 6),
  shape('M-30-20H-20V16H-30ZM20-20H30V16H20Z', hi(C.coral, 0.5)),
]);
const padlock = (isOpen: boolean) => [
  line(isOpen ? 'M-16-10V-30A16 16 0 0 1 14-38' : 'M-16-10V-26A16 16 0 0 1 16-26V-10', C.soft, 9),
  plump('M-28-12H28V16Q28 28 16 28H-16Q-28 28-28 16Z', C.honey, 6),
  shape(disc(0, 6, 6), lo(C.honey, 0.6)),
];

/** The first flower that is bred. */
const BRED = flower('粉颊');

/** A lock springs open, and light comes out of it. */
const unlocking =
  (size: number): Layers =>
  (duration) => [
    { art: glow(80 * size), scale: comesAndGoes(duration, 0.3, 1), isAdded: true },
    {
      art: at(0, 0, padlock(false), size),
      rotate: through(duration, [0, 0], [0.08, 14], [0.16, -14], [0.24, 10], [0.32, -10], [0.4, 0]),
      alpha: fade(duration, [0, 1], [0.42, 1], [0.46, 0]),
    },
    {
      art: at(0, 0, padlock(true), size),
      alpha: fade(duration, [0, 0], [0.42, 0], [0.46, 1], [0.75, 1], [0.9, 0]),
      scale: through(duration, [0.42, 1, 1], [0.55, 1.25, 1.25], [0.7, 1, 1]),
    },
    ...burst(duration, 8, 70 * size, (i) => at(0, 0, petal(i), 0.7 * size)),
  ];

const ripe: Layers = (duration) => [
  { art: glow(70), scale: comesAndGoes(duration, 0, 0.9), isAdded: true },
  ...sparks(duration, around(8, 48, 17)),
];
export const congratulation: Layers = (duration) => [
  {
    art: rays(12, 330),
    scale: grows(duration, 0.2, 1, 0.3),
    rotate: turns(duration, 60),
    alpha: fade(duration, [0, 0], [0.2, 1], [0.8, 1], [1, 0]),
  },
  { art: glow(190), scale: comesAndGoes(duration, 0, 1) },
  ...burst(duration, 16, 230, (i) => at(0, 0, petal(i), 1.3)),
];
/** Half a pair of scissors, with the joint in the middle. */
const blade = (side: number) => {
  const edge = `M${side * -12} 4L${side * -17}-78Q${side * -16}-92 ${side * -7}-82L${side * 12} 2Q0 14 ${side * -12} 4Z`;
  return [
    bar(`M0 0L${side * 17} 34${disc(side * 26, 56, 18, 21)}`, 15, C.coral),
    plump(edge, C.steel, 5),
    plump(disc(0, 0, 9), C.honey, 2),
  ];
};
/** Scissors cut three times, and leaves fall. */
const cutting = (duration: number, from: number, to: number, x: number, y: number, turn: number): Layer[] => {
  const at = (share: number) => from + (to - from) * share;
  const cuts = [0.2, 0.45, 0.7];
  const half = (side: number): Layer => ({
    art: blade(side),
    x,
    y,
    rotate: through(
      duration,
      ...[0, ...cuts].flatMap((cut): [number, number][] => [
        [at(cut), turn + (cut ? 2 : 24) * side],
        [at(cut + 0.12), turn + 24 * side],
      ]),
    ),
    scale: through(duration, [Math.max(from - 0.001, 0), 0, 0], [at(0.1), 1, 1], [at(0.88), 1, 1], [to, 0, 0]),
  });
  const fallen = cuts.flatMap((cut, i): Layer[] => [
    {
      art: i % 2 ? petal(i) : leaf(0, 12, 0, 34),
      x: x - Math.sign(x) * 64,
      y: y + 10,
      scale: through(
        duration,
        [at(cut) - 0.001, 0, 0],
        [at(cut) + 0.02, 1, 1],
        [at(cut) + 0.16, 1, 1],
        [at(cut) + 0.22, 0, 0],
      ),
      move: through(duration, [at(cut), 0, 0], [at(cut) + 0.22, Math.sign(x) * (20 + 26 * i), -170]),
      rotate: through(duration, [at(cut), 0], [at(cut) + 0.22, i % 2 ? 220 : -220]),
    },
  ]);
  return [...fallen, half(1), half(-1)];
};
const arranging: Layers = (duration) => [
  ...cutting(duration, 0, 0.28, 150, 30, 70),
  ...cutting(duration, 0.27, 0.55, -160, 90, -70),
  ...cutting(duration, 0.54, 0.8, 165, 150, 80),
  ...around(10, 170, 30, 60).map(
    ([x, y, size], i): Layer => ({
      art: spark(size, i % 2 ? '#FFF3B0' : undefined),
      x,
      y,
      scale: comesAndGoes(duration, 0.74 + 0.012 * i, 0.88 + 0.012 * i),
      rotate: turns(duration, 360),
    }),
  ),
];
const fast: Layers = (duration) => [
  shockwave(duration, 190, C.honey),
  { art: at(0, 0, icon('hourglass'), 1.8), scale: comesAndGoes(duration, 0, 1), rotate: turns(duration, -360) },
  ...burst(duration, 10, 190, () => spark(22, '#FFF3B0')),
];

/** Something that stands still and calls with a soft light. */
const calling =
  (art: Shapes, size = 1): Layers =>
  (duration) => [
    {
      art: glow(52 * size),
      scale: round(duration, [
        [0.9, 0.9],
        [1.15, 1.15],
      ]),
      isAdded: true,
    },
    {
      art: at(0, 0, art, size),
      move: round(duration, [
        [0, 0],
        [0, 8],
      ]),
    },
  ];

const boxPicture = (state: 'closed' | 'taken') => at(-44, -44, rewardBox(state).draw());
/** A box shakes, springs open, and flowers come out of it. */
const opening =
  (lift: number): Layers =>
  (duration) => [
    { art: rays(10, 130), y: lift, scale: comesAndGoes(duration, 0.35, 1), rotate: turns(duration, 60) },
    { art: glow(90), y: lift, scale: comesAndGoes(duration, 0.35, 1), isAdded: true },
    {
      art: boxPicture('closed'),
      y: lift,
      rotate: through(duration, [0, 0], [0.08, 9], [0.16, -9], [0.24, 9], [0.32, -9], [0.38, 0]),
      alpha: fade(duration, [0, 1], [0.38, 1], [0.42, 0]),
    },
    {
      art: boxPicture('taken'),
      y: lift,
      alpha: fade(duration, [0, 0], [0.38, 0], [0.42, 1], [1, 1]),
      scale: through(duration, [0.4, 1, 1], [0.5, 1.2, 0.9], [0.62, 1, 1]),
    },
    ...burst(duration, 10, 120, (i) => at(0, 0, petal(i), 0.8), lift + 20),
    ...sparks(duration, around(6, 90, 16, lift + 20)),
  ];
const smallBox = effect(1000, opening(35));

/** Something springs open at a moment, stays, and is gone at the end. */
export const springing = (duration: number, opens: number, ends: number) =>
  through(duration, [0, 0, 0], [opens, 0, 0], [opens + 0.01, 1.18, 0.85], [opens + 0.1, 1, 1], [ends, 1, 1], [1, 0, 0]);

export const effects: Record<string, DrawnSkeleton> = {
  // plots
  tx_uieffect_75: effect(900, ripe),
  /** A flower reaches its next level. */
  seedUp_s_ske: effect(1300, (duration) => [
    { art: glow(130), y: 90, scale: comesAndGoes(duration, 0, 0.9) },
    ...burst(duration, 10, 130, (i) => at(0, 0, petal(i), 0.8), 90),
    {
      art: plump('M0-52L46 2H18V46H-18V2H-46Z', C.leaf, 5),
      move: through(duration, [0, 0, 0], [0.5, 0, 110], [1, 0, 130]),
      scale: through(duration, [0, 0.3, 0.3], [0.3, 1.2, 1.2], [0.45, 1, 1], [0.8, 1, 1], [1, 0, 0]),
    },
    ...sparks(duration, around(8, 120, 18, 90)),
  ]),
  manji: effect(2400, (duration) => [
    {
      art: glow(58),
      y: 20,
      scale: round(duration, [
        [0.9, 0.9],
        [1.1, 1.1],
      ]),
      alpha: fade(duration, [0, 0.5], [1, 0.5]),
      isAdded: true,
    },
    ...sparks(duration, around(6, 46, 12, 26)),
  ]),
  field_unlock: effect(900, (duration) => [
    shockwave(duration, 70, C.honey, 0.5),
    ...burst(duration, 10, 60, (i) => at(0, 0, petal(i), 0.6)),
  ]),
  yijianchanchu: effect(1200, (duration) => [
    {
      art: at(0, 0, icon('shovel'), 1.5),
      rotate: through(duration, [0, 30], [0.3, -25], [0.6, 30], [0.9, -25]),
      alpha: fade(duration, [0, 1], [0.85, 1], [1, 0]),
    },
    ...burst(duration, 12, 120, () => shape(disc(0, 0, 8), C.soil)),
  ]),
  jiasu: effect(1500, fast),
  // buildings and beds
  /** As large as the piece of the map that a lesson leaves free. */
  jianzhudaiji: effect(1600, calling(at(0, 14, padlock(true), 0.9))),
  jiesuo: effect(900, unlocking(0.8)),
  jiesuo2: effect(1400, unlocking(1.6)),
  guang: effect(700, ripe),
  dress_up: effect(600, (duration) => [
    shockwave(duration, 60, C.lilac, 0.6),
    ...sparks(duration, around(6, 44, 16, 20, 0.6)),
  ]),
  tx_huanzhuang_01: effect(900, (duration) => [...sparks(duration, around(12, 90, 20, 0, 0.7), '#FFF3B0')]),
  building16: effect(2000, (duration) => [
    {
      // On the water of the well, which lies above the foot of the effect.
      art: oval(0, 0, 20, 8, '#B4E4FA'),
      x: -5,
      y: -37,
      scale: round(duration, [
        [1, 1],
        [1.08, 1.08],
      ]),
    },
    { art: spark(9), x: -13, y: -35, scale: comesAndGoes(duration, 0.1, 0.6) },
  ]),
  tx_cj_001: effect(3000, (duration) => [
    ...[0, 1, 2].map(
      (i): Layer => ({
        art: spark(12, '#FFF3B0'),
        x: -20 + 20 * i,
        scale: comesAndGoes(duration, 0.1 + 0.2 * i, 0.5 + 0.2 * i),
        move: through(duration, [0, 0, 0], [1, 0, 40]),
      }),
    ),
  ]),
  // people
  uieffect_61: effect(900, (duration) => [
    {
      art: ring(26, C.white, 6),
      scale: through(duration, [0, 0.3, 0.3], [0.5, 1, 1]),
      alpha: fade(duration, [0, 1], [0.5, 0]),
    },
    {
      art: glove(),
      move: round(duration, [
        [0, 0],
        [10, -12],
      ]),
    },
  ]),
  // Points down at what it stands over.
  tx_yindao01: effect(800, (duration) => [
    {
      art: plump('M-12-78H12V-40H32L0-8L-32-40H-12Z', C.honey, 5),
      move: round(duration, [
        [0, 0],
        [0, -16],
      ]),
    },
  ]),
  super_order: effect(1600, (duration) => [
    {
      art: at(0, -160, icon('order'), 0.8),
      move: round(duration, [
        [0, 0],
        [0, 8],
      ]),
    },
    ...sparks(duration, around(4, 34, 12, 160)),
  ]),
  dadishu: effect(700, (duration) => [
    {
      art: at(-20, -60, hammer, 0.9),
      x: 50,
      y: 20,
      rotate: through(duration, [0, -60], [0.3, -80], [0.5, 30], [0.75, 20], [1, -20]),
      alpha: fade(duration, [0, 1], [0.8, 1], [1, 0]),
    },
    { art: shape(star(0, 0, 34, 8, 0.55), C.honey), scale: comesAndGoes(duration, 0.45, 0.9) },
  ]),
  // icons and rewards
  icongx: effect(1200, (duration) => [
    {
      art: glow(46),
      scale: round(duration, [
        [0.9, 0.9],
        [1.15, 1.15],
      ]),
      isAdded: true,
    },
    ...sparks(duration, around(4, 34, 12)),
  ]),
  mengxin: effect(1200, (duration) => [
    {
      art: line('M-186-50H170Q194-50 194-26V26Q194 50 170 50H-186', C.honey, 7),
      alpha: fade(duration, [0, 0.2], [0.5, 1], [1, 0.2]),
    },
  ]),
  // Something was put up for sale.
  tx_haoyoujiaoyi_01: effect(900, (duration) => [shockwave(duration, 74, '#FFE9A6'), ...burst(duration, 9, 96, petal)]),
  tx_gonxihuode_01: effect(1500, congratulation),
  lihe5: effect(1000, opening(-50)),
  // The last box takes a little longer.
  lihe1: {
    ...smallBox,
    animations: {
      ...smallBox.animations,
      animation2: smallBox.animations.animation,
      ...effect(1300, opening(35), 'animation3').animations,
    },
  },
  gongxishengji_cn: effect(1800, congratulation),
  // breeding and arranging
  tx_peiyu_01: effect(1500, ripe),
  tx_peiyu_02: effect(1500, congratulation),
  // As long as the bar beside it takes to fill.
  chahua: effect(3700, arranging),
  peiyu: effect(1600, ripe),
  ...Object.fromEntries(
    // In the order of the three materials.
    (['dew', 'feedGold', 'feed'] as const).map((name, i) => [
      `shifei${i + 1}`,
      effect(1000, (duration) => [
        {
          art: icon(name),
          y: 60,
          rotate: through(duration, [0, 0], [0.3, 60], [0.8, 60], [1, 0]),
          alpha: fade(duration, [0, 1], [0.85, 1], [1, 0]),
        },
        ...burst(duration, 8, 40, () => shape(disc(0, 0, 5), C.honey)),
      ]),
    ]),
  ),
  // Three materials fly to a card, and its flower opens.
  peiyushouce: effect(3600, (duration) => [
    {
      art: [card(-75, -92, 150, 184), head(BRED, 46)],
      y: 110,
      scale: through(duration, [0, 0, 0], [0.1, 1, 1], [0.6, 1, 1], [0.68, 0, 0]),
    },
    ...(['dew', 'feedGold', 'feed'] as const).map((name, i): Layer => {
      const [x, y] = [130 * (i - 1), -100];
      const begin = 0.16 + 0.08 * i;
      return {
        art: at(0, 0, icon(name), 1.3),
        x,
        y,
        scale: through(duration, [0, 0, 0], [begin, 0, 0], [begin + 0.08, 1, 1], [0.5, 1, 1], [0.6, 0, 0]),
        move: through(duration, [0, 0, 0], [0.45, 0, 0], [0.6, -x, 110 - y]),
      };
    }),
    ...after(duration, 0.58, (rest) => [
      { art: glow(220), y: 40, scale: comesAndGoes(rest, 0, 1), isAdded: true },
      {
        art: stemmed(BRED, { size: 100, length: 210 }),
        y: -130,
        scale: through(rest, [0, 0, 0], [0.4, 1.1, 1.1], [0.55, 1, 1]),
      },
      ...sparks(rest, around(8, 150, 22, 40)),
    ]),
  ]),
};
