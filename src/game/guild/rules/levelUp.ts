/** When a guild rises by a level (server ms; 0 while it doesn't), and who has collected the reward. */
export interface LevelUpWindow {
  startTime: number;
  endTime: number;
  collectedIds: readonly number[];
}

/** It runs: whoever was a member before may join. It has begun when one hears of it, whatever the device's clock says. */
export const isRunning = ({ endTime }: LevelUpWindow, now: number): boolean => now < endTime;

/** It has ended: its reward may be collected. */
export const hasEnded = ({ startTime, endTime }: LevelUpWindow, now: number): boolean =>
  startTime !== 0 && endTime !== 0 && now >= endTime;

/** Whether it is still in hand for a player who became a member then: it runs, or he has its reward to collect. */
export function isInHand(window: LevelUpWindow, now: number, userId: number, joinedGuild: number): boolean {
  const { startTime, collectedIds } = window;
  return isRunning(window, now) || (!collectedIds.includes(userId) && joinedGuild < startTime);
}
