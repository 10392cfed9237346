import { Config } from '../../../core/config/constants';
import { LogUtil } from '../../../core/framework/log/logUtil';
import { SingletonUtil } from '../../../core/framework/pools/singleton';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { JsUtil } from '../../../core/platform/jsUtil';
import { reportEvent } from '../../../core/platform/reports';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { type Guide, services } from '../../../core/ui/services';
import type { GComponent } from '../../../engine/toolkit/component';
import { mapState } from '../../scene/garden';
import { GuideDialogView } from './guideDialogView';
import { GuideModalView } from './guideModalView';
import { InputMask } from './inputMask';
import { canLearn, isLearnt } from './lessons';
import { ElementStep, MapStep, PointerStep } from './pointers';
import type { GuideRow } from './resume';
import { CameraStep, type GuideStep, ScreenStep, SpeechStep, WayStep } from './steps';

const BEAT = 200;
/** Who hides the guide shows it again, unless what he waited for has failed. */
const LONGEST_HIDE = 8000;
/** A finger that has lost its target looks for another way after the first of these, and lets go after the second. */
const Lost = { turns: 800, ends: 3000 } as const;
/** Nothing comes of a tap. */
const VAIN_TAPS = 3;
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
  readonly mask = new InputMask();

  private isUnderWay = false;
  private step: GuideStep | null = null;
  /** The step waits until the player has seen to something else. */
  private isWaiting = false;
  /** The lesson can't be had now: the garden is the player's own. */
  private isResting = false;
  /** The way to it has led nowhere. */
  private isLost = false;
  private lostSince = 0;
  /** The later step that could have been taken already when this one began. */
  private ahead: GuideRow | undefined;
  private readonly views = new Map<number, GComponent>();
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

  get isRunning(): boolean {
    return this.isUnderWay && !this.isResting;
  }

  start(): void {
    const row = Mgr.data.guide.currentCfg;
    if (!this.isOpen || !row) return;
    this.closeOthers(Mgr.data.guide.getGuideCfg(row.guideId, 1)?.keepModules ?? []);
    this.isUnderWay = true;
    this.isLost = false;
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
    reportEvent('guide', { guide_step: guideId, guide_sub_type: step });
    if (isReachComplete) Mgr.data.guide.addComplete(guideId, step);
    this.step = make(row, this);
    this.isWaiting = true;
    this.begin(row);
  }

  private begin(row: GuideRow): void {
    if (isLearnt(row)) {
      this.passLesson();
      return;
    }
    const isPossible = canLearn(row);
    // Whoever is where it can be done already needs no way there.
    const here = isPossible && !this.isLost && this.step instanceof MapStep && this.firstReachable(ElementStep);
    if (here) {
      this.turnTo(here);
      return;
    }
    // Later it may be possible again.
    if (!isPossible) this.isLost = false;
    this.isResting = !isPossible || this.isLost;
    if (this.isResting || this.isHeld) {
      this.mask.hide();
      return;
    }
    this.isWaiting = false;
    this.lostSince = 0;
    this.ahead = this.firstReachable(PointerStep, (step) => step > row.step);
    this.mask.show();
    this.step?.enter();
  }

  /** A new level comes first, and so does whatever lies over the garden that the step is about, or happens there. */
  private get isHeld(): boolean {
    const isInGarden = !!this.step?.isInGarden;
    const isSomethingOpen = Mgr.module.getOpenModules().length > 0;
    return isInGarden ? isSomethingOpen || mapState.isStoryShowing : isSomethingOpen && Mgr.data.User.isRising;
  }

  /** Something has happened: the current step may be over. */
  next(): void {
    const row = Mgr.data.guide.currentCfg;
    if (!this.isRunning || this.isWaiting || !row) return;
    if (row.teaches) this.teach(row);
    else this.advance();
  }

  /** The current step is over. */
  advance(): void {
    const { guide } = Mgr.data;
    const { currentCfg: row } = guide;
    if (row?.isPassComplete) guide.addComplete(row.guideId, row.step);
    if (guide.isComplete) {
      if (guide.guideId === Config.New_Complete) {
        reportEvent('New_Complete', { value: 1 });
      }
      this.complete();
      return;
    }
    guide.nextStep();
    this.clearView();
    this.perform();
  }

  skip(): void {
    if (this.isUnderWay) this.complete();
  }

  private complete(): void {
    const wasUnderWay = this.isUnderWay;
    this.isUnderWay = this.isResting = false;
    this.leave();
    TimeMgr.me.removeFromSecond(this.beat);
    this.beat = 0;
    this.mask.hide();
    if (wasUnderWay) Mgr.data.guide.complete();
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
    const { plantView, reapView, handlerView } = Mgr.sceneView;
    const showButtons = () => Mgr.startModule.mainView?.showButtons();
    if (plantView.isShown && !KeepsPopup.sow.some((step) => step === key)) {
      plantView.hideView();
      showButtons();
    }
    if (reapView.isShown && !KeepsPopup.reap.some((step) => step === key)) reapView.hideView();
    if (handlerView.isShown) {
      handlerView.hideView();
      showButtons();
    }
  }

  // Lessons

  /** What the lesson teaches has been done. */
  private passLesson(): void {
    this.isLost = false;
    Mgr.data.guide.endLesson();
    this.advance();
  }

  /** The player may do what is taught by another way, or something else. */
  private teach(row: GuideRow): void {
    if (isLearnt(row)) this.passLesson();
    else if (!canLearn(row)) this.perform();
    else if (this.step instanceof PointerStep && !this.mask.isShown) this.lead(row);
  }

  /** The finger goes where the player can go on. */
  private lead({ step: at }: GuideRow): void {
    const { isPointing, taps } = this.pointer;
    const { ct: now } = TimeMgr.me;
    const open = Mgr.module.getOpenModules();
    const isElsewhere = this.isHeld && !Mgr.data.guide.lesson.some(({ moduleId }) => open.includes(moduleId));
    if ((isPointing && taps === 0) || isElsewhere || !services.connection.isConnected) {
      this.lostSince = this.pointer.taps = 0;
      return;
    }
    this.lostSince ||= now;
    const lost = now - this.lostSince;
    const later = this.firstReachable(PointerStep, (step) => step > at);
    // The tap has brought something, or its target has gone with it.
    const hasAnswered = !isPointing || later !== this.ahead;
    const earlier = !isPointing && lost > Lost.turns && this.firstReachable(PointerStep, (step) => step < at);
    if (later && hasAnswered) this.turnTo(later);
    else if (earlier) this.turnTo(earlier);
    else if (lost > Lost.ends && (!isPointing || taps >= VAIN_TAPS)) {
      this.isLost = true;
      this.perform();
    }
  }

  /** The first step of the lesson, of one kind, whose target the player can get at. */
  private firstReachable(kind: typeof PointerStep, isMeant = (_step: number) => true): GuideRow | undefined {
    return Mgr.data.guide.lesson.find((row) => {
      const step = isMeant(row.step) && stepTypes[row.type]?.(row, this);
      return step instanceof kind && step.isReachable;
    });
  }

  private turnTo({ step }: GuideRow): void {
    Mgr.data.guide.turnTo(step);
    this.perform();
  }

  // What comes between

  private watch(): void {
    const row = Mgr.data.guide.currentCfg;
    if (row && this.isWaiting) this.begin(row);
    else if (row && this.canShow) {
      if (!this.isHeld) this.step?.watch();
      if (row.teaches) this.teach(row);
    }
    const hasFailed = !this.canShow && TimeMgr.me.ct - this.hiddenAt > LONGEST_HIDE;
    if (hasFailed && Mgr.module.getOpenModules().length === 0) this.show();
    if (this.dialogView?.showing) this.dialogView.updateUI();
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

  /** A screen has opened. Each moves the guide on, but for those of a new level; or a guide begins with it. */
  onScreen(moduleId: number): void {
    const { guide, User } = Mgr.data;
    guide.seen.add(moduleId);
    if (!this.isRunning) {
      if (guide.checkOpenStart(moduleId)) this.start();
    } else if (moduleId !== ModuleId.LevelUpModule && !User.isRising) this.next();
  }
}
