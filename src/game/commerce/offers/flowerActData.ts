import { jsonMap } from '../../../core/framework/text/json';
import { serverTime } from '../../../core/framework/time/serverTime';
import type { S_DAILY_WATER, S_FLOWER_ABOUT } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';

/** The free water of each day, and the rewards for the sum of all purchases. */
export class FlowerActData {
  /** When the player took water today. */
  waterTime: number[] = [];
  /** The rewards that were taken have a value. */
  rewardState: Record<string, unknown> = {};

  parseWaterInfo({ timeSlot }: S_DAILY_WATER): void {
    this.waterTime = [...timeSlot].sort((a, b) => a - b);
  }

  addWater(): void {
    this.waterTime.push(serverTime());
  }

  parseInfo({ paymentCumulative, targetRecharge }: S_FLOWER_ABOUT): void {
    Mgr.data.User.money = Math.max(paymentCumulative?.money ?? 0, targetRecharge?.money ?? 0);
    this.rewardState = jsonMap(paymentCumulative?.info);
  }
}
