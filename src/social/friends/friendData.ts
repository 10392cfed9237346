import type {
  S_FRIEND_APPLICATION,
  S_FRIEND_DELETE,
  S_FRIEND_RECOMMEND,
  S_FRIEND_V2,
  S_INVITE_FRIEND,
} from '../../net/messages';
import type { FriendInfo } from './friendInfo';

/** The player's friends, who wants to be one, and who was invited. There are none yet. */
export class FriendData {
  FriendList: FriendInfo[] = [];
  /** Those who ask. */
  FriendAList: FriendInfo[] = [];
  getFriends(): FriendInfo[] {
    return this.FriendList;
  }
  FriendStealChange(_friendId: number): void {}
  removeRecommended(_ids: readonly number[]): void {}
  parseFriendList(_friends: S_FRIEND_V2): void {}
  parseFriendAList(_applications: S_FRIEND_APPLICATION): void {}
  parseFriendRList(_recommended: S_FRIEND_RECOMMEND): void {}
  parseFriendDelete(_deleted: S_FRIEND_DELETE): void {}

  /** The code of whoever has invited the player, and whether its reward was taken. */
  IBeCode = '';
  IBeReward = false;
  parseIFriendInfo(_invited: S_INVITE_FRIEND): void {}
  AddIReward(_rewardId: number): void {}
  AddIDailyReward(_rewardId: number): void {}
  RemoveIFriend(_friendId: number): void {}
}
