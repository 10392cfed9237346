import { ItemInfo } from '../../config/itemInfo';
import type { lottery, turntable } from '../../net/messages';

/** What a player drew, from the cards or on the lucky wheel. */
export class CardLogInfo {
  Id = 0;
  Reward: ItemInfo[] = [];
  /** How many cards were drawn. */
  Count = 0;
  Time = 0;
  /** It was a grand prize of the wheel. */
  IsLegion = false;

  setData(line: lottery.LOG): void {
    this.Id = line.userId;
    this.Reward = ItemInfo.createItemsI(line.item);
    this.Count = line.num;
    this.Time = line.time;
  }

  setDataLT(line: turntable.LOG): void {
    this.Id = line.userId;
    this.Reward = ItemInfo.createItemsI(line.item);
    this.Time = line.time;
    this.IsLegion = line.ifPrize === 1;
  }
}
