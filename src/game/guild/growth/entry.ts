import type { GuildData } from '../guildData';

type State = Pick<GuildData, 'IsUping' | 'CanGetUp' | 'IsGetUp' | 'MyInTime' | 'UpStartTime'> & { hasNext: boolean };

/** The player was a member before the rise began: he takes part in it. */
const takesPart = ({ MyInTime, UpStartTime }: State) => MyInTime < UpStartTime;

/** Whether the settings lead to the guild's next level, or to the rise that is in hand. */
export const isLevelUpShown = (state: State): boolean => state.hasNext || (state.IsUping && !state.IsGetUp);

/** The entry names the rise while it runs, or while its reward waits for the player. */
export const isNamedRise = (state: State): boolean =>
  state.IsUping && (!state.CanGetUp || (!state.IsGetUp && takesPart(state)));

export const Road = { rise: 'rise', next: 'next', none: 'none' } as const;
/** Where a tap on it leads. */
export function levelUpRoad(state: State): keyof typeof Road {
  const { IsUping, CanGetUp, IsGetUp, hasNext } = state;
  if (IsUping && !CanGetUp) return Road.rise;
  if (IsUping && !IsGetUp) return takesPart(state) ? Road.rise : Road.next;
  return hasNext ? Road.next : Road.none;
}
