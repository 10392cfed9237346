import { LogUtil } from '../../../core/framework/log/logUtil';
import { SingletonUtil } from '../../../core/framework/pools/singleton';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { JsUtil } from '../../../core/platform/jsUtil';
import { reportEvent } from '../../../core/platform/reports';
import { Mgr } from '../../../core/session/locator/mgr';
import { setting } from '../../../core/session/records/setting';
import { ModuleId, PopupId } from '../../../core/ui/screen/moduleId';
import type { Guide } from '../../../core/ui/services';
import type { GComponent } from '../../../engine/toolkit/component';
import { mapState } from '../../scene/garden';
import { GuideDialogView } from './guideDialogView';
import { GuideModalView } from './guideModalView';
import { InputMask } from './inputMask';
import { canLearn, isLearnt } from './lessons';
import { ElementStep, MapStep, type PointerStep } from './pointers';
import type { GuideRow } from './resume';
import { CameraStep, type GuideStep, ScreenStep, SpeechStep, WayStep } from './steps';

const BEAT = 200;
/** Who hides the guide shows it again, unless what he waited for has failed. */
const LONGEST_HIDE = 8000;
const ON_THE_MAP = 1;

/** How far the guide is with its current step. */
type State =
  /** No guide is under way. */
  | 'none'
  /** The player sees to something else first. */
  | 'waiting'
  | 'going'
  /** The lesson can't be had now: the garden is the player's own. */
  | 'resting'
  /** It could be had, but the finger has led nowhere: the garden is his own as well. */
  | 'lost';

const stepTypes: Record<number, (row: GuideRow, guide: GuideMgr) => GuideStep> = {
  1: (...step) => new SpeechStep(...step),
  2: (...step) => (step[0].targetType === ON_THE_MAP ? new MapStep(...step) : new ElementStep(...step)),
  3: (...step) => new CameraStep(...step),
  4: (...step) => new ScreenStep(...step),
  5: (...step) => new WayStep(...step),
};

/** Leads new players by the hand, step by step. */
export class GuideMgr implements Guide {
  /** Without it, no guide ever runs. */
  isOpen = true;
  readonly mask = new InputMask();

  private state: State = 'none';
  private step: GuideStep | null = null;
  private beat = 0;
  /** When a feature has hidden the guide; 0 while it may be seen. */
  private hiddenAt = 0;
  private readonly views = new Map<number, GComponent>();
  private dialogView: GuideDialogView | null = null;
  private modalView: GuideModalView | null = null;

  static get me(): GuideMgr {
    return SingletonUtil.getSingleton(GuideMgr);
  }

  startup(): void {
    this.views.clear();
    this.hiddenAt = 0;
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
    return this.state === 'waiting' || this.state === 'going';
  }

  start(): void {
    const row = Mgr.data.guide.currentCfg;
    if (!this.isOpen || !row) return;
    this.closeOthers(Mgr.data.guide.getGuideCfg(row.guideId, 1)?.keepModules ?? []);
    this.beat ||= TimeMgr.me.addSecond(this.watch, this, 0, BEAT);
    this.perform();
  }

  private closeOthers(kept: readonly number[]): void {
    if (kept.length === 0) return;
    const closed = Mgr.module.closeModuleAll([ModuleId.MainModule, ...kept]);
    // What follows a new level would wait for its own closing.
    if (closed.includes(ModuleId.LevelUpModule)) Mgr.data.User.levelUp.end();
  }

  private perform(state: State = 'waiting'): void {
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
    this.state = state;
    this.begin(row);
  }

  private begin(row: GuideRow): void {
    // In a friend's garden there is nothing to teach.
    const { isHome } = Mgr.data.Main.Home;
    if (isHome && isLearnt(row)) {
      this.passLesson();
      return;
    }
    if (!isHome || !canLearn(row)) this.state = 'resting';
    else if (this.state !== 'lost') {
      // Whoever is where it can be done already needs no way there.
      const here = this.step instanceof MapStep && this.firstReachable(ElementStep);
      if (here) {
        this.turnTo(here);
        return;
      }
      this.state = this.isHeld ? 'waiting' : 'going';
    }
    if (this.state !== 'going') {
      this.mask.hide();
      return;
    }
    this.step?.lookRound();
    this.mask.show();
    this.step?.enter();
  }

  /** A new level comes first, and so does whatever lies over the garden that the step is about, or happens there. */
  get isHeld(): boolean {
    const isInGarden = !!this.step?.isInGarden;
    const isSomethingOpen = Mgr.module.getOpenModules().length > 0;
    return isInGarden ? isSomethingOpen || mapState.isStoryShowing : isSomethingOpen && Mgr.data.User.isRising;
  }

  /** Something has happened: the current step may be over. */
  next(): void {
    const row = Mgr.data.guide.currentCfg;
    if (this.state !== 'going' || !row) return;
    if (row.teaches) this.teach(row);
    else this.advance();
  }

  /** The current step is over. */
  advance(): void {
    const { guide } = Mgr.data;
    const { currentCfg: row } = guide;
    if (row?.isPassComplete) guide.addComplete(row.guideId, row.step);
    if (guide.isComplete) {
      if (guide.guideId === setting('LastGuide')) {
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
    if (this.state !== 'none') this.complete();
  }

  private complete(): void {
    const wasUnderWay = this.state !== 'none';
    this.state = 'none';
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

  /** Pop-ups of the map go, but for the one that is pointed at next. */
  private clearView(): void {
    const pointedAt = Mgr.data.guide.currentCfg?.moduleId;
    const { plantView, reapView, handlerView } = Mgr.sceneView.popups;
    const showButtons = () => Mgr.startModule.mainView?.showButtons();
    if (plantView.isShown && pointedAt !== PopupId.Seeds) {
      plantView.hideView();
      showButtons();
    }
    if (reapView.isShown && pointedAt !== PopupId.Harvest) reapView.hideView();
    if (handlerView.isShown) {
      handlerView.hideView();
      showButtons();
    }
  }

  // Lessons

  /** What the lesson teaches has been done. */
  private passLesson(): void {
    Mgr.data.guide.endLesson();
    this.advance();
  }

  /** The player may do what is taught by another way, or something else. */
  private teach(row: GuideRow): void {
    if (isLearnt(row)) this.passLesson();
    else if (!canLearn(row)) this.perform();
    else if (!this.mask.isShown) this.step?.lead();
  }

  /** The finger has found nothing to point at, or was followed in vain. */
  giveUp(): void {
    this.perform('lost');
  }

  /** The first step of the lesson, of one kind, whose target the player can get at. */
  firstReachable(kind: typeof PointerStep, isMeant = (_step: number) => true): GuideRow | undefined {
    return Mgr.data.guide.lesson.find((row) => {
      const step = isMeant(row.step) && stepTypes[row.type]?.(row, this);
      return step instanceof kind && step.isReachable;
    });
  }

  turnTo({ step }: GuideRow): void {
    Mgr.data.guide.turnTo(step);
    this.perform();
  }

  // What comes between

  private watch(): void {
    const row = Mgr.data.guide.currentCfg;
    if (row && this.state !== 'going') this.begin(row);
    // The friend's garden that was asked for before has come.
    else if (row && !Mgr.data.Main.Home.isHome) this.perform();
    else if (row && this.canShow) {
      if (!this.isHeld) this.step?.watch();
      if (row.teaches) this.teach(row);
    }
    const hasFailed = !this.canShow && TimeMgr.me.ct - this.hiddenAt > LONGEST_HIDE;
    if (hasFailed && Mgr.module.getOpenModules().length === 0) this.show();
    if (this.dialogView?.showing) this.dialogView.updateUI();
  }

  /** Off while a feature has hidden the guide. */
  get canShow(): boolean {
    return this.hiddenAt === 0;
  }

  /** For a while something else is to be seen. */
  hide(): void {
    if (!this.isRunning) return;
    this.hiddenAt = TimeMgr.me.ct;
    this.updateViews();
    this.mask.hide();
  }

  show(): void {
    this.hiddenAt = 0;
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
