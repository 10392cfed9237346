/** The time in which a guild rises by a level, and who took part in it. Times are the server's (ms); 0 without one. */
export interface LevelUpWindow {
  UpStartTime: number;
  UpCompleteTime: number;
  UpJoinId: readonly number[];
  /** Those who have collected its reward. */
  UpGettedId: readonly number[];
}

/** It runs: whoever was a member before may join. */
export const isRunning = ({ UpStartTime, UpCompleteTime }: LevelUpWindow, now: number): boolean =>
  UpStartTime <= now && now < UpCompleteTime;

/** It has ended: its reward may be collected. */
export const hasEnded = ({ UpStartTime, UpCompleteTime }: LevelUpWindow, now: number): boolean =>
  UpStartTime !== 0 && UpCompleteTime !== 0 && now >= UpCompleteTime;

/** Whether it is still in hand for a player who became a member then: it runs, or he has its reward to collect. */
export function isInHand(window: LevelUpWindow, now: number, userId: number, joinedGuild: number): boolean {
  const { UpStartTime, UpCompleteTime, UpGettedId } = window;
  if (UpStartTime === 0 && UpCompleteTime === 0) return false;
  if (now < UpStartTime) return false;
  return now < UpCompleteTime || (!UpGettedId.includes(userId) && joinedGuild < UpStartTime);
}
