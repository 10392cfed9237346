import { ItemInfo } from '../../../core/config/itemInfo';
import type { flowerGod, S_FLOWER_GOD, S_FLOWER_GOD_FEEDING } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';

/** How far the flower god's feast is, for all and for the player. */
export class FlowerGodData {
  /** Blessings that the player has had: feedings that counted more. */
  CTimes = 0;
  /** The points of all players together. */
  AllPoint = 0;
  /** The wish of the garden's spirit: until when it rests (server ms), how many were granted, and which one it is. */
  Time = 0;
  Times = 0;
  Id = 0;

  private activityId = 0;
  private freeGift: number[] = [];
  private payGift: number[] = [];

  /** The player's own points. */
  get Point(): number {
    return Mgr.data.Activity.Point_All(this.activityId);
  }

  parseInfo(reply: S_FLOWER_GOD): void {
    const { activityId, criticalStrikeNum, totalPoints, score, reward, items } = reply;
    this.activityId = activityId;
    this.CTimes = criticalStrikeNum;
    this.AllPoint = totalPoints;
    this.freeGift = [...reply.fullFreeReward];
    this.payGift = [...reply.fullChargeReward];
    Mgr.data.SetItems(ItemInfo.createItemsI(items));
    Mgr.data.Activity.parsePoints(activityId, { total: score, num: score, reward: reward.join() });
  }

  /** The player's points come as things do. */
  parseFeed({ criticalStrikeNum, totalPoints }: S_FLOWER_GOD_FEEDING): void {
    this.CTimes = criticalStrikeNum;
    this.AllPoint = totalPoints;
  }

  parseTask({ cdTime, commitNum, taskId }: flowerGod.TASK): void {
    Object.assign(this, { Time: cdTime, Times: commitNum, Id: taskId });
  }

  IsFreeGet(indexId: number): boolean {
    return this.freeGift.includes(indexId);
  }
  AddFreeGet(indexId: number): void {
    if (!this.IsFreeGet(indexId)) this.freeGift.push(indexId);
  }
  IsPay(indexId: number): boolean {
    return this.payGift.includes(indexId);
  }
  AddPay(indexId: number): void {
    if (!this.IsPay(indexId)) this.payGift.push(indexId);
  }
}
