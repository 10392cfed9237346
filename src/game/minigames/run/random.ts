import { randomNumber } from '../../../core/session/records/numbers';

/** A whole number of a range. Rules get it handed in, so that tests can play with dice of their own. */
export type Roll = (low: number, high: number) => number;
export const roll: Roll = randomNumber;

/** Takes one out of the list. */
export const draw = <T>(list: T[], from: Roll): T => list.splice(from(0, list.length - 1), 1)[0];
export function shuffled<T>(list: readonly T[], from: Roll): T[] {
  const rest = [...list];
  return list.map(() => draw(rest, from));
}
