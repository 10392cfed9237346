import { ItemInfo } from '../../core/config/itemInfo';
import type { CELL, CONTENT, DONATE_LOG, GUILD_PLANT, GUILD_SHARE_LOG, guild, SHARE } from '../../core/net/messages';

/** A flower that the guild collects. */
export class GuildCellInfo {
  cellId = 0;
  /** 0: nothing is asked for. */
  flowerId = 0;
  count = 0;
  needCount = 0;

  setData(cell: CELL): void {
    this.cellId = cell.cellId;
    this.flowerId = cell.itemId;
    this.count = cell.num;
    this.needCount = cell.shelfCount;
  }
}

/** What a member gave to the guild. */
export class GuildDonateLogInfo {
  userId = 0;
  gold = 0;
  diamond = 0;
  video = 0;
  /** What it brought the guild's funds. */
  money = 0;

  setData(line: DONATE_LOG): void {
    this.userId = line.userId;
    this.gold = line.gold;
    this.diamond = line.diamond;
    this.video = line.video;
    this.money = line.num;
  }
}

export class GuildOrderInfo {
  id = 0;
  flowerId = 0;
  count = 0;
  isHot = false;
  /** It is done. */
  status = false;

  setData(order: guild.ORDER): void {
    this.id = order.orderId;
    this.flowerId = order.itemId;
    this.count = order.num;
    this.isHot = order.isHot === 1;
    this.status = order.status === 1;
  }
}

/** A flower pot of the guild. */
export class GuildPlantInfo {
  level = 0;
  /** 0: the pot is empty. */
  flowerId = 0;
  /** When it was planted. */
  time = 0;

  constructor(readonly index: number) {}

  setData(pot: Omit<GUILD_PLANT, 'indexId'>): void {
    this.level = pot.level;
    this.flowerId = pot.itemId;
    this.time = pot.time;
  }
}

/** A box from which the guild's members take flowers. */
export class GuildShareInfo {
  index = 0;
  level = 0;
  flowerId = 0;
  /** Portions taken. */
  haveTimes = 0;
  /** When the box was filled. */
  upTime = 0;
  status = 0;
  /** Portions put in. */
  maxTimes = 0;

  setData(box: SHARE): void {
    this.index = box.indexId;
    this.level = box.level;
    this.flowerId = box.itemId;
    this.haveTimes = box.times;
    this.upTime = box.time;
    this.status = box.status;
    this.maxTimes = box.onShelfCount;
  }
}

export class ShareLogInfo {
  name = '';
  flowerId = 0;
  count = 0;
  reward: ItemInfo[] = [];
  time = 0;
  isNpc = false;

  setData(line: GUILD_SHARE_LOG): void {
    this.name = line.name;
    this.flowerId = line.itemId;
    this.count = line.count;
    this.reward = ItemInfo.createItemsI(line.rewardItems);
    this.time = line.time;
    this.isNpc = line.isNpc === 1;
  }
}

/** One line of the guild's chat. */
export class ChatInfo {
  id = 0;
  time = 0;
  content = '';

  setData(line: CONTENT): void {
    this.id = line.userId;
    this.time = line.time;
    this.content = line.content.replace(/[\r\n]/g, '');
  }
}
