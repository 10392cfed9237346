import { Config } from '../../../core/config/constants';
import { serverTime } from '../../../core/framework/time/serverTime';
import type { S_DAILY_WATER } from '../../../core/net/messages';

/** The well gives water a few times a day, with a pause between. */
export class DailyWaterData {
  /** When the player took some today. */
  private times: number[] = [];

  parseInfo({ timeSlot }: S_DAILY_WATER): void {
    this.times = [...timeSlot].sort((a, b) => a - b);
  }

  addWater(): void {
    this.times.push(serverTime());
  }

  startDay(): void {
    this.times = [];
  }

  /** How many times are left today. */
  get left(): number {
    return Math.max(0, Config.DailyWaterCfg.num - this.times.length);
  }

  /** When the pause ends (server ms). */
  get refilled(): number {
    return (this.times.at(-1) ?? 0) + Config.DailyWaterCfg.cdTime * 1000;
  }

  isReady(now: number): boolean {
    return this.left > 0 && now >= this.refilled;
  }
}
