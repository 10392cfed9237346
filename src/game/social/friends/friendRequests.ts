import { Mgr } from '../../../core/session/locator/mgr';
import { question, request } from '../../../core/session/requests/request';
import { removeFirst } from './friendData';

const friend = (friendId: number) => ({ friendId });

export const friendRequests = {
  getFriendList: question('C_FRIEND_V2'),
  getFriendApplaictionList: question('C_FRIEND_APPLICATION'),
  getFriendRecommendList: question('C_FRIEND_RECOMMEND'),
  /** Whoever was asked is no longer recommended. */
  applyFriend: request('C_FRIEND_APPLY', (friendIds: number[]) => ({ friendIds }), {
    before(ids) {
      for (const id of ids) removeFirst(Mgr.data.Main.Friend.friendRList, id);
    },
  }),
  dealFriendApply: request('C_FRIEND_DEAL', (friendIds: number[], accepts: boolean) => ({
    friendIds,
    type: accepts ? 1 : 2,
  })),
  deleteFriend: request('C_FRIEND_DELETE', friend),
  markFriend: request('C_FRIEND_MARKING', friend),
};
