import { Config } from '../../../core/config/constants';
import { LogUtil } from '../../../core/framework/log/logUtil';
import { SingletonUtil } from '../../../core/framework/pools/singleton';
import { SdkReporterIns } from '../../../core/framework/records/sdkReporterIns';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Rpc } from '../../../core/net/rpc';
import { JsUtil } from '../../../core/platform/jsUtil';
import { TA_ReportEvent } from '../../../core/platform/reports';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { type Guide, services } from '../../../core/ui/services';
import type { GComponent } from '../../../engine/toolkit/component';
import { mapState } from '../../scene/garden';
import { SceneView } from '../../scene/units/sceneView';
import { GuideDialogView } from './guideDialogView';
import { GuideModalView } from './guideModalView';
import { InputMask } from './inputMask';
import { ElementStep, MapStep } from './pointers';
import type { GuideRow } from './resume';
import { CameraStep, type GuideStep, ScreenStep, SpeechStep, WayStep } from './steps';

const BEAT = 200;
/** Who hides the guide shows it again, unless what he waited for has failed. */
const LONGEST_HIDE = 8000;
/** Whoever gets nowhere is let go after so many tries. */
const MOST_RETURNS = 6;
const ON_THE_MAP = 1;

/** At these steps the pop-up that the step before has opened is what is pointed at. */
const KeepsPopup = { sow: ['4_3', '301_5'], reap: ['5_5', '302_5'] } as const;

const stepTypes: Record<number, (row: GuideRow, guide: GuideMgr) => GuideStep> = {
  1: (...step) => new SpeechStep(...step),
  2: (...step) => (step[0].targetType === ON_THE_MAP ? new MapStep(...step) : new ElementStep(...step)),
  3: (...step) => new CameraStep(...step),
  4: (...step) => new ScreenStep(...step),
  5: (...step) => new WayStep(...step),
};

/** Leads new players by the hand, step by step. */
export class GuideMgr implements Guide {
  /** Off while a feature has hidden the guide. */
  canShow = true;
  /** Without it, no guide ever runs. */
  isOpen = true;
  isRunning = false;
  readonly mask = new InputMask();

  private step: GuideStep | null = null;
  /** The step waits until the player has seen to something else. */
  private isWaiting = false;
  private readonly views = new Map<number, GComponent>();
  /** How often the player was led somewhere again since he last did something new, and what that was. */
  private returns = 0;
  private farthest = 0;
  /** While the server's answer to a deed is due: how many requests had been lost before. */
  private lostBefore: number | null = null;
  private hiddenAt = 0;
  private beat = 0;
  private dialogView: GuideDialogView | null = null;
  private modalView: GuideModalView | null = null;

  static get me(): GuideMgr {
    return SingletonUtil.getSingleton(GuideMgr);
  }

  startup(): void {
    this.views.clear();
    this.canShow = true;
    this.isOpen = JsUtil.getQueryStringByName('isSkip') !== 'true';
  }

  get dialog(): GuideDialogView {
    this.dialogView ??= new GuideDialogView();
    return this.dialogView;
  }

  get pointer(): GuideModalView {
    this.modalView ??= new GuideModalView();
    return this.modalView;
  }

  // Running

  start(): void {
    const row = Mgr.data.guide.currentCfg;
    if (!this.isOpen || !row) return;
    this.closeOthers(Mgr.data.guide.getGuideCfg(row.guideId, 1)?.keepModules ?? []);
    this.isRunning = true;
    this.returns = this.farthest = 0;
    this.beat ||= TimeMgr.me.addSecond(this.watch, this, 0, BEAT);
    this.perform();
  }

  private closeOthers(kept: readonly number[]): void {
    if (kept.length === 0) return;
    const closed = Mgr.module.closeModuleAll([ModuleId.MainModule, ...kept]);
    // What follows a new level would wait for its own closing.
    if (closed.includes(ModuleId.LevelUpModule)) Mgr.data.User.checkSlider();
  }

  private perform(): void {
    this.leave();
    const row = Mgr.data.guide.currentCfg;
    const make = row && stepTypes[row.type];
    if (!make) {
      this.complete();
      return;
    }
    const { guideId, step, isReachComplete } = row;
    LogUtil.me.trace('当前执行新手步骤：', guideId, step);
    SdkReporterIns.me.reportAnalytics_Event(TA_ReportEvent.guide, { guide_step: guideId, guide_sub_type: step });
    if (isReachComplete) Mgr.data.guide.addComplete(guideId, step);
    this.lostBefore = null;
    this.step = make(row, this);
    this.isWaiting = true;
    this.begin();
  }

  private begin(): void {
    if (this.isHeld) {
      this.mask.hide();
      return;
    }
    this.isWaiting = false;
    this.mask.show();
    this.step?.enter();
  }

  /** A new level comes first, and so does whatever lies over the garden that the step is about, or happens there. */
  private get isHeld(): boolean {
    const isInGarden = !!this.step?.isInGarden;
    const isSomethingOpen = Mgr.module.getOpenModules().length > 0;
    return isInGarden ? isSomethingOpen || mapState.isStoryShowing : isSomethingOpen && Mgr.data.User.isRising;
  }

  /** The current step is done. */
  next(): void {
    if (!this.isRunning || this.isWaiting) return;
    const { unanswered } = Rpc.me;
    if (!this.step?.isDeed || (services.connection.isConnected && unanswered.isEmpty)) this.getOn();
    else if (services.connection.isConnected) this.lostBefore = unanswered.lost;
  }

  /** The deed is done once the server has answered. If the connection was lost before, the step isn't over. */
  private checkAnswer(): void {
    const { unanswered } = Rpc.me;
    if (this.lostBefore === null) return;
    if (unanswered.lost > this.lostBefore) this.lostBefore = null;
    else if (unanswered.isEmpty) this.getOn();
  }

  private getOn(): void {
    const { stepId } = Mgr.data.guide;
    if (stepId > this.farthest) this.returns = 0;
    this.farthest = Math.max(this.farthest, stepId);
    this.advance();
  }

  private advance(): void {
    const { guide } = Mgr.data;
    const { currentCfg: row } = guide;
    if (row?.isPassComplete) guide.addComplete(row.guideId, row.step);
    if (guide.isComplete) {
      if (guide.guideId === Config.New_Complete) {
        SdkReporterIns.me.reportAnalytics_Event(TA_ReportEvent.New_Complete, { value: 1 });
      }
      this.complete();
      return;
    }
    guide.nextStep();
    this.clearView();
    this.perform();
  }

  skip(): void {
    if (this.isRunning) this.complete();
  }

  private complete(): void {
    const wasRunning = this.isRunning;
    this.isRunning = false;
    this.leave();
    TimeMgr.me.removeFromSecond(this.beat);
    this.beat = 0;
    this.mask.hide();
    if (wasRunning) Mgr.data.guide.complete();
  }

  private leave(): void {
    const { step } = this;
    this.step = null;
    step?.leave();
  }

  /** Pop-ups of the map that the step doesn't need. */
  private clearView(): void {
    const { guideId, stepId } = Mgr.data.guide;
    const key = `${guideId}_${stepId}`;
    const { plantView, reapView, handlerView } = SceneView.me;
    const showButtons = () => Mgr.startModule.mainView?.showButtons();
    if (plantView._isShow && !KeepsPopup.sow.some((step) => step === key)) {
      plantView.hideView();
      showButtons();
    }
    if (reapView._isShow && !KeepsPopup.reap.some((step) => step === key)) reapView.hideView();
    if (handlerView._isShow) {
      handlerView.hideView();
      showButtons();
    }
  }

  // What comes between

  private watch(): void {
    if (this.isWaiting) this.begin();
    else if (!this.isHeld && this.lostBefore !== null) this.checkAnswer();
    else if (!this.isHeld && this.canShow) this.step?.watch();
    const hasFailed = !this.canShow && TimeMgr.me.ct - this.hiddenAt > LONGEST_HIDE;
    if (hasFailed && Mgr.module.getOpenModules().length === 0) this.show();
    if (this.dialogView?.showing) this.dialogView.updateUI();
  }

  /** What the step is about has gone, or nothing comes of it. The player is led there again, or the guide goes on. */
  goBack(): void {
    if (++this.returns > MOST_RETURNS) this.complete();
    else if (Mgr.data.guide.stepBack(this.returns % 2 === 0)) {
      this.clearView();
      this.perform();
    } else this.advance();
  }

  /** The player has done by himself what the step leads to. */
  passOver(): void {
    const { guide } = Mgr.data;
    const { currentCfg: row } = guide;
    if (row && guide.passOver(row)) this.perform();
    else this.complete();
  }

  /** For a while something else is to be seen. */
  hide(): void {
    this.canShow = false;
    this.hiddenAt = TimeMgr.me.ct;
    this.updateViews();
    this.mask.hide();
  }

  show(): void {
    this.canShow = true;
    this.updateViews();
  }

  /** The overlays may be seen now. */
  get isVisible(): boolean {
    return this.canShow && !this.isHeld;
  }

  private updateViews(): void {
    if (this.dialogView?.showing) this.dialogView.updateUI();
    if (this.modalView?.showing) this.modalView.updateUI();
  }

  // Where its targets are

  registerView(id: number, view: GComponent): void {
    this.views.set(id, view);
  }

  unRegisterView(id: number): void {
    this.views.delete(id);
  }

  hasView(id: number): boolean {
    return this.views.has(id);
  }

  viewOf(id: number): GComponent | undefined {
    return this.views.get(id);
  }

  /** Some step of the guide names the screen. */
  needsView(moduleId: number): boolean {
    const { guide } = Mgr.data;
    return guide.getGroups(guide.guideId).some((row) => row.moduleId === moduleId);
  }

  checkOpenStart(moduleId: number): boolean {
    return Mgr.data.guide.checkOpenStart(moduleId) !== undefined;
  }

  /** Every screen that wakes moves the guide on, but for those of a new level. */
  onScreen(moduleId: number): void {
    if (moduleId !== ModuleId.LevelUpModule && !Mgr.data.User.isRising) this.next();
  }
}
