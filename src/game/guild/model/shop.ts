import type { S_GUILD_SHOP } from '../../../core/net/messages';

const BOUGHT = 2;

/** The guild's shop. */
export class Shop {
  /** Goods on offer, by the id of their row, and whether they are bought. */
  ShopList = new Map<number, number>();
  /** When there are others (ms). */
  ShopTime = 0;
  /** How often the player has asked for others. */
  ShopTimes = 0;

  parseShopData({
    list,
    refreshTime,
    refreshCount,
  }: Pick<S_GUILD_SHOP, 'list' | 'refreshTime' | 'refreshCount'>): void {
    this.ShopList = new Map(list);
    this.ShopTime = refreshTime;
    this.ShopTimes = refreshCount;
  }

  AddShopBuy(id: number): void {
    this.ShopList.set(id, BOUGHT);
  }

  IsShopBuy(id: number): boolean {
    return this.ShopList.get(id) === BOUGHT;
  }

  get ShopIndexs(): number[] {
    return [...this.ShopList.keys()].sort((a, b) => a - b);
  }
}
