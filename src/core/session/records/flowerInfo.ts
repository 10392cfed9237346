import type { Flower, VARIATION } from '../../net/messages';

export const FlowerStatus = { Locked: 0, Unlocked: 1, Cultivated: 2 } as const;

/** A flower of the bag. The magic garden keeps its flowers in the same form. */
export class FlowerInfo {
  id = 0;
  level = 0;
  count = 0;
  seedCount = 0;
  /** A `FlowerStatus`. */
  status = 0;

  static create(id: number, some: Partial<FlowerInfo> = {}): FlowerInfo {
    return Object.assign(new FlowerInfo(), { id, level: 1 }, some);
  }

  setData(flower: Flower): void {
    this.set(flower.itemId, flower.level, flower.num, flower.seedNum, flower.status);
  }

  setVariation(flower: VARIATION): void {
    this.set(flower.itemId, flower.level, flower.num, flower.seed, flower.status);
  }

  private set(id: number, level: number, count: number, seedCount: number, status: number): void {
    this.id = id;
    this.level = level;
    this.count = count;
    this.seedCount = seedCount;
    this.status = status;
  }
}
