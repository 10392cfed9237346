import { ActAndFunType, FlowerNews, TaskType } from '../../config/ids';
import { ItemInfo } from '../../config/itemInfo';
import { Hints, HOST_LEVEL } from '../../config/limits';
import { SdkReporterIns } from '../../framework/records/sdkReporterIns';
import { serverTime } from '../../framework/time/serverTime';
import { PlatformEnum } from '../../platform/editions/platformEnum';
import { PlatformConfig } from '../../platform/platformConfig';
import { reportEvent, TA_ReportEvent, TA_UserReport_Type } from '../../platform/reports';
import { MainCmd } from '../../ui/notify/names';
import { ModuleId } from '../../ui/screen/moduleId';
import { features } from '../features';
import { Mgr } from '../locator/mgr';
import { BagType } from '../models/bagData';
import { IDUtil } from '../records/idUtil';
import { openStep } from './popupStep';
import { levelFor } from './rules';
import type { UserData } from './userData';

const minLevel = (functionId: number) => Mgr.cfg.row('FunOpen', functionId)?.minLevel;
const isLoginRewardOpen = () => Mgr.way.checkOpen(ActAndFunType.Login_Reward);

/** Whether a flower or vase was already published. */
const isOut = (row: { readonly displayTime: number }): boolean => row.displayTime * 1000 <= serverTime();

/**
 * Grants what a new level brings, and shows it in one screen after the other. Each of them calls the next step when it closes:
 * they stand here in their order.
 */
export class LevelUp {
  /** The screens of a new level are showing. */
  isRunning = false;
  /** The levels since the login, for features whose code comes later. */
  readonly reached: number[] = [];

  /** A level has been reached, and nothing of it is open yet. */
  private isNew = false;
  private hadLoginReward = false;
  private hasLoginReward = false;

  constructor(private readonly user: UserData) {}

  /** Called when there is more experience. */
  update(): void {
    const { user } = this;
    this.isRunning = false;
    this.hadLoginReward = isLoginRewardOpen();
    const before = user.level;
    const level = levelFor(before, user.exp, (other) => Mgr.cfg.row('UserLevel', other)?.exp);
    if (level === before) return;
    user.level = level;
    // Task lists that come during the celebration have it already.
    Mgr.task.addTaskValue(TaskType.levelled, level - before);
    this.grant(before, level);
    reportEvent('user_level', { user_level: level });
    SdkReporterIns.me.reportAnalytics_User(TA_UserReport_Type.userSet, TA_ReportEvent.current_level, level);
    for (const gift of Mgr.cfg.getLevelGiftInLevel(level)) {
      Mgr.data.Main.Gift.addGiftEndTime(gift.goodId, gift.limitedTime * 1000 + serverTime());
    }
    Mgr.module.closeModuleAll([ModuleId.MainModule]);
    // Not before: some of those lead on when they close, as they do after a new level.
    this.isNew = true;
    this.isRunning = true;
    // The screens that follow this one must not open over what the player begins after it.
    Mgr.module.askForMore?.();
    openStep(ModuleId.LevelUpModule, undefined, () => this.onLevelClosed());
    if (Mgr.data.guide.checkLevelup(level)) Mgr.guide.start();
    this.reached.push(level);
    for (const feature of features) feature.onLevel?.(level);
  }

  /** The new level has been celebrated, or something else came between: what it opens is there. */
  onLevelClosed(isCutShort = false): void {
    const { level } = this.user;
    this.isNew = false;
    Mgr.way.updateActivity();
    Mgr.startModule.mainView?.showColumns();
    Mgr.sceneView.sceneRabbit.start();
    this.hasLoginReward = isLoginRewardOpen();
    if (!isCutShort && !this.showFlower(level)) this.showLoginReward();
    Mgr.sceneView.updateFarms();
    this.user.dispatch(MainCmd.UPDATE_LEVEL);
  }

  /** The last flower of the table that the level unlocks; false when there is none. */
  showFlower(level: number): boolean {
    const flower = Mgr.cfg.rows('Flower').findLast((row) => row.unlockLv === level && isOut(row));
    if (flower)
      openStep(ModuleId.FlowerAlertModule, [flower.flowerId, FlowerNews.LeadsOn], () => this.showLoginReward());
    return flower !== undefined;
  }

  /** The daily sign-in, when the level has just opened it. What closes above the celebration doesn't lead to it yet. */
  showLoginReward(): void {
    if (!this.isRunning || this.isNew) return;
    if (this.hadLoginReward || !this.hasLoginReward) {
      this.showGift();
      return;
    }
    this.hadLoginReward = true;
    openStep(ModuleId.LoginRewardModule, undefined, () => this.showLoginReward());
  }

  /** The pack that is offered at the new level. */
  showGift(): void {
    if (!this.isRunning) return;
    const gift = Mgr.cfg.getLevelGiftInLevel(this.user.level)[0];
    if (gift && Mgr.plat.isOpenPay() && !Mgr.guide.isRunning) {
      openStep(ModuleId.GiftLevelModule, gift.goodId, () => this.showWheel());
    } else {
      this.showWheel();
    }
  }

  showWheel(): void {
    if (!this.isRunning) return;
    if (Mgr.plat.isOpenPay() && this.user.level === minLevel(ActAndFunType.LUCK_TURN)) {
      openStep(ModuleId.LuckTurnModule, undefined, () => this.end());
    } else {
      this.end();
    }
  }

  end(): void {
    this.isRunning = false;
    if (this.isNew) this.onLevelClosed(true);
    Mgr.ani.showWaiting();
    const { level } = this.user;
    if (level === Hints.FirstLevel) Mgr.way.hints.start();
    const hasSidebar = PlatformConfig.platform === PlatformEnum.PF_TT;
    if (hasSidebar && level === HOST_LEVEL) openStep(ModuleId.TtSliderBarModule, undefined, () => {});
  }

  /** The rewards, flowers and vases of every level that was passed. */
  private grant(before: number, level: number): void {
    const { data, cfg } = Mgr;
    for (let passed = before + 1; passed <= level; passed++) {
      data.addItems(ItemInfo.createItemsC(cfg.row('UserLevel', passed)?.rewardItems));
    }
    const isNew = (row: { readonly unlockLv: number; readonly displayTime: number }) =>
      row.unlockLv > before && row.unlockLv <= level && isOut(row);
    for (const { flowerId } of cfg.rows('Flower').filter(isNew)) data.addItem(IDUtil.flowerToCard(flowerId), 1);
    for (const { vaseId } of cfg.rows('FlowerVase').filter(isNew)) data.Main.Bag.addBagData(BagType.Vase, vaseId);
  }
}
