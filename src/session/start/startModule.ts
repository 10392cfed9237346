/*
 * Waits until both the map and the main screen have reported, in whichever order, and then starts
 * the session's running parts. From there a chain walks through `steps`: a screen that is due
 * opens and hands back control when it closes, others are passed over, and the guide follows at
 * the end. Apart from that chain, the main screen's arrival sets off `firstRequests`, sent one by
 * one with a pause between them. The tables at the end hold the order of both sequences.
 */
import { ActAndFunType } from '../../config/ids';
import { LogUtil } from '../../framework/log/logUtil';
import { SinglonUtil } from '../../framework/pools/singleton';
import { SdkReporterIns } from '../../framework/records/sdkReporterIns';
import { StringUtil } from '../../framework/text/stringUtil';
import { TimeMgr } from '../../framework/time/timeMgr';
import { PlatformEnum } from '../../platform/editions/platformEnum';
import { GlobalConfig } from '../../platform/globalConfig';
import { PlatformConfig } from '../../platform/platformConfig';
import { TA_ReportEvent } from '../../platform/reports';
import { SDKMgr } from '../../platform/sdkMgr';
import { ControllerMgr } from '../../ui/mvc/controllerMgr';
import { FGuiResMgr, type FGuiTextureMgr } from '../../ui/packages/fguiTextureMgr';
import { ModuleId } from '../../ui/screen/moduleId';
import { services } from '../../ui/services';
import type { MainController } from '../controller/mainController';
import { Mgr } from '../locator/mgr';
import type { MainMediator, MainView } from '../locator/services';
import { openStep } from '../player/popupStep';
import { NotShowTodayType, TodayOpenType } from '../settings/names';
import { GameTimer } from './gameTimer';

const F = ActAndFunType;
/**
 * The pause between two of the first requests. With ten entries the last one goes out 9 * 500 =
 * 4500 after the first.
 */
const REQUEST_PAUSE = 500;
const GUIDE_PAUSE = 1000;
/** The first-recharge offer is asked for again when there is no answer by then; a few times at most. */
const REPLY_PAUSE = 5000;
/**
 * Only tries made with a connection count against this.
 */
const TRIES = 3;
/**
 * This offer is asked for with `GetFlowerActInfo`, the others with `GetSurpriseGiftInfo`.
 */
const FIRST_OFFER = 10008;
const SIDEBAR_LEVEL = 5;

/**
 * Asked anew at each call, so a step is judged when its turn comes and not when the table is
 * built.
 */
const isOpen = (id: number) => Mgr.way.CheckOpen(id);
const main = () => ControllerMgr.me.getController<MainController>('MainController');
const offers = () => ControllerMgr.me.getController<any>('CommonActivityController');

/** Joins the map and the main screen, and opens the first screens one after the other. */
export class StartModule {
  mainView: MainView | undefined;
  mainMediator: MainMediator | undefined;
  /**
   * When true, `start` leaves out the chain of first screens.
   */
  showFirst = false;
  isRabbitStart = false;

  private isChainOver = false;
  private isStarted = false;
  private isMapComplete = false;
  private isMainComplete = false;
  /**
   * Index of the next entry in `steps`. It moves on before a screen opens, so the closing callback
   * finds the following entry.
   */
  private step = 0;
  /**
   * Set once an activity's introduction has been opened; the first-recharge offer is then left
   * out.
   */
  private hasShownActivity = false;
  private sendIndex = 0;
  private sendTimer = 0;

  static get me(): StartModule {
    return SinglonUtil.getSinglon(StartModule);
  }

  get isOpenComplete(): boolean {
    return this.isChainOver;
  }

  /**
   * True as soon as both sides have reported, long before the chain of screens need be over.
   */
  get initComplete(): boolean {
    return this.isStarted;
  }

  /** Pictures of the main screen belong to it wherever they are shown. */
  get textureMgr(): FGuiTextureMgr {
    return FGuiResMgr.me.getFguiAdp(ModuleId.MainModule);
  }

  /**
   * Puts the chain back to its first step; must run before `start` can.
   */
  startup(): void {
    this.step = 0;
    this.hasShownActivity = false;
  }

  /** The units of the map are placed; comes after each batch of them. */
  onMapComplete(): void {
    // Stands before the guard because later batches need sorting too; the rest is for the first
    // batch only.
    TimeMgr.me.doNext(() => Mgr.scene.sortFloor(), this);
    if (this.isMapComplete) return;
    this.isMapComplete = true;
    Mgr.sceneView.startRender();
    this.start();
    this.checkStartRabbit();
    const { shareQuety } = SDKMgr.me.sdk;
    LogUtil.me.trace('入口分享参数：', shareQuety);
    if (shareQuety) main()?.GetShare(shareQuety);
  }

  /**
   * May be called again: `start` is tried only the first time, but the requests begin again from
   * the first entry.
   */
  onMainComplete(): void {
    if (!this.isMainComplete) {
      this.isMainComplete = true;
      this.start();
    }
    this.sendIndex = 0;
    this.onSendCmd();
  }

  /**
   * Works once, and only after the map is complete. The main task must lie beyond `startTaskId`:
   * if that is 5, task 5 is not enough and task 6 is. No main task counts as 0.
   */
  checkStartRabbit(): void {
    if (this.isRabbitStart || !this.isMapComplete) return;
    if ((Mgr.task.mainTask?.Id ?? 0) <= Mgr.sceneView.startTaskId) return;
    this.isRabbitStart = true;
    Mgr.sceneView.startRender();
  }

  private start(): void {
    // Each side calls once. The first call stops here and the second gets through, so the rest
    // runs a single time.
    if (!this.isMapComplete || !this.isMainComplete) return;
    this.isStarted = true;
    Mgr.data.guide.checkLoginStart();
    Mgr.actor.start();
    Mgr.scene.start();
    if (!this.showFirst) this.checkNext();
    GameTimer.me.start();
    SdkReporterIns.me.reportAnalytics_Event(TA_ReportEvent.login, { login: GlobalConfig.userId });
    const words = Mgr.cfg.ErrorWords.getValue('cn')?.word;
    if (words) StringUtil.initBadWords(words);
  }

  // The first screens. Each calls `checkNext` when it closes.

  checkNext(): void {
    // Past the last entry this is undefined, which ends the chain and leads to the guide. A step
    // that isn't due calls `next` at once, so several can be passed in one go.
    const step = steps[this.step++];
    const next = () => this.checkNext();
    if (!step) {
      this.isChainOver = true;
      this.startGuide();
    } else if ('request' in step) this.askFirstRecharge();
    else if (step.isDue()) {
      if (step.isActivity) this.hasShownActivity = true;
      openStep(step.module, undefined, next);
    } else next();
  }

  /** The reply opens the offer or goes on. It may get lost with the connection, and the server may refuse. */
  private askFirstRecharge(tries = TRIES): void {
    const { CommonActivity } = Mgr.data;
    const isDue = isOpen(F.First_Recharge) && !Mgr.local.IsTodayOpen(TodayOpenType.FIRST_RECHARGE);
    // The first offer not yet completed: with `Ids` 10008 and 10009 and 10008 completed, it is
    // 10009.
    const id = CommonActivity.Ids.find((one) => !CommonActivity.CompleteId.includes(one));
    if (this.hasShownActivity || !isDue || !id || !offers() || tries === 0) {
      // Cleared before going on, so that a timer still waiting finds nothing to repeat.
      CommonActivity.IsInit = false;
      this.checkNext();
      return;
    }
    if (id === FIRST_OFFER) offers().GetFlowerActInfo(1);
    else offers().GetSurpriseGiftInfo(id);
    // Acts only while `IsInit` is still set. When connected, requests go out with 3, 2 and 1 tries
    // left, and the call with 0 goes on to the next step. Without a connection the number stays
    // the same, so a long break doesn't use up the offer.
    const again = () =>
      CommonActivity.IsInit && this.askFirstRecharge(tries - (services.connection.isConnected ? 1 : 0));
    TimeMgr.me.setTimeOut(again, this, REPLY_PAUSE);
  }

  private startGuide(): void {
    if (Mgr.task.isComplete) return;
    TimeMgr.me.setTimeOut(() => Mgr.data.guide.checkLoginStart() && Mgr.guide.start(), this, GUIDE_PAUSE);
  }

  /** What the main screen needs soon, a little apart. */
  private onSendCmd(): void {
    // A restart by `onMainComplete` may find a timer still waiting; without this two sequences
    // would run side by side.
    TimeMgr.me.clearTimeOut(this.sendTimer);
    const ask = firstRequests[this.sendIndex++];
    if (!ask) return;
    ask();
    this.sendTimer = TimeMgr.me.setTimeOut(this.onSendCmd, this, REQUEST_PAUSE);
  }
}

/**
 * `checkNext` tells the two forms apart by the presence of `request`, so a screen's step must not
 * have that key.
 */
type Step = { module: number; isActivity?: boolean; isDue(): boolean } | { request: true };

const intro = (id: number, module: number, flag: string): Step => ({
  module,
  isActivity: true,
  isDue: () => isOpen(id) && !Mgr.local.IsNotShowToday(flag),
});

/**
 * The order here is the order on the screen. The `request` entry must stay behind the
 * introductions, since it looks at whether one of them was shown.
 */
const steps: readonly Step[] = [
  {
    module: ModuleId.NoticeModule,
    isDue: () => isOpen(F.Notice) && !Mgr.local.IsTodayOpen(TodayOpenType.NOTICE) && PlatformConfig.isShowNotice,
  },
  { module: ModuleId.LoginRewardModule, isDue: () => isOpen(F.Login_Reward) && !Mgr.data.Main.LoginReward.IsLogin },
  {
    module: ModuleId.VipPrivilegeModule,
    isDue: () => Mgr.data.User.isVip && !Mgr.data.User.isVipReward && Mgr.plat.isOpenPay(),
  },
  intro(F.Chris, ModuleId.ChrisShowModule, NotShowTodayType.CHRIS_SHOW),
  intro(F.ETERNAL_FLOWER, ModuleId.EternalFlowerTipModule, NotShowTodayType.AC_EFLOWER),
  intro(F.FLOWER_GOD, ModuleId.FlowerGodTipModule, NotShowTodayType.FLOWER_GOD),
  { request: true },
  {
    module: ModuleId.TtSliderBarModule,
    isDue() {
      const { Level, isTTAddtodeskGetted, isTTSliderBarGetted } = Mgr.data.User;
      // On iOS the first reward alone is enough; elsewhere both must have been taken before the
      // screen stops appearing.
      const isAllTaken = isTTAddtodeskGetted && (isTTSliderBarGetted || Mgr.plat.platform.isIos);
      const isNew = !Mgr.local.IsTodayOpen(TodayOpenType.TT_SLIDER);
      return PlatformConfig.platform === PlatformEnum.PF_TT && Level >= SIDEBAR_LEVEL && isNew && !isAllTaken;
    },
  },
];

/** Asks about the activity of a function, while there is one. */
const ofActivity = (id: number, ask: (activityId: number) => void) => () => {
  // Takes the first activity of the function. Without one nothing is sent, though the entry still
  // uses up its pause.
  const activityId = Mgr.way.GetActivityData(id)[0]?.activityId;
  if (isOpen(id) && activityId) ask(activityId);
};
const taskInfo = (id: number) => ofActivity(id, (activityId) => main()?.GetTaskInfo(activityId));

const firstRequests: readonly (() => unknown)[] = [
  () => main()?.getMainTaskInfo(true),
  taskInfo(F.Seven_Day_Task),
  ofActivity(F.Amazing_Box, (id) => ControllerMgr.me.getController<any>('ActivityController')?.GetBoxInfo(id)),
  () => isOpen(F.Order_Shop) && main()?.GetOrderShopInfo(),
  ofActivity(F.Tree, (id) => main()?.GetTreeTaskInfo(id)),
  () => isOpen(F.Daily_Water) && offers()?.GetDailyWaterInfo(),
  taskInfo(F.Daily_Task),
  taskInfo(F.Road_Grown),
  () => isOpen(F.Flower_Act) && offers()?.GetFlowerActInfo(2),
  () => main()?.GetLimitTask(),
];
