import type { LevelUp } from '../model/levelUp';

type State = Pick<LevelUp, 'isRising' | 'hasEnded' | 'hasCollected' | 'takesPart' | 'haveNext'>;

/** Whether the settings lead to the guild's next level, or to the rise that is in hand. */
export const isLevelUpShown = (state: State): boolean => state.haveNext() || (state.isRising && !state.hasCollected);

/** The entry names the rise while it runs, or while its reward waits for the player. */
export const isNamedRise = (state: State): boolean =>
  state.isRising && (!state.hasEnded || (!state.hasCollected && state.takesPart));

export const Road = { rise: 'rise', next: 'next', none: 'none' } as const;
/** Where a tap on it leads. */
export function levelUpRoad(state: State): keyof typeof Road {
  const { isRising, hasEnded, hasCollected, takesPart } = state;
  if (isRising && !hasEnded) return Road.rise;
  if (isRising && !hasCollected) return takesPart ? Road.rise : Road.next;
  return state.haveNext() ? Road.next : Road.none;
}
