import { Edispatch } from '../../ui/notify/edispatch';
import { MainCmd } from '../../ui/notify/names';

/** What a red point tells of: something to claim, to answer or to do. */
export const RedPointType = {
  DAILY_TASK: 0,
  ROAD: 1,
  MAIL: 2,
  FIRST_RECHARGE: 3,
  SEVENDAY_TASK: 4,
  BMC_REWARD: 5,
  FRIEND: 6,
  GUILD_APPLY: 7,
  GUILD_UPGRADE: 8,
  GUILD_UPGRADE_JOIN: 9,
  GUILD_UPGRADE_REWARD: 10,
  FF_BOX_REWARD: 11,
  FF_UPGRADE: 12,
  FF_RECRUIT: 13,
  FF_LOG: 14,
  CHRIS_REWARD: 15,
  CHRIS_TASK: 16,
  CHRIS_RECORD: 17,
  CHRIS_COMPOSE: 18,
  AMAZING_BOX: 19,
  EF_TASK: 20,
  AG_TASK: 21,
  FLOWERACT: 22,
  FG_TASK: 23,
} as const;

/** The server's number of a red point -> the red point, and who is told. */
const serverDots: Record<number, readonly [number, string] | undefined> = {
  1: [RedPointType.DAILY_TASK, MainCmd.REDPOINT_MENU],
  2: [RedPointType.DAILY_TASK, MainCmd.REDPOINT_MENU],
  3: [RedPointType.ROAD, MainCmd.REDPOINT_MENU],
  4: [RedPointType.MAIL, MainCmd.REDPOINT_MENU],
  5: [RedPointType.FIRST_RECHARGE, MainCmd.REDPOINT_FIRST],
  6: [RedPointType.SEVENDAY_TASK, MainCmd.REDPOINT_SEVENDAY],
  7: [RedPointType.SEVENDAY_TASK, MainCmd.REDPOINT_SEVENDAY],
  9: [RedPointType.BMC_REWARD, MainCmd.REDPOINT_BMC],
  11: [RedPointType.FRIEND, MainCmd.REDPOINT_FRIEND],
  12: [RedPointType.GUILD_APPLY, MainCmd.REDPOINT_GUILD],
  13: [RedPointType.GUILD_UPGRADE, MainCmd.REDPOINT_GUILD],
  14: [RedPointType.GUILD_UPGRADE_JOIN, MainCmd.REDPOINT_GUILD],
  15: [RedPointType.GUILD_UPGRADE_REWARD, MainCmd.REDPOINT_GUILD],
  17: [RedPointType.FF_BOX_REWARD, MainCmd.REDPOINT_FF],
  18: [RedPointType.FF_LOG, MainCmd.REDPOINT_FF],
  19: [RedPointType.CHRIS_REWARD, MainCmd.REDPOINT_CHRIS],
  20: [RedPointType.CHRIS_TASK, MainCmd.REDPOINT_CHRIS],
  21: [RedPointType.CHRIS_RECORD, MainCmd.REDPOINT_CHRIS],
};

/** Which red points show. The server only sets them; each feature clears its own. */
export class RedPointData {
  private readonly shown = new Set<number>();

  SetRedPoint(type: number, isShown: boolean): void {
    if (isShown) this.shown.add(type);
    else this.shown.delete(type);
  }

  IsRedPoint(type: number): boolean {
    return this.shown.has(type);
  }

  parseReds(ids: readonly number[]): void {
    for (const id of ids) {
      const dot = serverDots[id];
      if (!dot) continue;
      this.SetRedPoint(dot[0], true);
      Edispatch.me.dispatch(dot[1]);
    }
  }
}
