import type { Friend } from '../../../core/net/messages';
import { cachePlayer, PlayerRecord } from '../../../core/session/records/playerRecord';

export class FriendInfo extends PlayerRecord {
  isMarking = false;
  /** The friend's garden has something to steal. */
  canSteal = false;
  /** The friend's magic garden can be helped. */
  canHelp = false;

  /** A player who was met elsewhere. */
  static of(id: number): FriendInfo {
    return Object.assign(new FriendInfo(), { id });
  }

  setData(friend: Friend): void {
    this.id = friend.userId;
    this.isMarking = friend.isMarking === 1;
    this.canSteal = friend.isSteal === 1;
    this.canHelp = friend.isHelp;
    cachePlayer(friend);
  }
}
