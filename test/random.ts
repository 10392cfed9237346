import { seededRandom } from '../server/random';
import type { Roll } from '../src/game/minigames/run/random';

/** Dice for the small games, the same throws for the same seed. */
export function dice(seed: number): Roll {
  const random = seededRandom(seed);
  return (low, high) => low + random(high - low + 1);
}
