import type { Player } from './player';

/**
 * Declares a part of what is kept of each player: plain data that JSON can hold. A player who has none yet gets the
 * start value, and so does each field of the part itself that was added later. What lies deeper stays as it was kept.
 */
export function statePart<T extends object>(name: string, start: (player: Player) => T): (player: Player) => T {
  return (player) => player.part(name, start);
}

/** A part that begins anew each day, at midnight or at another hour. */
export function dailyPart<T extends object>(name: string, start: () => T, hour = 0): (player: Player) => T {
  const part = statePart<T & { day: number }>(name, () => ({ ...start(), day: 0 }));
  return (player) => {
    const state = part(player);
    const day = player.game.today(hour);
    return state.day === day ? state : Object.assign(state, start(), { day });
  };
}
