import { ItemInfo } from '../../../core/config/itemInfo';
import type { lottery, S_LOTTERY_INFO, S_LOTTERY_LOG, S_LOTTERY_RECALL_LIST } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { cachePlayer } from '../../../core/session/records/playerRecord';

/** How the player stands with the pools from which cards are drawn, each by its activity. */
export class CardDraws {
  /** Cards were drawn, and their effect plays: the player hasn't seen them yet. */
  isDrawing = false;
  /** All draws that were ever made. */
  private readonly maxLuck = new Map<number, number>();
  /** The draws since the last of the rarest cards. */
  private readonly currentLuck = new Map<number, number>();
  private readonly times = new Map<number, lottery.LOG[]>();
  /** Until when pools of the past are there again (server ms). */
  private readonly calls = new Map<number, number>();

  parseCardInfo({ activityId, total, num, items }: S_LOTTERY_INFO): void {
    this.setMaxLuck(activityId, total);
    this.setCurrentLuck(activityId, num);
    Mgr.data.setItems(ItemInfo.createItemsI(items));
  }
  getMaxLuck(activityId: number): number {
    return this.maxLuck.get(activityId) ?? 0;
  }
  setMaxLuck(activityId: number, draws: number): void {
    this.maxLuck.set(activityId, draws);
  }
  getCurrentLuck(activityId: number): number {
    return this.currentLuck.get(activityId) ?? 0;
  }
  setCurrentLuck(activityId: number, draws: number): void {
    this.currentLuck.set(activityId, draws);
  }

  /** What players had luck with. */
  parseCardLog({ activityId, userList, list }: S_LOTTERY_LOG): void {
    for (const user of userList) cachePlayer(user);
    this.times.set(activityId, list);
  }
  getTimes(activityId: number): readonly lottery.LOG[] {
    return this.times.get(activityId) ?? [];
  }

  parseCall({ list }: S_LOTTERY_RECALL_LIST): void {
    this.calls.clear();
    for (const { activityId, endTime } of list) this.addCall(activityId, endTime);
  }
  addCall(activityId: number, endTime: number): void {
    if (activityId && endTime) this.calls.set(activityId, endTime);
  }
  getCallTime(activityId: number): number {
    return this.calls.get(activityId) ?? 0;
  }
}
