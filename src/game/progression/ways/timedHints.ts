import { Hints, hasHints } from '../../../core/config/limits';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Mgr } from '../../../core/session/locator/mgr';

const CULTIVATE_TIME = 60_000;
const NEVER = TimeUtil.Max_Time;

type Hint = 'MainTask' | 'Harvest' | 'Plant' | 'Order';

const isDue: Record<Hint, () => boolean> = {
  MainTask: () => !!Mgr.task.mainTask?.isComplete,
  Harvest: () => Mgr.sceneView.canHarvest(),
  Plant: () => Mgr.sceneView.canPlant(),
  Order: () => Mgr.data.Main.Order.OrderCount < Hints.MostOrders,
};
const hints = Object.keys(isDue) as Hint[];

/**
 * Invites young players to breed, harvest, plant and fill orders, one thing at a time. The times (server ms) tell when a
 * hint is decided about next; who changes what a hint depends on sets them.
 */
export abstract class TimedHints {
  lastTipTime = 0;
  CanCultivate = false;
  /** When the hint goes by itself. */
  CultivateDTime: number = NEVER;
  ShowMainTask = false;
  MainTaskSTime: number = NEVER;
  ShowHarvest = false;
  HarvestSTime: number = NEVER;
  ShowPlant = false;
  PlantSTime: number = NEVER;
  ShowOrder = false;
  OrderSTime: number = NEVER;

  abstract UpdateActivity(): void;

  startup(): void {
    this.lastTipTime = 0;
    this.CanCultivate = false;
    this.CultivateDTime = NEVER;
    for (const hint of hints) this.set(hint, false, NEVER);
  }

  /** One of those that the hint button shows. */
  get hasHint(): boolean {
    return this.CanCultivate || this.ShowHarvest || this.ShowPlant || this.ShowOrder;
  }

  /** The first hints of the session, or of the player. */
  startHints(): void {
    if (!hasHints(Mgr.data.User.Level)) return;
    this.checkCultivate();
    const soon = serverTime() + Hints.Pause;
    this.HarvestSTime = isDue.Harvest() ? soon : NEVER;
    this.PlantSTime = isDue.Plant() ? soon : NEVER;
    if (isDue.MainTask()) this.MainTaskSTime = soon;
    if (isDue.Order()) this.OrderSTime = soon;
  }

  /** The player has just done what the last of these hints is about. They are decided about anew. */
  postponeHints(...anew: Hint[]): void {
    if (!hasHints(Mgr.data.User.Level)) return;
    for (const hint of anew) this[`${hint}STime`] = isDue[hint]() ? serverTime() + Hints.Pause : NEVER;
    const done = anew[anew.length - 1];
    if (!this[`Show${done}`]) return;
    this[`Show${done}`] = false;
    this.UpdateActivity();
  }

  checkCultivate(): void {
    this.CanCultivate = Mgr.data.Main.Bag.GetSeeds().length > 0;
    this.CultivateDTime = this.CanCultivate ? serverTime() + CULTIVATE_TIME : NEVER;
    this.UpdateActivity();
  }

  checkMainTask(): void {
    this.check('MainTask');
  }

  checkHarvest(): void {
    this.check('Harvest');
  }

  checkPlant(): void {
    this.check('Plant');
  }

  checkOrder(): void {
    this.check('Order');
  }

  private check(hint: Hint): void {
    const now = serverTime();
    const hasOther = this.CanCultivate || hints.some((other) => other !== hint && this[`Show${other}`]);
    if (now - this.lastTipTime < Hints.Pause || hasOther) {
      this.set(hint, false, now + Hints.Pause);
      return;
    }
    const isShown = isDue[hint]();
    this.set(hint, isShown, NEVER);
    if (isShown) this.lastTipTime = now;
    this.UpdateActivity();
  }

  private set(hint: Hint, isShown: boolean, next: number): void {
    this[`Show${hint}`] = isShown;
    this[`${hint}STime`] = next;
  }
}
