import { jsonMap } from '../../../core/framework/text/json';
import { serverTime } from '../../../core/framework/time/serverTime';
import type { S_DAILY_WATER, S_FLOWER_ABOUT } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';

/** The free water of each day, and the rewards for the sum of all purchases. */
export class FlowerActData {
  /** When the player took water today. */
  WaterTime: number[] = [];
  /** The rewards that were taken have a value. */
  RewardState: Record<string, unknown> = {};

  parseWaterInfo({ timeSlot }: S_DAILY_WATER): void {
    this.WaterTime = [...timeSlot].sort((a, b) => a - b);
  }

  addWater(): void {
    this.WaterTime.push(serverTime());
  }

  parseInfo({ paymentCumulative, targetRecharge }: S_FLOWER_ABOUT): void {
    Mgr.data.User.Money = Math.max(paymentCumulative?.money ?? 0, targetRecharge?.money ?? 0);
    this.RewardState = jsonMap(paymentCumulative?.info);
  }
}
