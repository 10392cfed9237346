import { Hints, hasHints } from '../../../core/config/limits';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Mgr } from '../../../core/session/locator/mgr';

const BREEDING_TIME = 60_000;
const NEVER: number = TimeUtil.maxTime;

const soon = () => serverTime() + Hints.Pause;

/** One thing that the player could do next. */
class Hint {
  isShown = false;
  /** When it is decided about next (server ms). */
  time = NEVER;

  constructor(readonly isDue: () => boolean) {}

  set(isShown: boolean, time: number): void {
    this.isShown = isShown;
    this.time = time;
  }

  defer(): void {
    this.time = this.isDue() ? soon() : NEVER;
  }
}

type HintName = 'breeding' | 'mainTask' | 'harvest' | 'plant' | 'order';

/** Invites young players to breed, harvest, plant and fill orders, one thing at a time. */
export class TimedHints {
  /** Shows at once, and goes when its time has come. */
  readonly breeding = new Hint(() => Mgr.data.Main.Bag.getSeeds().length > 0);
  readonly mainTask = new Hint(() => !!Mgr.task.mainTask?.isComplete);
  readonly harvest = new Hint(() => Mgr.sceneView.canHarvest());
  readonly plant = new Hint(() => Mgr.sceneView.canPlant());
  readonly order = new Hint(() => Mgr.data.Main.Order.orderCount < Hints.MostOrders);

  /** They come one after the other. */
  private readonly queue = [this.mainTask, this.harvest, this.plant, this.order];
  private lastTime = 0;

  /** One of those that the hint button shows. */
  get hasHint(): boolean {
    return [this.breeding, this.harvest, this.plant, this.order].some(({ isShown }) => isShown);
  }

  /** The first hints of the session, or of the player. */
  start(): void {
    if (!hasHints(Mgr.data.User.level)) return;
    const canBreed = this.breeding.isDue();
    this.breeding.set(canBreed, canBreed ? serverTime() + BREEDING_TIME : NEVER);
    for (const hint of this.queue) hint.defer();
    Mgr.way.updateActivity();
  }

  /** The player has just done what the last of these hints is about. They are decided about anew. */
  postpone(...anew: HintName[]): void {
    if (!hasHints(Mgr.data.User.level)) return;
    for (const name of anew) this[name].defer();
    const done = anew[anew.length - 1];
    this.end(done, this[done].time);
  }

  /** The player goes where the hint leads. */
  follow(name: HintName): void {
    this.end(name, name === 'breeding' ? NEVER : soon());
  }

  end(name: HintName, next = NEVER): void {
    const { isShown } = this[name];
    this[name].set(false, next);
    if (isShown) Mgr.way.updateActivity();
  }

  check(now: number): void {
    if (now >= this.breeding.time) this.end('breeding');
    // What can be done in a friend's garden doesn't count.
    if (!Mgr.data.Main.Home.isHome) return;
    for (const hint of this.queue) if (now >= hint.time) this.decide(hint);
  }

  private decide(hint: Hint): void {
    const now = serverTime();
    const hasOther = [this.breeding, ...this.queue].some((other) => other !== hint && other.isShown);
    if (now - this.lastTime < Hints.Pause || hasOther) {
      hint.set(false, soon());
      return;
    }
    hint.set(hint.isDue(), NEVER);
    if (hint.isShown) this.lastTime = now;
    Mgr.way.updateActivity();
  }
}
