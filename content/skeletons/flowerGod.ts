import { C } from '../art/colours';
import { posy } from '../art/softShapes';
import { type DrawnSkeleton, through } from './drawing';
import { burst, effect, sun } from './effects';

const TONES = ['#FF8FB5', '#FFFFFF', '#FFC65A', '#C9A6F2'];

export const flowerGodEffects: Record<string, DrawnSkeleton> = {
  /** Light opens behind the flower god, and blossoms fly out of it. */
  flowergod_bless: effect(1700, (duration) => [
    {
      art: sun(18, 320, '#FFFDEB'),
      scale: through(duration, [0, 0.3, 0.3], [0.3, 1.3, 1.3], [0.75, 1.4, 1.4], [1, 0, 0]),
      rotate: through(duration, [0, 0], [1, 40]),
    },
    ...burst(duration, 12, 330, (i) => posy(i % 3 ? 24 : 34, TONES[i % 4], i % 4 === 2 ? C.coral : C.honey), 40),
    ...burst(duration, 9, 235, (i) => posy(17, TONES[(i + 1) % 4]), 90),
  ]),
};
