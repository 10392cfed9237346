import { Mgr } from '../../../core/session/locator/mgr';
import { request } from '../../../core/session/requests/request';
import { removeFirst } from './friendData';

const friend = (friendId: number) => ({ friendId });

export const friendRequests = {
  GetFriendList: request('C_FRIEND_V2'),
  GetFriendApplaictionList: request('C_FRIEND_APPLICATION'),
  GetFriendRecommendList: request('C_FRIEND_RECOMMEND'),
  /** Whoever was asked is no longer recommended. */
  ApplyFriend: request('C_FRIEND_APPLY', (friendIds: number[]) => ({ friendIds }), {
    before(ids) {
      for (const id of ids) removeFirst(Mgr.data.Main.Friend.FriendRList, id);
    },
  }),
  DealFriendApply: request('C_FRIEND_DEAL', (friendIds: number[], accepts: boolean) => ({
    friendIds,
    type: accepts ? 1 : 2,
  })),
  DeleteFriend: request('C_FRIEND_DELETE', friend),
  MarkFriend: request('C_FRIEND_MARKING', friend),
};
