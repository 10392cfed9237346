import { Hints, hasHints } from '../../../core/config/limits';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Mgr } from '../../../core/session/locator/mgr';

const CULTIVATE_TIME = 60_000;
const NEVER = TimeUtil.maxTime;

type Hint = 'mainTask' | 'harvest' | 'plant' | 'order';

const isDue: Record<Hint, () => boolean> = {
  mainTask: () => !!Mgr.task.mainTask?.isComplete,
  harvest: () => Mgr.sceneView.canHarvest(),
  plant: () => Mgr.sceneView.canPlant(),
  order: () => Mgr.data.Main.Order.orderCount < Hints.MostOrders,
};
const hints = Object.keys(isDue) as Hint[];

/**
 * Invites young players to breed, harvest, plant and fill orders, one thing at a time. The times (server ms) tell when a
 * hint is decided about next; who changes what a hint depends on sets them.
 */
export abstract class TimedHints {
  lastTipTime = 0;
  canCultivate = false;
  /** When the hint goes by itself. */
  cultivateEnd: number = NEVER;
  mainTaskShown = false;
  mainTaskTime: number = NEVER;
  harvestShown = false;
  harvestTime: number = NEVER;
  plantShown = false;
  plantTime: number = NEVER;
  orderShown = false;
  orderTime: number = NEVER;

  abstract updateActivity(): void;

  startup(): void {
    this.lastTipTime = 0;
    this.canCultivate = false;
    this.cultivateEnd = NEVER;
    for (const hint of hints) this.set(hint, false, NEVER);
  }

  /** One of those that the hint button shows. */
  get hasHint(): boolean {
    return this.canCultivate || this.harvestShown || this.plantShown || this.orderShown;
  }

  /** The first hints of the session, or of the player. */
  startHints(): void {
    if (!hasHints(Mgr.data.User.level)) return;
    this.checkCultivate();
    const soon = serverTime() + Hints.Pause;
    this.harvestTime = isDue.harvest() ? soon : NEVER;
    this.plantTime = isDue.plant() ? soon : NEVER;
    if (isDue.mainTask()) this.mainTaskTime = soon;
    if (isDue.order()) this.orderTime = soon;
  }

  /** The player has just done what the last of these hints is about. They are decided about anew. */
  postponeHints(...anew: Hint[]): void {
    if (!hasHints(Mgr.data.User.level)) return;
    for (const hint of anew) this[`${hint}Time`] = isDue[hint]() ? serverTime() + Hints.Pause : NEVER;
    const done = anew[anew.length - 1];
    if (!this[`${done}Shown`]) return;
    this[`${done}Shown`] = false;
    this.updateActivity();
  }

  checkCultivate(): void {
    this.canCultivate = Mgr.data.Main.Bag.getSeeds().length > 0;
    this.cultivateEnd = this.canCultivate ? serverTime() + CULTIVATE_TIME : NEVER;
    this.updateActivity();
  }

  checkHints(now: number): void {
    if (now >= this.cultivateEnd) {
      this.canCultivate = false;
      this.cultivateEnd = NEVER;
      this.updateActivity();
    }
    // What can be done in a friend's garden doesn't count.
    if (!Mgr.data.Main.Home.isHome) return;
    for (const hint of hints) if (now >= this[`${hint}Time`]) this.check(hint);
  }

  private check(hint: Hint): void {
    const now = serverTime();
    const hasOther = this.canCultivate || hints.some((other) => other !== hint && this[`${other}Shown`]);
    if (now - this.lastTipTime < Hints.Pause || hasOther) {
      this.set(hint, false, now + Hints.Pause);
      return;
    }
    const isShown = isDue[hint]();
    this.set(hint, isShown, NEVER);
    if (isShown) this.lastTipTime = now;
    this.updateActivity();
  }

  private set(hint: Hint, isShown: boolean, next: number): void {
    this[`${hint}Shown`] = isShown;
    this[`${hint}Time`] = next;
  }
}
