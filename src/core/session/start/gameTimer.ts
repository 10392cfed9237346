import { Config } from '../../config/constants';
import { ActAndFunType, LimitGiftType } from '../../config/ids';
import { SingletonUtil } from '../../framework/pools/singleton';
import { Words } from '../../framework/text/words';
import { serverTime } from '../../framework/time/serverTime';
import { TimeMgr } from '../../framework/time/timeMgr';
import { TimeUtil } from '../../framework/time/timeUtil';
import { Msg } from '../../platform/prompt/msg';
import { Edispatch } from '../../ui/notify/edispatch';
import { MainCmd } from '../../ui/notify/names';
import { ModuleId } from '../../ui/screen/moduleId';
import { ViewMgr } from '../../ui/screen/viewMgr';
import { controllers } from '../controller/controllers';
import { features } from '../features';
import { Mgr } from '../locator/mgr';
import { Busy } from '../requests/busy';

const NEVER = TimeUtil.maxTime;
const RABBIT_PAUSE = { first: 30_000, again: 60_000, caught: 600_000 };
const MARKET_PAUSE = 60_000;

/** Looks once a second at all the times by which something ends or begins, one after the other. */
export class GameTimer {
  /** The start and end times of activities that are still ahead (ms). */
  private times: number[] = [];
  private hadWaterGift = false;
  private technologyTime = NEVER;
  /** Unknown until the market has told. */
  private trainTime = -1;
  private trainSendTime = 0;
  private nextRabbitTime = NEVER;
  private guildHireTime = NEVER;
  private zeroTime = NEVER;
  private fiveTime = NEVER;
  /** Challenges of yesterday still count as used. */
  private areSlotsStale = false;

  static get me(): GameTimer {
    return SingletonUtil.getSingleton(GameTimer);
  }

  start(): void {
    this.refreshTimer();
    TimeMgr.me.addSecond(this.onTimerRun, this);
    if (Mgr.data.User.level >= Config.RabbitTipLevel) this.refreshRabbitTime(true);
  }

  refreshRabbitTime(isFirst = false, isAgain = false): void {
    const pause = isFirst ? RABBIT_PAUSE.first : isAgain ? RABBIT_PAUSE.again : RABBIT_PAUSE.caught;
    this.nextRabbitTime = serverTime() + pause;
  }

  refreshTechTimer(): void {
    this.technologyTime = Mgr.data.Main.Technology.nextUpdateTime;
  }

  refreshTrainTimer(): void {
    this.trainTime = Mgr.data.Main.Order.orderShop?.nextTime ?? -1;
  }

  refreshGuildHireTimer(): void {
    this.guildHireTime = Mgr.data.Guild.myHireTime;
  }

  refreshTimer(): void {
    this.zeroTime = TimeUtil.dayZeroTime(0);
    this.fiveTime = nextFive();
    this.refreshTechTimer();
  }

  /** Takes seconds. */
  addTimer(seconds: number): void {
    const time = seconds * 1000;
    if (this.times.includes(time)) return;
    this.times.push(time);
    this.times.sort((a, b) => a - b);
  }

  clearTimer(): void {
    this.times = [];
  }

  /** Also called when a challenge ends early. */
  onTimerRun(): void {
    const now = serverTime();
    for (const check of this.checks) check.call(this, now);
    for (const feature of features) feature.onSecond?.(now);
  }

  private readonly checks = [
    this.checkHints,
    this.checkWaterGift,
    this.checkTechnology,
    this.checkMarket,
    this.checkRabbits,
    this.checkWater,
    this.checkHelpers,
    this.checkActivities,
    this.checkMidnight,
    this.checkChallenge,
    this.checkChallengeSlots,
    this.checkFive,
    this.checkVip,
  ];

  private checkHints(now: number): void {
    const { way } = Mgr;
    if (now >= way.cultivateEnd) {
      way.canCultivate = false;
      way.cultivateEnd = NEVER;
      way.updateActivity();
    }
    if (now >= way.mainTaskTime) way.checkMainTask();
    if (now >= way.harvestTime) way.checkHarvest();
    if (now >= way.plantTime) way.checkPlant();
    if (now >= way.orderTime) way.checkOrder();
  }

  private checkWaterGift(now: number): void {
    const { Recharge } = Mgr.data.Main;
    const has = Recharge.isLimitGift(LimitGiftType.Water, now);
    if (has === this.hadWaterGift) return;
    this.hadWaterGift = has;
    if (has) return;
    Recharge.removeLimitGift(LimitGiftType.Water);
    Mgr.module.closeModule(ModuleId.WaterGiftModule);
    Mgr.way.updateActivity();
  }

  private checkTechnology(now: number): void {
    if (now >= this.technologyTime) controllers.main.technologyGetInfo();
  }

  private checkMarket(now: number): void {
    if (this.trainTime === -1 || now < this.trainTime || Mgr.data.Main.Order.orderShop?.status !== 1) return;
    if (now - this.trainSendTime < MARKET_PAUSE) return;
    this.trainSendTime = now;
    controllers.main.getOrderShopInfo();
  }

  private checkRabbits(now: number): void {
    if (now < this.nextRabbitTime) return;
    this.refreshRabbitTime(false, true);
    Mgr.sceneView.sceneRabbit.showTip();
  }

  /** One step a tick, also after a pause. */
  private checkWater(now: number): void {
    Mgr.data.User.refillWater(now);
  }

  private checkHelpers(now: number): void {
    if (now < this.guildHireTime) return;
    this.guildHireTime = NEVER;
    controllers.guild?.matchHireList?.();
  }

  private checkActivities(now: number): void {
    if (this.times.length > 0 && now >= this.times[0]) Mgr.way.updateActivity();
  }

  private checkMidnight(now: number): void {
    if (now <= this.zeroTime) return;
    const { Main, User } = Mgr.data;
    const { Order } = Main;
    Mgr.buff.activeTreeBuffId = 0;
    Edispatch.me.dispatch(MainCmd.TREE_BUFF_UPDATE);
    this.zeroTime = TimeUtil.dayZeroTime(0);
    for (const feature of features) feature.onMidnight?.();
    ViewMgr.me.askAgain();
    Mgr.way.updateActivity();
    Order.orderCount = 0;
    if (Order.endTime > now) {
      Order.endTime = now;
      Order.isSecond = true;
      Msg.promptText(Words.challengeOrdersSettled);
    }
    this.areSlotsStale = true;
    User.rabbitCount = 0;
    Mgr.sceneView.startRender();
    // Not `refreshTimer`: after a night's pause 05:00 may have passed as well.
    this.refreshTechTimer();
    Order.resetOrderShop();
  }

  private checkChallenge(now: number): void {
    const { Order } = Mgr.data.Main;
    if (Order.isReward || Order.endTime === 0 || Order.endTime > now) return;
    if (!Mgr.way.checkOpen(ActAndFunType.Flower_Challenge)) return;
    Order.isFinish = true;
    Edispatch.me.dispatch(MainCmd.SUPER_ORDER_UPDATE);
    if (Order.count > 0) {
      const isAsked = Busy.isWorking('C_CHALLENGE_ORDER_REWARD') || Mgr.module.isOpen(ModuleId.SuperOrderRewardModule);
      if (!isAsked) Mgr.module.openModule(ModuleId.SuperOrderRewardModule);
      return;
    }
    Order.isReward = true;
    if (Order.isSecond) {
      Edispatch.me.dispatch(MainCmd.SUPER_ORDER_CLOSE);
      Mgr.actor.removeSuperActor();
    } else Mgr.module.openModule(ModuleId.SuperOrderTipModule);
  }

  /** A new day gives all challenges anew. One that still waits for its reward belongs to the old day. */
  private checkChallengeSlots(): void {
    const { Order } = Mgr.data.Main;
    if (!this.areSlotsStale || Order.endTime !== 0) return;
    this.areSlotsStale = false;
    Order.completeChallengeOrders = [];
  }

  private checkFive(now: number): void {
    if (now < this.fiveTime) return;
    this.refreshTimer();
    for (const feature of features) feature.onFive?.();
  }

  private checkVip(now: number): void {
    const { User } = Mgr.data;
    if (now < User.vipTime || !User.isVip) return;
    User.updateVIP();
    Edispatch.me.dispatch(MainCmd.VIP_UPDATE);
  }
}

/** The next five o'clock on the device's calendar. */
function nextFive(): number {
  const date = new Date(serverTime());
  if (date.getHours() >= 5) date.setDate(date.getDate() + 1);
  return date.setHours(5, 0, 0, 0);
}
