import { jsonMap } from '../../../core/framework/text/json';
import type { S_FLOWER_ABOUT } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';

/** The rewards for the sum of all purchases. */
export class FlowerActData {
  /** Those that were taken have a value. */
  rewardState: Record<string, unknown> = {};

  parseInfo({ paymentCumulative, targetRecharge }: S_FLOWER_ABOUT): void {
    Mgr.data.User.money = Math.max(paymentCumulative?.money ?? 0, targetRecharge?.money ?? 0);
    this.rewardState = jsonMap(paymentCumulative?.info);
  }
}
