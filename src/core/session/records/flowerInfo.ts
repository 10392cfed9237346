import type { Flower, PRAYER, VARIATION } from '../../net/messages';

export const FlowerStatus = { Locked: 0, Unlocked: 1, Cultivated: 2 } as const;

/** A flower of the bag. The magic garden keeps its flowers and its trade slots in the same form. */
export class FlowerInfo {
  /** The flower; the number of a trade slot. */
  id = 0;
  /** The flower's level; the flower in a trade slot. */
  level = 0;
  count = 0;
  /** Seeds; when the sale of a trade slot began. */
  seedCount = 0;
  /** A `FlowerStatus`; when the sale of a trade slot ends. */
  status = 0;

  static create(id: number, some: Partial<FlowerInfo> = {}): FlowerInfo {
    return Object.assign(new FlowerInfo(), { id: id, level: 1 }, some);
  }

  setData(flower: Flower): void {
    this.set(flower.itemId, flower.level, flower.num, flower.seedNum, flower.status);
  }

  setData2(flower: VARIATION): void {
    this.set(flower.itemId, flower.level, flower.num, flower.seed, flower.status);
  }

  setData3(slot: PRAYER): void {
    this.set(slot.pos, slot.itemId, slot.num, slot.saleTime, slot.endTime);
  }

  private set(id: number, level: number, count: number, seedCount: number, status: number): void {
    this.id = id;
    this.level = level;
    this.count = count;
    this.seedCount = seedCount;
    this.status = status;
  }
}
