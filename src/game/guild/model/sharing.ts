import { StringUtil } from '../../../core/framework/text/stringUtil';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import type {
  GUILD_INFO,
  GUILD_SHARE_LOG,
  S_GUILD_SHARE_LOG,
  S_GUILD_SHARE_V2,
  SHARE,
} from '../../../core/net/messages';
import { cachePlayer } from '../../../core/session/records/playerRecord';

/** Boxes from which the members take each other's flowers. */
export class Sharing {
  /** Those that are open to everybody. */
  shareUnlocked: number[] = [];
  /** What the others have put up today, by member and box. */
  flowerShareList = new Map<number, Map<number, SHARE>>();
  myShare = new Map<number, SHARE>();
  /** Portions that the player may still take today, and those of them that he bought. */
  shareGetTimes = 0;
  shareAddTimes = 0;
  shareLog: GUILD_SHARE_LOG[] = [];

  parseShareUnlocked({ shareBox }: GUILD_INFO): void {
    for (const index of Object.values(StringUtil.$jsonToObj(shareBox) ?? {})) this.unlockShare(Number(index));
  }

  unlockShare(index: number): void {
    if (index && !this.shareUnlocked.includes(index)) this.shareUnlocked.push(index);
  }

  isShareUnlock(index: number): boolean {
    return this.shareUnlocked.includes(index);
  }

  parseShareInfo({ userInfo, guildShareList, num, diamondNum, myShareList }: S_GUILD_SHARE_V2): void {
    for (const user of userInfo) cachePlayer(user);
    this.flowerShareList = new Map();
    for (const [userId, { data }] of guildShareList) {
      const boxes = data.filter(({ time }) => TimeUtil.isTheSameDay(time));
      if (boxes.length > 0) this.flowerShareList.set(userId, new Map(boxes.map((box) => [box.indexId, box])));
    }
    this.shareGetTimes = num;
    this.shareAddTimes = diamondNum;
    for (const box of myShareList) this.parseShareBox(box);
  }

  parseShareBox(box: SHARE | null | undefined): void {
    if (box) this.myShare.set(box.indexId, box);
  }

  parseOtherShareBox(userId: number, box: SHARE | null | undefined): void {
    if (!box) return;
    const boxes = this.flowerShareList.get(userId) ?? new Map<number, SHARE>();
    this.flowerShareList.set(userId, boxes.set(box.indexId, box));
  }

  parseShareLog({ list }: S_GUILD_SHARE_LOG): void {
    this.shareLog = list;
  }
}
