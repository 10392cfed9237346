import { ItemInfo } from '../../../core/config/itemInfo';
import type { flowerGod, S_FLOWER_GOD, S_FLOWER_GOD_FEEDING } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';

/** How far the flower god's feast is, for all and for the player. */
export class FlowerGodData {
  /** Blessings that the player has had: feedings that counted more. */
  strikes = 0;
  /** The points of all players together. */
  allPoint = 0;
  /** The wish of the garden's spirit: until when it rests (server ms), how many were granted, and which one it is. */
  time = 0;
  times = 0;
  id = 0;

  private activityId = 0;
  private freeGift: number[] = [];
  private payGift: number[] = [];

  /** The player's own points. */
  get point(): number {
    return Mgr.data.Activity.pointAll(this.activityId);
  }

  parseInfo(reply: S_FLOWER_GOD): void {
    const { activityId, criticalStrikeNum, totalPoints, score, reward, items } = reply;
    this.activityId = activityId;
    this.strikes = criticalStrikeNum;
    this.allPoint = totalPoints;
    this.freeGift = [...reply.fullFreeReward];
    this.payGift = [...reply.fullChargeReward];
    Mgr.data.setItems(ItemInfo.createItemsI(items));
    Mgr.data.Activity.parsePoints(activityId, { total: score, num: score, reward: reward.join() });
  }

  /** The player's points come as things do. */
  parseFeed({ criticalStrikeNum, totalPoints }: S_FLOWER_GOD_FEEDING): void {
    this.strikes = criticalStrikeNum;
    this.allPoint = totalPoints;
  }

  parseTask({ cdTime, commitNum, taskId }: flowerGod.TASK): void {
    Object.assign(this, { time: cdTime, times: commitNum, id: taskId });
  }

  isFreeGet(indexId: number): boolean {
    return this.freeGift.includes(indexId);
  }
  addFreeGet(indexId: number): void {
    if (!this.isFreeGet(indexId)) this.freeGift.push(indexId);
  }
  isPay(indexId: number): boolean {
    return this.payGift.includes(indexId);
  }
  addPay(indexId: number): void {
    if (!this.isPay(indexId)) this.payGift.push(indexId);
  }
}
