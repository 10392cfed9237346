import { PoolUtil } from '../framework/pools/poolUtil';
import { jsonMap } from '../framework/text/json';
import type { CfgItem } from './tables/cells';

/** An amount of an item: a cost, a reward, an entry of the bag. Whoever builds a list gives its records back. */
export class ItemInfo {
  id = 0;
  /** May have a fraction. */
  count = 0;
  /** When a head frame expires (server ms); -1 never. */
  time = 0;

  static create(id = 0, count = 0, time = 0): ItemInfo {
    const item = PoolUtil.pop(ItemInfo);
    item.id = id;
    item.count = count;
    item.time = time;
    return item;
  }

  /** From a cell of the tables. */
  static createItemsC(cells: readonly CfgItem[] | null | undefined, times = 1): ItemInfo[] {
    return (cells ?? [])
      .filter((cell) => cell.entityID && cell.value)
      .map((cell) => ItemInfo.create(Number(cell.entityID), Number(cell.value) * times));
  }

  /** From the JSON text of an object from item id to amount. */
  static createItemsM(json: string, times = 1): ItemInfo[] {
    return ItemInfo.createItemsI(jsonMap(json), times);
  }

  /** From a map of a message, or an object of the same meaning. */
  static createItemsI(amounts: ReadonlyMap<number, number> | object | null | undefined, times = 1): ItemInfo[] {
    const object = amounts instanceof Map ? Object.fromEntries(amounts) : (amounts ?? {});
    return Object.entries(object).map(([id, count]) => ItemInfo.create(Number(id), Number(count) * times));
  }

  reset(): this {
    this.id = 0;
    this.count = 0;
    this.time = 0;
    return this;
  }

  recover(): void {
    PoolUtil.push(this.reset());
  }
}

/** The same amounts as a cell of the tables holds them. */
export const cellsOf = (items: readonly Pick<ItemInfo, 'id' | 'count'>[]): CfgItem[] =>
  items.map(({ id, count }) => ({ entityID: id, value: count }));
