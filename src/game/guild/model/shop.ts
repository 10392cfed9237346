import type { S_GUILD_SHOP } from '../../../core/net/messages';

const BOUGHT = 2;

/** The guild's shop. */
export class Shop {
  /** Goods on offer, by the id of their row, and whether they are bought. */
  shopList = new Map<number, number>();
  /** When there are others (ms). */
  shopTime = 0;
  /** How often the player has asked for others. */
  shopTimes = 0;

  parseShopData({
    list,
    refreshTime,
    refreshCount,
  }: Pick<S_GUILD_SHOP, 'list' | 'refreshTime' | 'refreshCount'>): void {
    this.shopList = new Map(list);
    this.shopTime = refreshTime;
    this.shopTimes = refreshCount;
  }

  addShopBuy(id: number): void {
    this.shopList.set(id, BOUGHT);
  }

  isShopBuy(id: number): boolean {
    return this.shopList.get(id) === BOUGHT;
  }

  get shopIndexs(): number[] {
    return [...this.shopList.keys()].sort((a, b) => a - b);
  }
}
