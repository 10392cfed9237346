// The wish tree on the map in all its stages, and what shines when it grows.
import { C } from '../art/colours';
import { star } from '../art/items';
import { fading, posy } from '../art/softShapes';
import { at, oval, shape } from '../art/svg';
import { TREE_STAGES, treeParts } from '../art/wishTree';
import { type DrawnSkeleton, round, through } from './drawing';
import { effect, sparks } from './effects';

const WIND = 5200;

/** The crown sways over the trunk. */
function tree(stage: number): DrawnSkeleton {
  const { ground, trunk, crown, joint } = treeParts(stage);
  return {
    bones: [{ name: 'foot' }, { name: 'crown', parent: 'foot', y: joint }],
    slots: [
      { name: 'foot', bone: 'foot', pictures: { foot: [ground, trunk] } },
      { name: 'crown', bone: 'crown', pictures: { crown: at(0, joint, crown) } },
    ],
    animations: {
      idle: {
        duration: WIND,
        bones: {
          crown: {
            rotate: round(WIND, [0, 0.8, 0, -0.8]),
            scale: round(WIND, [
              [1, 1],
              [1.006, 1.012],
              [1, 1],
              [0.994, 1.008],
            ]),
          },
        },
      },
    },
  };
}

/** Light rises out of the middle, and blossoms whirl round it. */
const blessing = (size: number, lift: number) => (duration: number) => [
  {
    art: oval(0, 0, 130 * size, 130 * size, fading('#FFF3B0', 0.9)),
    y: lift,
    scale: through(duration, [0, 0, 0], [0.35, 1, 1], [0.7, 1.1, 1.1], [1, 0, 0]),
    isAdded: true,
  },
  ...Array.from({ length: 12 }, (_, i) => {
    const angle = (i * Math.PI) / 6;
    const [x, y] = [Math.cos(angle) * 150 * size, Math.sin(angle) * 90 * size];
    return {
      art: i % 3 ? at(0, 0, posy(9 * size, [C.petal, C.honey, C.lilac][i % 3])) : shape(star(0, 0, 16 * size), C.honey),
      y: lift,
      move: through(duration, [0, 0, -60 * size], [0.45, x, y], [1, x * 0.7, y + 190 * size]),
      scale: through(duration, [0, 0, 0], [0.2, 1, 1], [0.75, 1, 1], [1, 0, 0]),
      rotate: through(duration, [0, 0], [1, i % 2 ? 220 : -220]),
    };
  }),
  ...sparks(
    duration,
    Array.from({ length: 8 }, (_, i) => {
      const angle = (i * Math.PI) / 4 + 0.3;
      return [Math.cos(angle) * 110 * size, lift + Math.sin(angle) * 110 * size, 22 * size] as const;
    }),
  ),
];

export const wishTrees: Record<string, DrawnSkeleton> = {
  ...Object.fromEntries(Array.from({ length: TREE_STAGES }, (_, i) => [`wishTree${i + 1}`, tree(i)])),
  /** A task group is done: over the tree on the map. */
  uieffect_51: effect(1600, blessing(0.9, 150)),
  /** Something was planted: over the tree of the screen. */
  states_cooltime_reset: effect(1500, blessing(1.5, 0), 'animation1'),
};
