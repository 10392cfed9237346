/** The time in which a guild rises by a level, and who took part in it. Times are the server's (ms); 0 without one. */
export interface LevelUpWindow {
  upStartTime: number;
  upCompleteTime: number;
  upJoinId: readonly number[];
  /** Those who have collected its reward. */
  upTakenId: readonly number[];
}

/** It runs: whoever was a member before may join. It has begun when one hears of it, whatever the device's clock says. */
export const isRunning = ({ upCompleteTime }: LevelUpWindow, now: number): boolean => now < upCompleteTime;

/** It has ended: its reward may be collected. */
export const hasEnded = ({ upStartTime, upCompleteTime }: LevelUpWindow, now: number): boolean =>
  upStartTime !== 0 && upCompleteTime !== 0 && now >= upCompleteTime;

/** Whether it is still in hand for a player who became a member then: it runs, or he has its reward to collect. */
export function isInHand(window: LevelUpWindow, now: number, userId: number, joinedGuild: number): boolean {
  const { upStartTime, upTakenId } = window;
  return isRunning(window, now) || (!upTakenId.includes(userId) && joinedGuild < upStartTime);
}
