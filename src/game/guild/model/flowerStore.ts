import { ItemInfo } from '../../../core/config/itemInfo';
import type { S_GUILD_ITEM } from '../../../core/net/messages';

/** The flowers that belong to the whole guild. */
export class FlowerStore {
  guildFlowers: ItemInfo[] = [];

  parseFlowers({ list }: S_GUILD_ITEM): void {
    this.guildFlowers = list.map(({ itemId, num }) => ItemInfo.create(itemId, num));
  }

  getFlowerCount(id: number): number {
    return this.guildFlowers.find((one) => one.id === id)?.count ?? 0;
  }

  addFlower(id: number, amount: number): void {
    const flower = this.guildFlowers.find((one) => one.id === id);
    if (flower) flower.count += amount;
    else if (amount > 0) this.guildFlowers.push(ItemInfo.create(id, amount));
    this.guildFlowers = this.guildFlowers.filter(({ count }) => count > 0);
  }

  removeFlower(id: number, amount: number): void {
    this.addFlower(id, -amount);
  }
}
