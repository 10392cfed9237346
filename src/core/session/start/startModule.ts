import { LogUtil } from '../../framework/log/logUtil';
import { SingletonUtil } from '../../framework/pools/singleton';
import { StringUtil } from '../../framework/text/stringUtil';
import { TimeMgr } from '../../framework/time/timeMgr';
import { Rpc } from '../../net/rpc';
import { GlobalConfig } from '../../platform/globalConfig';
import { reportEvent } from '../../platform/reports';
import { SDKMgr } from '../../platform/sdkMgr';
import { FGuiResMgr, type FGuiTextureMgr } from '../../ui/packages/fguiTextureMgr';
import { ModuleId } from '../../ui/screen/moduleId';
import { services } from '../../ui/services';
import { controllers } from '../controller/controllers';
import { features } from '../features';
import { Mgr } from '../locator/mgr';
import type { MainMediator, MainView } from '../locator/services';
import { openStep } from '../player/popupStep';
import { firstRequests } from './firstRequests';
import { GameTimer } from './gameTimer';
import { LaterFeatures } from './laterFeatures';

const REQUEST_PAUSE = 500;
const GUIDE_PAUSE = 1000;
const GREETING_PAUSE = 1000;

/** Joins the map and the main screen, and opens the first screens one after the other. */
export class StartModule {
  mainView: MainView | undefined;
  mainMediator: MainMediator | undefined;
  showFirst = false;
  isRabbitStart = false;

  private isChainOver = false;
  private isStarted = false;
  private isMapComplete = false;
  private isMainComplete = false;
  private step = 0;
  private greetingTimer = 0;
  private hasShownActivity = false;
  private sendIndex = 0;
  private sendTimer = 0;
  /** What may have no answer yet. */
  private asked: (() => unknown)[] = [];

  static get me(): StartModule {
    return SingletonUtil.getSingleton(StartModule);
  }

  get isOpenComplete(): boolean {
    return this.isChainOver;
  }

  get initComplete(): boolean {
    return this.isStarted;
  }

  /** Pictures of the main screen belong to it wherever they are shown. */
  get textureMgr(): FGuiTextureMgr {
    return FGuiResMgr.me.getFguiAdp(ModuleId.MainModule);
  }

  startup(): void {
    this.step = 0;
    this.hasShownActivity = false;
  }

  /** The units of the map are placed; comes after each batch of them. */
  onMapComplete(): void {
    TimeMgr.me.doNext(() => Mgr.scene.sortFloor(), this);
    if (this.isMapComplete) return;
    this.isMapComplete = true;
    Mgr.sceneView.startRender();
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
    this.askNext();
  }

  checkStartRabbit(): void {
    if (this.isRabbitStart || !this.isMapComplete) return;
    if (!Mgr.task.isPast(Mgr.sceneView.startTaskId)) return;
    this.isRabbitStart = true;
    Mgr.sceneView.startRender();
  }

  private start(): void {
    if (!this.isMapComplete || !this.isMainComplete) return;
    this.isStarted = true;
    Mgr.data.guide.checkLoginStart();
    Mgr.actor.start();
    Mgr.scene.start();
    if (!this.showFirst) this.checkNext();
    GameTimer.me.start();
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
      this.isChainOver = true;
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

  private startGuide(): void {
    if (Mgr.task.isComplete) return;
    const start = () => {
      if (Mgr.data.guide.checkLoginStart()) Mgr.guide.start();
      else if (!Mgr.guide.isRunning) Mgr.task.checkGuide();
    };
    TimeMgr.me.setTimeOut(start, this, GUIDE_PAUSE);
  }

  /** What the main screen needs soon, a little apart. Without a line it waits for its return. */
  askNext(): void {
    if (this.sendTimer || !services.connection.isConnected) return;
    if (Rpc.me.unanswered.isEmpty) this.asked = [];
    const asks = firstRequests();
    // What isn't open needs no pause.
    for (let isAsked = false; !isAsked; ) {
      const ask = asks[this.sendIndex];
      if (!ask) return;
      this.sendIndex++;
      isAsked = this.remembered(ask);
    }
    this.sendTimer = TimeMgr.me.setTimeOut(
      () => {
        this.sendTimer = 0;
        this.askNext();
      },
      this,
      REQUEST_PAUSE,
    );
  }

  /** The line is back: what had no answer yet is asked once more. */
  askAgain(): void {
    for (const ask of this.asked.splice(0)) this.remembered(ask);
    this.askNext();
  }

  /** Asks for what the garden needs all the time, and again if the line breaks before the answer. */
  remembered(ask: () => unknown): boolean {
    const isAsked = ask() !== false;
    if (isAsked) this.asked.push(ask);
    return isAsked;
  }
}

const isComing = (moduleId: number) => Mgr.module.isComing() && !Mgr.module.exists(moduleId);
const isBusy = () => Mgr.module.getOpenModules().length > 0 || !Mgr.data.Main.Home.isHome;
