import { ItemInfo } from '../../../core/config/itemInfo';
import type { S_GUILD_ITEM } from '../../../core/net/messages';

/** The flowers that belong to the whole guild. */
export class FlowerStore {
  GuildFlowers: ItemInfo[] = [];

  parseFlowers({ list }: S_GUILD_ITEM): void {
    this.GuildFlowers = list.map(({ itemId, num }) => ItemInfo.create(itemId, num));
  }

  GetFlowerCount(id: number): number {
    return this.GuildFlowers.find(({ Id }) => Id === id)?.Count ?? 0;
  }

  AddFlower(id: number, amount: number): void {
    const flower = this.GuildFlowers.find(({ Id }) => Id === id);
    if (flower) flower.Count += amount;
    else if (amount > 0) this.GuildFlowers.push(ItemInfo.create(id, amount));
    this.GuildFlowers = this.GuildFlowers.filter(({ Count }) => Count > 0);
  }

  RemoveFlower(id: number, amount: number): void {
    this.AddFlower(id, -amount);
  }
}
