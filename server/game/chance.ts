import type { Game } from './area';

/** One of the list, each as likely as its weight says; none when nothing has any. */
export function drawn<T>(game: Game, list: readonly T[], weight: (one: T) => number): T | undefined {
  const total = list.reduce((sum, one) => sum + weight(one), 0);
  let left = game.random(Math.max(1, total));
  return list.find((one) => (left -= weight(one)) < 0);
}
