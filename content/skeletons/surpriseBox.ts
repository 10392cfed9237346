import { C, HUE, type Hue } from '../art/colours';
import { star } from '../art/items';
import { boxBadge, chest } from '../art/pointEvents';
import { fading } from '../art/softShapes';
import { veil } from '../art/surfaces';
import { at, oval, rect, shape } from '../art/svg';
import { type DrawnSkeleton, through } from './drawing';
import { effect, type Layer, springing } from './effects';

const [OPENS, RISEN, ENDS] = [0.24, 0.42, 0.88];
const FLOOR = -150;

/** Paper ribbons and stars shoot up, and sink. */
const confetti = (duration: number): Layer[] =>
  Array.from({ length: 18 }, (_, i) => {
    const [x, y] = [(i - 8.5) * 34, 330 + ((i * 53) % 150)];
    const tone = [C.honey, C.petal, C.sky, C.lilac, C.leaf][i % 5];
    return {
      art: i % 3 ? rect(-7, -14, 14, 28, 4, tone) : shape(star(0, 0, 20), tone),
      y: FLOOR + 40,
      move: through(duration, [0, 0, 0], [OPENS, 0, 0], [0.5, x, y], [ENDS, x * 1.15, y - 190], [1, x * 1.2, y - 260]),
      scale: through(duration, [0, 0, 0], [OPENS, 0, 0], [OPENS + 0.04, 1, 1], [ENDS, 1, 1], [1, 0, 0]),
      rotate: through(duration, [0, 0], [OPENS, 0], [1, i % 2 ? 420 : -420]),
    };
  });

/** A chest hops, its lid flies open, and the badge rises out of it in a beam of light. */
const surprise = (hue: Hue): DrawnSkeleton =>
  effect(2100, (duration) => [
    {
      art: oval(0, 0, 200, 200, fading(HUE[hue].rim || C.ink, 0.95)),
      scale: through(duration, [0, 0.6, 0.6], [0.1, 2.6, 2.6], [ENDS, 2.6, 2.6], [1, 0, 0]),
    },
    {
      art: [
        shape('M-36 0L-130 -280H130L36 0Z', veil(0, 0.7, '#FFE79A')),
        shape('M-20 0L-62 -280H62L20 0Z', veil(0, 0.7, '#FFF6C8')),
      ],
      y: FLOOR + 10,
      scale: through(duration, [0, 0, 0], [OPENS, 0.4, 0], [RISEN, 2, 2], [ENDS, 2, 2], [1, 0, 2]),
      isAdded: true,
    },
    ...confetti(duration),
    {
      art: at(0, 0, boxBadge(), 2.6),
      y: FLOOR + 20,
      move: through(duration, [0, 0, 0], [OPENS, 0, 0], [RISEN, 0, 300], [0.65, 0, 280], [ENDS, 0, 300], [1, 0, 300]),
      scale: through(duration, [0, 0, 0], [OPENS, 0.1, 0.1], [RISEN, 1.1, 1.1], [0.5, 1, 1], [ENDS, 1, 1], [1, 0, 0]),
      rotate: through(duration, [0, 0], [OPENS, -24], [RISEN, 10], [0.65, -5], [ENDS, 0]),
    },
    {
      art: at(0, 0, chest(hue), 2.5),
      y: FLOOR,
      move: through(duration, [0, 0, 0], [0.05, 0, 60], [0.1, 0, 0], [0.16, 0, 90], [OPENS, 0, 0]),
      scale: through(duration, [0, 0.5, 0.5], [0.05, 1, 1], [OPENS, 1.1, 0.9], [OPENS + 0.01, 0, 0]),
    },
    {
      art: at(0, 0, chest(hue, true), 2.5),
      y: FLOOR,
      scale: springing(duration, OPENS, ENDS),
    },
  ]);

/** By the quality of the box. */
export const surpriseBoxEffects: Record<string, DrawnSkeleton> = Object.fromEntries(
  (['leaf', 'sky', 'lilac', 'petal', 'honey'] as const).map((hue, i) => [`surprise_box${i + 1}`, surprise(hue)]),
);
