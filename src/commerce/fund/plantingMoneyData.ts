import { Mgr } from '../../session/locator/mgr';

/** The planting fund: tiers that are bought, and rewards that come with the player's levels. */
export class PlantingMoneyData {
  private readonly tiers = new Set<number>();
  /** Rows of the table `Fund`. */
  private readonly taken = new Set<number>();

  IsBuy(tier: number): boolean {
    return this.tiers.has(tier);
  }
  SetBuy(tier: number): void {
    this.tiers.add(tier);
  }
  ClearBuy(): void {
    this.tiers.clear();
  }

  IsGetted(id: number): boolean {
    return this.taken.has(id);
  }
  SetGetted(id: number): void {
    this.taken.add(id);
  }
  ClearGetted(): void {
    this.taken.clear();
  }

  get isComplete(): boolean {
    return Mgr.cfg.rows('Fund').every(({ id }) => this.IsGetted(id));
  }

  get hasReward(): boolean {
    const { Level } = Mgr.data.User;
    return Mgr.cfg.rows('Fund').some(({ id, type, level }) => this.IsBuy(type) && level <= Level && !this.IsGetted(id));
  }
}
