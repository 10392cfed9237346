import type { Game } from './area';

/** Answers true once in each minute, day or week of a server: `periodOf` tells them apart by the time. */
export function firstIn(periodOf: (time: number) => number): (game: Game) => boolean {
  const last = new WeakMap<Game, number>();
  return (game) => {
    const period = periodOf(game.now);
    if (last.get(game) === period) return false;
    last.set(game, period);
    return true;
  };
}

export const minuteOf = (time: number): number => Math.floor(time / 60_000);
