import { bat, child, ghost, LIGHTS } from '../art/halloween';
import { disc, star } from '../art/items';
import { fading } from '../art/softShapes';
import { at, each, line, oval, shape } from '../art/svg';
import { type DrawnSkeleton, through } from './drawing';
import { burst, effect, shockwave } from './effects';

// Light against ghosts.

const spark = (tone: string, size = 15) => shape(star(0, 0, size, 5, 0.5, 2), tone);
const puff = (size: number) => oval(0, 0, size, size, '#F4EDFF', 0.9);

/** A lantern throws its light. */
const thrown = effect(260, (duration) => [
  {
    art: oval(0, 0, 64, 64, fading('#FFFBE0', 0.95)),
    scale: through(duration, [0, 0.4, 0.4], [0.35, 1.2, 1.2], [1, 0, 0]),
    isAdded: true,
  },
  ...burst(duration, 6, 70, () => spark('#FFF3B0')),
]);

/** Light that hits the wrong one falls apart; a ghost that is caught laughs and is gone. */
const bounced = effect(320, (duration) => [
  shockwave(duration, 40, '#FFFFFF'),
  ...burst(duration, 6, 62, () => spark('#D9CDF2', 11)),
]);
const caught = effect(
  460,
  (duration) => [
    shockwave(duration, 92, '#FFF3B0'),
    ...burst(duration, 7, 66, (i) => puff(24 - (i % 3) * 5)),
    ...burst(duration, 9, 112, (i) => spark(LIGHTS[i % LIGHTS.length], 17)),
  ],
  'animation2',
);

/** Pieces of a bubble. The fourth and the fifth go by each other's name. */
const broken = [0, 1, 2, 4, 3, 5].map((colour, i) =>
  effect(
    380,
    (duration) => [
      {
        art: line(disc(0, 0, 72), LIGHTS[colour], 9),
        scale: through(duration, [0, 1, 1], [0.45, 1.25, 1.25], [0.5, 0, 0]),
      },
      ...burst(duration, 8, 104, () => shape('M-12 8L0 -13L13 7Z', LIGHTS[colour])),
    ],
    `animation${i + 1}`,
  ),
);

/** Several actions in one file: each shows only parts of its own. */
function together(effects: readonly DrawnSkeleton[]): DrawnSkeleton {
  const named = effects.map(({ bones, slots, animations }, n): DrawnSkeleton => {
    const name = (old: string) => `${old}_${n}`;
    const renamed = <T>(record: Readonly<Record<string, T>>) =>
      Object.fromEntries(Object.entries(record).map(([old, value]) => [name(old), value]));
    const [[action, file]] = Object.entries(animations);
    return {
      bones: bones.map((bone) => ({ ...bone, name: name(bone.name) })),
      slots: slots.map((slot) => ({
        ...slot,
        name: name(slot.name),
        bone: name(slot.bone),
        isHidden: true,
        pictures: renamed(slot.pictures),
      })),
      animations: {
        [action]: {
          ...file,
          bones: renamed(file.bones ?? {}),
          slots: Object.fromEntries(
            slots.map((slot) => [name(slot.name), { ...file.slots?.[slot.name], attachment: [[0, name(slot.name)]] }]),
          ),
        },
      },
    };
  });
  return {
    bones: named.flatMap(({ bones }) => bones),
    slots: named.flatMap(({ slots }) => slots),
    animations: Object.assign({}, ...named.map(({ animations }) => animations)),
  };
}

/** The children jump for joy over their candy. */
const ROW = [-240, -80, 80, 240];
const candy = (i: number) => [
  each(2, (k) => shape(k ? 'M8 0L26 -12V12Z' : 'M-8 0L-26 -12V12Z', LIGHTS[i % LIGHTS.length])),
  shape(disc(0, 0, 14), LIGHTS[i % LIGHTS.length]),
  oval(-4, -5, 5, 4, '#FFFFFF', 0.7),
];
const thanks = effect(1700, (duration) => [
  ...burst(duration, 16, 330, candy),
  ...burst(duration, 5, 270, () => at(0, 0, bat('#B9A2EC'), 1.1), 60),
  ...ROW.map((x, i) => {
    const begin = 0.05 * i;
    const hop = (from: number, height: number): [number, number, number][] => [
      [from, 0, 0],
      [from + 0.11, 0, height],
      [from + 0.22, 0, 0],
    ];
    return {
      art: at(0, 0, child(i), 1.35),
      x,
      y: 6,
      move: through(duration, [0, 0, -60], [begin + 0.08, 0, 0], ...hop(begin + 0.12, 74), ...hop(begin + 0.36, 50)),
      scale: through(duration, [begin, 0, 0], [begin + 0.1, 1, 1], [0.88, 1, 1], [1, 0, 0]),
    };
  }),
]);

/** All the ghosts that were caught dance round a new best score, and leave it to be read. */
const AROUND = [
  [-250, 470],
  [0, 520],
  [250, 470],
  [250, -480],
  [0, -530],
  [-250, -480],
];
const dance = effect(2200, (duration) => [
  ...burst(duration, 14, 520, (i) => spark(LIGHTS[i % LIGHTS.length], 24)),
  ...AROUND.map(([x, y], i) => ({
    art: at(0, 0, ghost(LIGHTS[i % LIGHTS.length]), 1.3),
    x,
    y,
    move: through(
      duration,
      [0, 0, -50],
      [0.15, 0, 0],
      [0.3, 0, 34],
      [0.45, 0, 0],
      [0.6, 0, 34],
      [0.75, 0, 0],
      [1, 0, 0],
    ),
    scale: through(duration, [0.04 * i, 0, 0], [0.04 * i + 0.12, 1, 1], [0.86, 1, 1], [1, 0, 0]),
    rotate: through(duration, [0, 0], [0.25, -10], [0.5, 10], [0.75, -10], [1, 0]),
  })),
]);

export const halloweenEffects: Record<string, DrawnSkeleton> = {
  ghosts_dance: dance,
  halloween_thanks: thanks,
  tx_minigame_01: thrown,
  tx_minigame_02: together([bounced, caught]),
  tx_minigame_04: together(broken),
};
