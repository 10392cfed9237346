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
  Diamond = 0;
  Gold = 0;
  Exp = 0;
  /** What comes back stops at the limit; what is granted does not. */
  Water = 0;
  /** When the next water comes back; `Max_Time` while there is enough. */
  WaterTime: number = TimeUtil.Max_Time;
  /** When the VIP rights end; 0 without any. */
  vipTime = 0;
  /** As `updateVIP` found it last. */
  isVip = false;

  protected abstract updateLevel(): void;

  /** Takes the total that the server tells. Experience never falls. */
  UpdateCurrency(id: number, total: number): void {
    if (id === FixedItemId.Diamond) {
      report(TA_ReportEvent.diamond_flow, Math.abs(total - this.Diamond), total, total > this.Diamond);
      this.Diamond = total;
    } else if (id === FixedItemId.Gold) {
      report(TA_ReportEvent.coin_flow, Math.abs(total - this.Gold), total, total > this.Gold);
      this.Gold = total;
    } else if (id === FixedItemId.Exp) {
      if (total < this.Exp) return;
      this.Exp = total;
      this.updateLevel();
    } else if (id === FixedItemId.Water) {
      this.Water = total;
      this.skipWaterSteps();
      this.checkWaterTime();
    }
    this.dispatch(MainCmd.UPDATE_ASSETS);
  }

  // Water

  get WaterMax(): number {
    return this.isVip ? Config.vipWaterLimit : Config.waterLimit;
  }

  /** Adds what has come back since the server told the amount. */
  catchUpWater(amount: number, time: number): void {
    const supply = { limit: this.WaterMax, interval: Config.waterRecoveryTime };
    const { water, next } = waterSince(amount, time, serverTime(), supply);
    this.Water = water;
    this.WaterTime = next;
  }

  /** The server's total holds what has come back until now. */
  private skipWaterSteps(): void {
    const late = serverTime() - this.WaterTime;
    const { waterRecoveryTime: step } = Config;
    if (late >= 0) this.WaterTime += (Math.floor(late / step) + 1) * step;
  }

  AddWater(count: number): void {
    this.Water += count;
    report(TA_ReportEvent.water_flow, count, this.Water, true);
    this.checkWaterTime();
  }

  RemoveWater(count: number): void {
    this.Water -= count;
    report(TA_ReportEvent.water_flow, count, this.Water, false);
    this.checkWaterTime();
    if (this.Water <= LITTLE_WATER) Mgr.subscription.checkSubscript(WATER_REMINDER);
  }

  /** Starts or stops the coming back; a step that is on its way keeps its time. */
  checkWaterTime(): void {
    if (this.Water >= this.WaterMax) this.WaterTime = TimeUtil.Max_Time;
    else if (this.WaterTime === TimeUtil.Max_Time) this.WaterTime = serverTime() + Config.waterRecoveryTime;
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
