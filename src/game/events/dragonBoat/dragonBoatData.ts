import { ItemInfo } from '../../../core/config/itemInfo';
import type { S_DRAGON_BOAT, S_MONOPOLY } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';

const idsIn = (list: string): number[] => list.split(',').filter(Boolean).map(Number);

/** Where the player's boat is, and what he did for the song of the festival. Times are the server's (ms), 0 for never. */
export class DragonBoatData {
  /** What counts for the ranks. */
  Point = 0;
  /** The map, and the cell on it. */
  Type = 0;
  Index = 0;
  /** All dice that were thrown. */
  Cost = 0;
  PlayTime = 0;
  PlayCount = 0;
  ShareCount = 0;
  ShareTime = 0;
  /** 1 when the reward for hearing the song first was taken. */
  PlayStatus = 0;
  /** What a game or a story on the river has brought, until the server has given it. */
  claim: { activityId: number; indexId: number } | null = null;

  parseMapInfo({ itemIds, myPoint, type, girdId, costNum }: S_MONOPOLY): void {
    Mgr.data.SetItems(ItemInfo.createItemsI(itemIds));
    Object.assign(this, { Point: myPoint, Type: type, Index: girdId, Cost: costNum });
  }

  parseInfo({ activityId, itemIds, myPoint, playTime, playTotal, info }: S_DRAGON_BOAT): void {
    Mgr.data.SetItems(ItemInfo.createItemsI(itemIds));
    this.Point = myPoint;
    if (!info) {
      Object.assign(this, { ShareCount: 0, ShareTime: 0, PlayStatus: 0, PlayTime: 0, PlayCount: 0 });
      return;
    }
    const { shareCount, time, playStatus, signCount, reSignCount, signInfo, status } = info;
    Object.assign(this, { PlayTime: playTime, PlayCount: playTotal });
    Object.assign(this, { ShareCount: shareCount, ShareTime: time, PlayStatus: playStatus });
    const { Activity } = Mgr.data;
    for (const taken of [info.shareReward, info.reward, info.signReward]) {
      for (const id of idsIn(taken)) Activity.AddGetted(activityId, id);
    }
    Activity.SetLoginCount(activityId, signCount);
    Activity.SetReloginCount(activityId, reSignCount);
    for (const id of idsIn(signInfo)) Activity.AddLogin(activityId, id);
    if (status === 1) Activity.AddStoryId(activityId);
  }
}
