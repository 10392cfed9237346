import { C } from '../art/colours';
import { icon } from '../art/icons';
import { star } from '../art/items';
import { posy } from '../art/softShapes';
import { at, shape } from '../art/svg';
import { type DrawnSkeleton, through } from './drawing';
import { burst, effect, shockwave } from './effects';

const heart = (i: number) => at(0, 0, icon('heart'), i % 2 ? 0.46 : 0.32);
const CONFETTI = [C.petal, C.honey, C.sky, C.lilac];

export const voteEffects: Record<string, DrawnSkeleton> = {
  /** Hearts for the bunch of flowers that got votes. */
  vote_cheer: effect(1100, (duration) => burst(duration, 11, 150, heart, 10)),
  /** A crown for the one that has won, and confetti. */
  vote_won: effect(2600, (duration) => [
    shockwave(duration, 190, '#FFD86B'),
    ...burst(duration, 16, 300, (i) =>
      i % 2 ? posy(20, CONFETTI[i % 4]) : shape(star(0, 0, 20), CONFETTI[(i / 2) % 4]),
    ),
    ...burst(duration, 9, 190, heart),
    {
      art: at(0, 0, icon('crown'), 1.5),
      y: 150,
      move: through(duration, [0, 0, 170], [0.16, 0, -14], [0.22, 0, 0], [1, 0, 0]),
      scale: through(duration, [0, 0.6, 0.6], [0.16, 1.1, 0.9], [0.22, 1, 1], [0.9, 1, 1], [1, 0, 0]),
    },
  ]),
};
