import { ItemInfo } from '../../../core/config/itemInfo';
import type { S_LOTTERY_INFO, S_LOTTERY_LOG, S_LOTTERY_RECALL_LIST } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { CardLogInfo } from '../../../core/session/records/cardLogInfo';
import { cachePlayer } from '../../../core/session/records/playerRecord';
import { BaseData } from '../../../core/ui/mvc/baseData';

/** How the player stands with the pools from which cards are drawn, each by its activity. */
export class CardDraws extends BaseData {
  /** All draws that were ever made. */
  private readonly MaxLuck = new Map<number, number>();
  /** The draws since the last of the rarest cards. */
  private readonly CurrentLuck = new Map<number, number>();
  private readonly Times = new Map<number, CardLogInfo[]>();
  /** Until when pools of the past are there again (server ms). */
  private readonly Calls = new Map<number, number>();

  parseCardInfo({ activityId, total, num, items }: S_LOTTERY_INFO): void {
    this.SetMaxLuck(activityId, total);
    this.SetCurrentLuck(activityId, num);
    Mgr.data.SetItems(ItemInfo.createItemsI(items));
  }
  GetMaxLuck(activityId: number): number {
    return this.MaxLuck.get(activityId) ?? 0;
  }
  SetMaxLuck(activityId: number, draws: number): void {
    this.MaxLuck.set(activityId, draws);
  }
  GetCurrentLuck(activityId: number): number {
    return this.CurrentLuck.get(activityId) ?? 0;
  }
  SetCurrentLuck(activityId: number, draws: number): void {
    this.CurrentLuck.set(activityId, draws);
  }

  /** What players had luck with. */
  parseCardLog({ activityId, userList, list }: S_LOTTERY_LOG): void {
    for (const user of userList) cachePlayer(user);
    this.Times.set(
      activityId,
      list.map((line) => {
        const log = new CardLogInfo();
        log.setData(line);
        return log;
      }),
    );
  }
  GetTimes(activityId: number): readonly CardLogInfo[] {
    return this.Times.get(activityId) ?? [];
  }

  parseCall({ list }: S_LOTTERY_RECALL_LIST): void {
    this.Calls.clear();
    for (const { activityId, endTime } of list) this.AddCall(activityId, endTime);
  }
  AddCall(activityId: number, endTime: number): void {
    if (activityId && endTime) this.Calls.set(activityId, endTime);
  }
  GetCallTime(activityId: number): number {
    return this.Calls.get(activityId) ?? 0;
  }
}
