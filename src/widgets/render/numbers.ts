import { randomNumber } from '../../core/session/records/numbers';

/** Splits a total into whole numbers between `floor` and `start`, a different way each time. */
export function randomParts(
  count: number,
  floor: number,
  start: number,
  total: number,
  pick: typeof randomNumber = randomNumber,
): number[] {
  const parts = new Array<number>(count).fill(start);
  for (let over = count * start - total; over > 0; over--) {
    const first = pick(0, count - 1);
    const part = parts.findIndex((_part, i) => parts[(first + i) % count] > floor);
    if (part < 0) break;
    parts[(first + part) % count]--;
  }
  return parts;
}

/** Counts from 1 to `m` and from 1 again. */
export const loopNumber = (n: number, m: number): number => ((n - 1) % m) + 1;
