import { FixedItemId, ProfileType } from '../../config/ids';
import { SdkReporterIns } from '../../framework/records/sdkReporterIns';
import { serverTime } from '../../framework/time/serverTime';
import { TimeUtil } from '../../framework/time/timeUtil';
import { TA_ReportEvent } from '../../platform/reports';
import { MainCmd } from '../../ui/notify/names';
import { ModuleId } from '../../ui/screen/moduleId';
import { tellAmount } from '../items/amounts';
import { Mgr } from '../locator/mgr';
import { setting, settingText } from '../records/setting';
import { ProfileRecords } from './profileRecords';
import { refilledWater, type SupplyRules } from './rules';

/** Our clock and the server's may be so far apart (ms). */
const MOMENT = 2000;
/** The reminder for water is offered when there is no more than this. */
const LITTLE_WATER = 10;
const WATER_REMINDER = 1;

const report = (event: string, change: number, after: number, isGain: boolean): void =>
  SdkReporterIns.me.reportAnalytics_Event(event, {
    change_num: change,
    change_after: after,
    change_type: isGain ? 'get' : 'cost',
  });

function waterRules(isVip: boolean): SupplyRules {
  const [minutes, step] = settingText('Water').split(',').map(Number);
  return { limit: setting(isVip ? 'VipWaterLimit' : 'WaterLimit'), interval: minutes * 60_000, step };
}

/** The player's currencies, water, and the time of his VIP rights and video cards. */
export abstract class PlayerAssets extends ProfileRecords {
  diamond = 0;
  gold = 0;
  exp = 0;
  /** What comes back stops at the limit; what is granted does not. */
  water = 0;
  /** When the next water comes back; `maxTime` while there is enough. */
  waterTime: number = TimeUtil.maxTime;
  /** When the last did. */
  private refillTime = 0;
  /** When the VIP rights end; 0 without any. */
  vipTime = 0;
  /** As `updateVIP` found it last. */
  isVip = false;

  protected abstract updateLevel(): void;

  /** Takes the total that the server tells. Experience never falls. */
  updateCurrency(id: number, total: number): void {
    if (id === FixedItemId.Diamond) {
      report(TA_ReportEvent.diamond_flow, Math.abs(total - this.diamond), total, total > this.diamond);
      this.change(id, 'diamond', total);
    } else if (id === FixedItemId.Gold) {
      report(TA_ReportEvent.coin_flow, Math.abs(total - this.gold), total, total > this.gold);
      this.change(id, 'gold', total);
    } else if (id === FixedItemId.Exp) {
      if (total < this.exp) return;
      const hasGrown = total > this.exp;
      this.change(id, 'exp', total);
      // All totals are told again after a broken line, also while a new level is celebrated.
      if (hasGrown) this.updateLevel();
    } else if (id === FixedItemId.Water) {
      this.takeWater(total);
    }
    this.dispatch(MainCmd.UPDATE_ASSETS);
  }

  private change(id: number, name: 'diamond' | 'gold' | 'exp' | 'water', total: number): void {
    const before = this[name];
    this[name] = total;
    tellAmount(id, total - before);
  }

  // Water

  get waterMax(): number {
    return waterRules(this.isVip).limit;
  }

  /** Adds what has come back since there was so much. */
  catchUpWater(amount: number, time: number, now = serverTime()): void {
    const water = refilledWater({ amount, time }, this.vipTime, waterRules, now);
    this.water = water.amount;
    this.waterTime = water.amount < this.waterMax ? water.time + waterRules(this.isVip).interval : TimeUtil.maxTime;
  }

  /** Adds what is due. */
  refillWater(now: number): void {
    const { water: before, waterTime: due } = this;
    if (now < due) return;
    const { interval } = waterRules(this.isVip);
    this.catchUpWater(before, due - interval, now);
    this.refillTime = now - ((now - due) % interval);
    tellAmount(FixedItemId.Water, this.water - before);
  }

  /** The server's total holds what has come back by its own clock: the latest step may not be in it yet, or already. */
  private takeWater(total: number): void {
    const now = serverTime();
    this.refillWater(now);
    const { step, interval } = waterRules(this.isVip);
    const more = total - this.water;
    if (more < 0 && more >= -step && now - this.refillTime < MOMENT) this.waterTime = this.refillTime;
    else if (more > 0 && more <= step && this.waterTime - now < MOMENT) this.waterTime += interval;
    this.change(FixedItemId.Water, 'water', total);
    this.checkWaterTime();
  }

  addWater(count: number): void {
    this.change(FixedItemId.Water, 'water', this.water + count);
    report(TA_ReportEvent.water_flow, count, this.water, true);
    this.checkWaterTime();
  }

  removeWater(count: number): void {
    this.change(FixedItemId.Water, 'water', this.water - count);
    report(TA_ReportEvent.water_flow, count, this.water, false);
    this.checkWaterTime();
    if (this.water <= LITTLE_WATER) Mgr.subscription.checkSubscript(WATER_REMINDER);
  }

  /** Starts or stops the coming back; a step that is on its way keeps its time. */
  checkWaterTime(): void {
    if (this.water >= this.waterMax) this.waterTime = TimeUtil.maxTime;
    else if (this.waterTime === TimeUtil.maxTime) this.waterTime = serverTime() + waterRules(this.isVip).interval;
    this.dispatch(MainCmd.UPDATE_WATER);
  }

  // Rights for a time

  addVIP(days: number): void {
    const now = serverTime();
    const isRunning = this.vipTime > now;
    this.vipTime = (isRunning ? this.vipTime : now) + days * TimeUtil.DAY_MS;
    if (!isRunning && !this.isVipReward) Mgr.module.openNext(ModuleId.VipPrivilegeModule);
    this.updateVIP();
  }

  updateVIP(): void {
    this.isVip = this.vipTime > serverTime();
    this.checkWaterTime();
  }

  addFreeVideo(days: number): void {
    this.prolong(ProfileType.USER_INFO_TYPE_VIDEO_FREE, days * TimeUtil.DAY_MS);
    this.prolong(ProfileType.USER_INFO_TYPE_VIDEO_BUFF, days * TimeUtil.DAY_MS);
    this.dispatch(MainCmd.VIDEO_UPDATE);
  }
}
