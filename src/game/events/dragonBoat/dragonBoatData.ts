import { ItemInfo } from '../../../core/config/itemInfo';
import type { S_DRAGON_BOAT, S_MONOPOLY } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';

const idsIn = (list: string): number[] => list.split(',').filter(Boolean).map(Number);

/** Where the player's boat is, and what he did for the song of the festival. Times are the server's (ms), 0 for never. */
export class DragonBoatData {
  /** The server has told how the player stands. */
  isKnown = false;
  /** What counts for the ranks. */
  point = 0;
  /** The map, and the cell on it. */
  type = 0;
  index = 0;
  /** All dice that were thrown. */
  cost = 0;
  playTime = 0;
  playCount = 0;
  shareCount = 0;
  shareTime = 0;
  /** 1 when the reward for hearing the song first was taken. */
  playStatus = 0;
  /** What a game or a story on the river has brought, until the server has given it. */
  claim: { activityId: number; indexId: number } | null = null;

  parseMapInfo({ itemIds, myPoint, type, girdId, costNum }: S_MONOPOLY): void {
    Mgr.data.setItems(ItemInfo.createItemsI(itemIds));
    Object.assign(this, { point: myPoint, type: type, index: girdId, cost: costNum });
  }

  parseInfo({ activityId, itemIds, myPoint, playTime, playTotal, info }: S_DRAGON_BOAT): void {
    Mgr.data.setItems(ItemInfo.createItemsI(itemIds));
    this.point = myPoint;
    this.isKnown = true;
    if (!info) {
      Object.assign(this, { shareCount: 0, shareTime: 0, playStatus: 0, playTime: 0, playCount: 0 });
      return;
    }
    const { shareCount, time, playStatus, signCount, reSignCount, signInfo, status } = info;
    Object.assign(this, { playTime: playTime, playCount: playTotal });
    Object.assign(this, { shareCount: shareCount, shareTime: time, playStatus: playStatus });
    const { Activity } = Mgr.data;
    for (const taken of [info.shareReward, info.reward, info.signReward]) {
      for (const id of idsIn(taken)) Activity.addTaken(activityId, id);
    }
    Activity.setLoginCount(activityId, signCount);
    Activity.setReloginCount(activityId, reSignCount);
    for (const id of idsIn(signInfo)) Activity.addLogin(activityId, id);
    if (status === 1) Activity.addStoryId(activityId);
  }
}
