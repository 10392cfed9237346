import { LogUtil } from '../../../core/framework/log/logUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { whole } from '../../../core/session/records/numbers';
import { BaseData } from '../../../core/ui/mvc/baseData';
import { services } from '../../../core/ui/services';
import { type GuideRow, type GuideRun, type LastStep, resume, wholeGuide } from './resume';

/** The tour of the flower book doesn't make way for the one that only leads there. */
const BOOK_TOUR = 19;
const TO_THE_BOOK = 18;

/** The guides, which of them the player is in, and how far he has come. */
export class GuideData extends BaseData {
  /** The current guide and step; after the end of a guide, its last one. */
  guideId = 0;
  stepId = 0;
  /** Steps are tried out and not reported. */
  isTest = false;
  /** The screens that the player has looked at since the login. */
  readonly seen = new Set<number>();
  /** The flowers that he has watered since then. */
  readonly watered = new Set<number>();
  private readonly guides = new Map<number, GuideRow[]>();
  /** What the current run goes through. */
  private steps: readonly number[] = [];
  private last: LastStep = { guideId: 0, step: 0 };
  /** The steps that this session has told the server of, and those that wait for the connection. */
  private readonly reports = new Set<string>();
  private unsent: string[] = [];

  /**
   * Takes the steps that the server knows to be done; the last one counts. It tells them anew whenever the player comes home:
   * the guide that has waited for him goes on.
   */
  setPB(keys: readonly unknown[]): void {
    if (keys.length > 0) {
      const [guideId, step] = String(keys.at(-1)).split('_').map(whole);
      this.last = { guideId, step };
    }
    this.guides.clear();
    for (const row of [...Mgr.cfg.rows('Guide')].sort((a, b) => a.idx - b.idx)) {
      const rows = this.guides.get(row.guideId);
      if (rows) rows.push(row);
      else this.guides.set(row.guideId, [row]);
    }
  }

  getGroups(guideId: number): readonly GuideRow[] {
    return this.guides.get(guideId) ?? [];
  }

  getGuideCfg(guideId: number, step: number): GuideRow | undefined {
    return guideId > 0 && step > 0 ? this.getGroups(guideId)[step - 1] : undefined;
  }

  get currentCfg(): GuideRow | undefined {
    return this.getGuideCfg(this.guideId, this.stepId);
  }

  /** Nothing follows the current step. */
  get isComplete(): boolean {
    const { guideId, stepId } = this;
    return !this.currentCfg || stepId === this.getGroups(guideId).at(-1)?.step || stepId === this.steps.at(-1);
  }

  nextStep(): void {
    this.stepId = this.steps[this.steps.indexOf(this.stepId) + 1] ?? 0;
  }

  // What begins

  private get resumed(): GuideRun | undefined {
    const run = resume((id) => this.getGroups(id), this.last);
    if (typeof run !== 'string') return run;
    if (run) LogUtil.me.log(run);
    return undefined;
  }

  private take({ guideId, steps }: GuideRun): GuideRow | undefined {
    this.guideId = guideId;
    this.steps = steps;
    this.stepId = steps[0] ?? 0;
    return this.currentCfg;
  }

  private takeWhole = (guideId: number) => this.take(wholeGuide(guideId, this.getGroups(guideId)));

  /** Takes what was cut off, if its next step is one that fits. */
  private takeResumed(fits: (row: GuideRow) => unknown): GuideRow | undefined {
    const run = Mgr.guide.isOpen ? this.resumed : undefined;
    const row = run && this.getGuideCfg(run.guideId, run.steps[0]);
    return row && fits(row) ? this.take(run) : undefined;
  }

  /** The screens of the login may be over more than once: a guide that runs goes on as it is. */
  checkLoginStart(): GuideRow | undefined {
    return Mgr.guide.isRunning ? undefined : this.takeResumed(({ isLoginStart }) => isLoginStart);
  }

  checkOpenStart(moduleId: number): GuideRow | undefined {
    const fits = (row: GuideRow | undefined) => row?.moduleId === moduleId && row.isOpenStart;
    if (Mgr.guide.isRunning) return fits(this.currentCfg) ? this.currentCfg : undefined;
    return this.takeResumed(fits);
  }

  checkLevelup(level: number): GuideRow | undefined {
    if (!Mgr.guide.isOpen) return undefined;
    const ids = [...this.guides.keys()].sort((a, b) => a - b);
    const guideId = ids.find((id) => this.getGroups(id)[0].level === level);
    return guideId ? this.takeWhole(guideId) : undefined;
  }

  startTaskGuide(guideId: number): void {
    if (guideId !== TO_THE_BOOK || this.guideId !== BOOK_TOUR) this.takeWhole(guideId);
  }

  /** One that is not kept in mind: an event or somebody new shows itself. */
  startupWeak(guideId: number): void {
    if (this.takeWhole(guideId)) Mgr.guide.start();
  }

  /** Runs a guide from one of its steps without reporting it. */
  startTest(guideId: number, step: number): void {
    this.isTest = true;
    this.last = { guideId: 0, step: 0 };
    const { steps } = wholeGuide(guideId, this.getGroups(guideId));
    if (this.take({ guideId, steps: steps.filter((one) => one >= step) })) Mgr.guide.start();
  }

  // Lessons

  /** The steps that teach the same as the current one. */
  get lesson(): readonly GuideRow[] {
    const { currentCfg: row } = this;
    return row?.teaches ? this.getGroups(row.guideId).filter(({ backStep }) => backStep === row.backStep) : [];
  }

  endLesson(): void {
    this.stepId = this.lesson.at(-1)?.step ?? this.stepId;
  }

  /** Goes to another step of the lesson; what lies before it is done. */
  turnTo(step: number): void {
    const { currentCfg: row } = this;
    if (row?.isPassComplete && step > row.step) this.addComplete(row.guideId, row.step);
    this.stepId = step;
  }

  // What is done

  /** Within one guide the record only moves forward. */
  addComplete(guideId: number, step: number): void {
    const { last } = this;
    if (guideId <= 0 || step <= 0 || this.currentCfg?.isWeak) return;
    if (guideId === last.guideId && step <= last.step) return;
    this.last = { guideId, step };
    const key = `${guideId}_${step}`;
    if (this.reports.has(key)) return;
    this.reports.add(key);
    this.unsent.push(key);
    this.report();
  }

  /** Tells the server what is done, once there is a connection. */
  report(): void {
    if (this.unsent.length === 0 || !services.connection.isConnected) return;
    for (const key of this.unsent.splice(0)) controllers.garden.onGuideRequest(key);
  }

  /** A guide has ended. */
  complete(): void {
    const { currentCfg: ended } = this;
    this.steps = [];
    const next = ended?.isAutoNext ? this.resumed : undefined;
    if (next && this.take(next)) Mgr.guide.start();
  }
}
