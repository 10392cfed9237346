import { MainTask } from '../../config/limits';
import { LogUtil } from '../../framework/log/logUtil';
import { SingletonUtil } from '../../framework/pools/singleton';
import { StringUtil } from '../../framework/text/stringUtil';
import { TimeMgr } from '../../framework/time/timeMgr';
import { GlobalConfig } from '../../platform/globalConfig';
import { reportEvent } from '../../platform/reports';
import { SDKMgr } from '../../platform/sdkMgr';
import { DataMgr } from '../../ui/mvc/dataMgr';
import { FGuiResMgr, type FGuiTextureMgr } from '../../ui/packages/fguiTextureMgr';
import { ModuleId } from '../../ui/screen/moduleId';
import { controllers } from '../controller/controllers';
import { features } from '../features';
import { Mgr } from '../locator/mgr';
import type { MainMediator, MainView } from '../locator/services';
import { openStep } from '../player/popupStep';
import { FirstRequests } from './firstRequests';
import { GameTimer } from './gameTimer';
import { LaterFeatures } from './laterFeatures';

const GUIDE_PAUSE = 1000;
const GREETING_PAUSE = 1000;

/** Joins the map and the main screen, and opens the first screens one after the other. */
export class StartModule {
  mainView: MainView | undefined;
  mainMediator: MainMediator | undefined;
  readonly requests = new FirstRequests();
  /** Map and main screen are there. */
  initComplete = false;
  /** The last of the first screens has closed. */
  isOpenComplete = false;

  private isRabbitStart = false;
  private isMapComplete = false;
  private isMainComplete = false;
  private step = 0;
  private greetingTimer = 0;
  private hasShownActivity = false;

  static get me(): StartModule {
    return SingletonUtil.getSingleton(StartModule);
  }

  /** Pictures of the main screen belong to it wherever they are shown. */
  get textureMgr(): FGuiTextureMgr {
    return FGuiResMgr.me.getFguiAdp(ModuleId.MainModule);
  }

  /** The units of the map are placed; comes after each batch of them. */
  onMapComplete(): void {
    TimeMgr.me.doNext(() => Mgr.scene.sortFloor(), this);
    if (this.isMapComplete) return;
    this.isMapComplete = true;
    Mgr.sceneView.sceneRabbit.start();
    this.start();
    this.checkStartRabbit();
    const { shareQuety } = SDKMgr.me.sdk;
    LogUtil.me.trace('入口分享参数：', shareQuety);
    if (shareQuety) controllers.main.getShare(shareQuety);
  }

  onMainComplete(): void {
    if (!this.isMainComplete) {
      this.isMainComplete = true;
      this.start();
    }
    this.requests.askNext();
  }

  checkStartRabbit(): void {
    if (this.isRabbitStart || !this.isMapComplete) return;
    if (!Mgr.task.isPast(MainTask.Rabbits)) return;
    this.isRabbitStart = true;
    Mgr.sceneView.sceneRabbit.start();
  }

  private start(): void {
    if (!this.isMapComplete || !this.isMainComplete) return;
    this.initComplete = true;
    Mgr.data.guide.checkLoginStart();
    Mgr.actor.arrivals.start();
    Mgr.scene.start();
    this.checkNext();
    GameTimer.me.start(DataMgr.me.loginTime);
    LaterFeatures.me.load();
    reportEvent('login', { login: GlobalConfig.userId });
    const words = Mgr.cfg.errorWords.getValue('cn')?.word;
    if (words) StringUtil.initBadWords(words);
  }

  /** The first screens. Each calls this when it closes. One whose code was late lets the player finish what he has begun. */
  checkNext(isLate = false): void {
    TimeMgr.me.clearTimeOut(this.greetingTimer);
    const greetings = features.flatMap((feature) => feature.greetings ?? []).sort((a, b) => a.place - b.place);
    const greeting = greetings[this.step++];
    const next = () => this.checkNext();
    if (!greeting) {
      this.isOpenComplete = true;
      this.startGuide();
    } else if (!greeting.isDue(this.hasShownActivity)) this.checkNext(isLate);
    else if (isComing(greeting.module) || (isLate && isBusy())) {
      this.step--;
      this.greetingTimer = TimeMgr.me.setTimeOut(() => this.checkNext(true), this, GREETING_PAUSE);
    } else {
      if (greeting.isActivity) this.hasShownActivity = true;
      if (greeting.show) greeting.show(next);
      else openStep(greeting.module, undefined, next);
    }
  }

  /** The same for one that had to ask the server first. */
  openLate(moduleId: number, data: unknown): void {
    TimeMgr.me.clearTimeOut(this.greetingTimer);
    if (isBusy()) this.greetingTimer = TimeMgr.me.setTimeOut(() => this.openLate(moduleId, data), this, GREETING_PAUSE);
    else openStep(moduleId, data, () => this.checkNext());
  }

  private startGuide(): void {
    if (Mgr.task.isComplete) return;
    const start = () => {
      if (Mgr.data.guide.checkLoginStart()) Mgr.guide.start();
      else if (!Mgr.guide.isRunning) Mgr.task.checkGuide();
    };
    TimeMgr.me.setTimeOut(start, this, GUIDE_PAUSE);
  }
}

const isComing = (moduleId: number) => Mgr.module.isComing() && !Mgr.module.exists(moduleId);
const isBusy = () => Mgr.module.getOpenModules().length > 0 || !Mgr.data.Main.Home.isHome;
