import type { Game } from './area';

/** So many of the list, each once. */
export function picked<T>(game: Game, list: readonly T[], count: number): T[] {
  const rest = [...list];
  return Array.from({ length: Math.min(count, rest.length) }, () => rest.splice(game.random(rest.length), 1)[0]);
}

/** One of the list, each as likely as its weight says; none when nothing has any. */
export function drawn<T>(game: Game, list: readonly T[], weight: (one: T) => number): T | undefined {
  const total = list.reduce((sum, one) => sum + weight(one), 0);
  let left = game.random(Math.max(1, total));
  return list.find((one) => (left -= weight(one)) < 0);
}
