import { StringUtil } from '../../../core/framework/text/stringUtil';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import type { GUILD_INFO, S_GUILD_SHARE_LOG, S_GUILD_SHARE_V2, SHARE } from '../../../core/net/messages';
import { cachePlayer } from '../../../core/session/records/playerRecord';
import { GuildShareInfo, ShareLogInfo } from '../guildRecords';

function recordOf(box: SHARE): GuildShareInfo {
  const record = new GuildShareInfo();
  record.setData(box);
  return record;
}

/** Boxes from which the members take each other's flowers. */
export class Sharing {
  /** How many boxes a member has, and how many portions he may take a day before others are added. */
  MaxShare = 4;
  MaxTimes = 1;
  /** Those that are open to everybody. */
  ShareUnlocked: number[] = [];
  /** What the others have put up today, by member and box. */
  FlowerShareList = new Map<number, Map<number, GuildShareInfo>>();
  MyShare = new Map<number, GuildShareInfo>();
  /** Portions that the player may still take today, and those of them that he bought. */
  ShareGetTimes = 0;
  ShareAddTimes = 0;
  ShareLog: ShareLogInfo[] = [];

  parseShareUnlocked({ shareBox }: GUILD_INFO): void {
    for (const index of Object.values(StringUtil.$jsonToObj(shareBox) ?? {})) this.unlockShare(Number(index));
  }

  unlockShare(index: number): void {
    if (index && !this.ShareUnlocked.includes(index)) this.ShareUnlocked.push(index);
  }

  IsShareUnlock(index: number): boolean {
    return this.ShareUnlocked.includes(index);
  }

  parseShareInfo({ userInfo, guildShareList, num, diamondNum, myShareList }: S_GUILD_SHARE_V2): void {
    for (const user of userInfo) cachePlayer(user);
    this.FlowerShareList = new Map();
    for (const [userId, { data }] of guildShareList) {
      const boxes = data.filter(({ time }) => TimeUtil.IsTheSameDay(time)).map(recordOf);
      if (boxes.length > 0) this.FlowerShareList.set(userId, new Map(boxes.map((box) => [box.Index, box])));
    }
    this.ShareGetTimes = num;
    this.ShareAddTimes = diamondNum;
    for (const box of myShareList) this.parseShareBox(box);
  }

  parseShareBox(box: SHARE | null | undefined): void {
    if (box) this.MyShare.set(box.indexId, recordOf(box));
  }

  parseOtherShareBox(userId: number, box: SHARE | null | undefined): void {
    if (!box) return;
    const boxes = this.FlowerShareList.get(userId) ?? new Map<number, GuildShareInfo>();
    this.FlowerShareList.set(userId, boxes.set(box.indexId, recordOf(box)));
  }

  parseShareLog({ list }: S_GUILD_SHARE_LOG): void {
    this.ShareLog = list.map((line) => {
      const record = new ShareLogInfo();
      record.setData(line);
      return record;
    });
  }
}
