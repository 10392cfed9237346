import type {
  Friend,
  S_FRIEND_APPLICATION,
  S_FRIEND_DELETE,
  S_FRIEND_RECOMMEND,
  S_FRIEND_V2,
} from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { filled } from '../../../core/session/records/filled';
import { FriendInfo } from './friendInfo';

type People = readonly Friend[];

/** Takes the place of what stood in the list: others hold it. */
function refill(list: FriendInfo[], people: People): void {
  list.splice(0, list.length, ...people.map((friend) => filled(FriendInfo, friend)));
}

export function removeFirst(list: FriendInfo[], id: number): void {
  const at = list.findIndex((one) => one.id === id);
  if (at >= 0) list.splice(at, 1);
}

/** The player's friends, who wants to be one, and who might become one. */
export class FriendData {
  readonly friendList: FriendInfo[] = [];
  /** Those who ask. */
  readonly friendAList: FriendInfo[] = [];
  /** Those who are recommended. */
  readonly friendRList: FriendInfo[] = [];

  parseFriendList({ data }: S_FRIEND_V2): void {
    refill(this.friendList, data);
    for (const { id } of this.friendList) Mgr.data.Main.addFriend(id);
  }

  parseFriendAList({ data }: S_FRIEND_APPLICATION): void {
    refill(this.friendAList, data);
  }

  parseFriendRList({ data }: S_FRIEND_RECOMMEND): void {
    refill(this.friendRList, data);
  }

  parseFriendDelete({ friendId }: S_FRIEND_DELETE): void {
    if (!friendId) return;
    Mgr.data.Main.deleteFriend(friendId);
    removeFirst(this.friendList, friendId);
  }

  /** Nothing is left to steal there. */
  friendStealChange(friendId: number): void {
    for (const friend of this.friendList) if (friend.id === friendId) friend.canSteal = false;
  }
}
