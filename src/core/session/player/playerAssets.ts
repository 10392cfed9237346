import { Config } from '../../config/constants';
import { FixedItemId, ProfileType } from '../../config/ids';
import { SdkReporterIns } from '../../framework/records/sdkReporterIns';
import { serverTime } from '../../framework/time/serverTime';
import { TimeUtil } from '../../framework/time/timeUtil';
import { TA_ReportEvent } from '../../platform/reports';
import { MainCmd } from '../../ui/notify/names';
import { ModuleId } from '../../ui/screen/moduleId';
import { Mgr } from '../locator/mgr';
import { ProfileRecords } from './profileRecords';
import { waterSince } from './rules';

/** The reminder for water is offered when there is no more than this. */
const LITTLE_WATER = 10;
const WATER_REMINDER = 1;

const report = (event: string, change: number, after: number, isGain: boolean): void =>
  SdkReporterIns.me.reportAnalytics_Event(event, {
    change_num: change,
    change_after: after,
    change_type: isGain ? 'get' : 'cost',
  });

/** The player's currencies, water, and the time of his VIP rights and video cards. */
export abstract class PlayerAssets extends ProfileRecords {
  diamond = 0;
  gold = 0;
  exp = 0;
  /** What comes back stops at the limit; what is granted does not. */
  water = 0;
  /** When the next water comes back; `maxTime` while there is enough. */
  waterTime: number = TimeUtil.maxTime;
  /** When the VIP rights end; 0 without any. */
  vipTime = 0;
  /** As `updateVIP` found it last. */
  isVip = false;

  protected abstract updateLevel(): void;

  /** Takes the total that the server tells. Experience never falls. */
  updateCurrency(id: number, total: number): void {
    if (id === FixedItemId.Diamond) {
      report(TA_ReportEvent.diamond_flow, Math.abs(total - this.diamond), total, total > this.diamond);
      this.diamond = total;
    } else if (id === FixedItemId.Gold) {
      report(TA_ReportEvent.coin_flow, Math.abs(total - this.gold), total, total > this.gold);
      this.gold = total;
    } else if (id === FixedItemId.Exp) {
      if (total < this.exp) return;
      this.exp = total;
      this.updateLevel();
    } else if (id === FixedItemId.Water) {
      this.water = total;
      this.skipWaterSteps();
      this.checkWaterTime();
    }
    this.dispatch(MainCmd.UPDATE_ASSETS);
  }

  // Water

  get waterMax(): number {
    return this.isVip ? Config.vipWaterLimit : Config.waterLimit;
  }

  /** Adds what has come back since the server told the amount. */
  catchUpWater(amount: number, time: number): void {
    const supply = { limit: this.waterMax, interval: Config.waterRecoveryTime };
    const { water, next } = waterSince(amount, time, serverTime(), supply);
    this.water = water;
    this.waterTime = next;
  }

  /** The server's total holds what has come back until now. */
  private skipWaterSteps(): void {
    const late = serverTime() - this.waterTime;
    const { waterRecoveryTime: step } = Config;
    if (late >= 0) this.waterTime += (Math.floor(late / step) + 1) * step;
  }

  addWater(count: number): void {
    this.water += count;
    report(TA_ReportEvent.water_flow, count, this.water, true);
    this.checkWaterTime();
  }

  removeWater(count: number): void {
    this.water -= count;
    report(TA_ReportEvent.water_flow, count, this.water, false);
    this.checkWaterTime();
    if (this.water <= LITTLE_WATER) Mgr.subscription.checkSubscript(WATER_REMINDER);
  }

  /** Starts or stops the coming back; a step that is on its way keeps its time. */
  checkWaterTime(): void {
    if (this.water >= this.waterMax) this.waterTime = TimeUtil.maxTime;
    else if (this.waterTime === TimeUtil.maxTime) this.waterTime = serverTime() + Config.waterRecoveryTime;
    this.dispatch(MainCmd.UPDATE_WATER);
  }

  // Rights for a time

  addVIP(days: number): void {
    const now = serverTime();
    const isRunning = this.vipTime > now;
    this.vipTime = (isRunning ? this.vipTime : now) + days * TimeUtil.DAY_MICRO_SECONDS;
    if (!isRunning && !this.isVipReward) Mgr.module.openModule(ModuleId.VipPrivilegeModule);
    this.updateVIP();
  }

  updateVIP(): void {
    this.isVip = this.vipTime > serverTime();
    this.checkWaterTime();
  }

  addFreeVideo(days: number): void {
    this.prolong(ProfileType.USER_INFO_TYPE_VIDEO_FREE, days * TimeUtil.DAY_MICRO_SECONDS);
    this.prolong(ProfileType.USER_INFO_TYPE_VIDEO_BUFF, days * TimeUtil.DAY_MICRO_SECONDS);
    this.dispatch(MainCmd.VIDEO_UPDATE);
  }
}
