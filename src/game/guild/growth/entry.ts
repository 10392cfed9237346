import type { GuildData } from '../guildData';

type State = Pick<GuildData, 'isRising' | 'canGetUp' | 'isGetUp' | 'myInTime' | 'upStartTime'> & { hasNext: boolean };

/** The player was a member before the rise began: he takes part in it. */
const takesPart = ({ myInTime, upStartTime }: State) => myInTime < upStartTime;

/** Whether the settings lead to the guild's next level, or to the rise that is in hand. */
export const isLevelUpShown = (state: State): boolean => state.hasNext || (state.isRising && !state.isGetUp);

/** The entry names the rise while it runs, or while its reward waits for the player. */
export const isNamedRise = (state: State): boolean =>
  state.isRising && (!state.canGetUp || (!state.isGetUp && takesPart(state)));

export const Road = { rise: 'rise', next: 'next', none: 'none' } as const;
/** Where a tap on it leads. */
export function levelUpRoad(state: State): keyof typeof Road {
  const { isRising, canGetUp, isGetUp, hasNext } = state;
  if (isRising && !canGetUp) return Road.rise;
  if (isRising && !isGetUp) return takesPart(state) ? Road.rise : Road.next;
  return hasNext ? Road.next : Road.none;
}
