import type { Cfg } from '../../../core/config/tables';
import { Mgr } from '../../../core/session/locator/mgr';

/** The planting fund: tiers that are bought, and rewards that come with the player's levels. */
export class PlantingMoneyData {
  private tiers = new Set<number>();
  /** Rows of the table `Fund`. */
  private taken = new Set<number>();

  load(tiers: readonly number[], taken: readonly number[]): void {
    this.tiers = new Set(tiers);
    this.taken = new Set(taken);
  }

  isBuy(tier: number): boolean {
    return this.tiers.has(tier);
  }
  setBuy(tier: number): void {
    this.tiers.add(tier);
  }

  isTaken(id: number): boolean {
    return this.taken.has(id);
  }
  setTaken(id: number): void {
    this.taken.add(id);
  }

  get isComplete(): boolean {
    return Mgr.cfg.rows('Fund').every(({ id }) => this.isTaken(id));
  }

  rowsOf(tier: number): Cfg<'Fund'>[] {
    return Mgr.cfg.rows('Fund').filter(({ type }) => type === tier);
  }

  /** A tier that was bought has something for the player's level. */
  canTake(tier: number): boolean {
    return this.isBuy(tier) && this.rowsOf(tier).some(this.isDue);
  }

  get hasReward(): boolean {
    return Mgr.cfg.rows('Fund').some((row) => this.isBuy(row.type) && this.isDue(row));
  }

  /**
   * The tier to look at first, and the place of its row: something to take in a tier that was bought, where the player
   * stands in it, or the first tier that is still for sale.
   */
  start(): { tier: number; place: number } {
    const { level: ownLevel } = Mgr.data.User;
    let tier = 0;
    let place = 0;
    for (const one of [1, 2, 3]) {
      const rows = this.rowsOf(one);
      if (!this.isBuy(one)) {
        if (!tier) [tier, place] = [one, 0];
      } else if (rows.some(({ id }) => !this.isTaken(id))) {
        const due = rows.findIndex(this.isDue);
        const found = due >= 0 ? due : rows.findIndex(({ level }) => level === ownLevel);
        [tier, place] = [one, Math.max(0, found)];
        if (found >= 0) break;
      }
    }
    return { tier: tier || 1, place };
  }

  private readonly isDue = ({ id, level }: Cfg<'Fund'>): boolean => level <= Mgr.data.User.level && !this.isTaken(id);
}
