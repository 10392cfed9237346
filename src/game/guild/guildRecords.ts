import { ItemInfo } from '../../core/config/itemInfo';
import type { CELL, CONTENT, DONATE_LOG, GUILD_PLANT, GUILD_SHARE_LOG, guild, SHARE } from '../../core/net/messages';

/** A flower that the guild collects. */
export class GuildCellInfo {
  CId = 0;
  /** 0: nothing is asked for. */
  FlowerId = 0;
  Count = 0;
  NeedCount = 0;

  setData(cell: CELL): void {
    this.CId = cell.cellId;
    this.FlowerId = cell.itemId;
    this.Count = cell.num;
    this.NeedCount = cell.shelfCount;
  }
}

/** What a member gave to the guild. */
export class GuildDonateLogInfo {
  UserId = 0;
  Gold = 0;
  Diamond = 0;
  Video = 0;
  /** What it brought the guild's funds. */
  Money = 0;

  setData(line: DONATE_LOG): void {
    this.UserId = line.userId;
    this.Gold = line.gold;
    this.Diamond = line.diamond;
    this.Video = line.video;
    this.Money = line.num;
  }
}

export class GuildOrderInfo {
  Id = 0;
  FlowerId = 0;
  Count = 0;
  isHot = false;
  /** It is done. */
  Status = false;

  setData(order: guild.ORDER): void {
    this.Id = order.orderId;
    this.FlowerId = order.itemId;
    this.Count = order.num;
    this.isHot = order.isHot === 1;
    this.Status = order.status === 1;
  }
}

/** A flower pot of the guild. */
export class GuildPlantInfo {
  Level = 0;
  /** 0: the pot is empty. */
  FlowerId = 0;
  /** When it was planted. */
  Time = 0;

  constructor(readonly Index: number) {}

  setData(pot: Omit<GUILD_PLANT, 'indexId'>): void {
    this.Level = pot.level;
    this.FlowerId = pot.itemId;
    this.Time = pot.time;
  }
}

/** A box from which the guild's members take flowers. */
export class GuildShareInfo {
  Index = 0;
  Level = 0;
  FlowerId = 0;
  /** Portions taken. */
  HaveTimes = 0;
  /** When the box was filled. */
  UpTime = 0;
  Status = 0;
  /** Portions put in. */
  MaxTimes = 0;

  setData(box: SHARE): void {
    this.Index = box.indexId;
    this.Level = box.level;
    this.FlowerId = box.itemId;
    this.HaveTimes = box.times;
    this.UpTime = box.time;
    this.Status = box.status;
    this.MaxTimes = box.onShelfCount;
  }
}

export class ShareLogInfo {
  Name = '';
  FlowerId = 0;
  Count = 0;
  Reward: ItemInfo[] = [];
  Time = 0;
  IsNpc = false;

  setData(line: GUILD_SHARE_LOG): void {
    this.Name = line.name;
    this.FlowerId = line.itemId;
    this.Count = line.count;
    this.Reward = ItemInfo.createItemsI(line.rewardItems);
    this.Time = line.time;
    this.IsNpc = line.isNpc === 1;
  }
}

/** One line of the guild's chat. */
export class ChatInfo {
  Id = 0;
  Time = 0;
  Content = '';

  setData(line: CONTENT): void {
    this.Id = line.userId;
    this.Time = line.time;
    this.Content = line.content.replace(/[\r\n]/g, '');
  }
}
