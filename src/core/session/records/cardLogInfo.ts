import { ItemInfo } from '../../config/itemInfo';
import type { lottery, turntable } from '../../net/messages';

/** What a player drew, from the cards or on the lucky wheel. */
export class CardLogInfo {
  id = 0;
  reward: ItemInfo[] = [];
  /** How many cards were drawn. */
  count = 0;
  time = 0;
  /** It was a grand prize of the wheel. */
  isLegion = false;

  setData(line: lottery.LOG): void {
    this.id = line.userId;
    this.reward = ItemInfo.createItemsI(line.item);
    this.count = line.num;
    this.time = line.time;
  }

  setDataLT(line: turntable.LOG): void {
    this.id = line.userId;
    this.reward = ItemInfo.createItemsI(line.item);
    this.time = line.time;
    this.isLegion = line.ifPrize === 1;
  }
}
