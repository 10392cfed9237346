/*
 * Describes the requests about friends. Each names its message and, where that has content, a
 * function that builds the body from the caller's arguments. Some add a `before` step that works
 * on local state with those same arguments; visiting and going home send the same message and
 * differ in this step.
 */
import { Mgr } from '../../session/locator/mgr';
import { request } from '../../session/requests/request';
import type { FriendInfo } from './friendInfo';

/**
 * Body for requests that carry a single id: friend(7) gives { friendId: 7 }.
 */
const friend = (friendId: number) => ({ friendId });

export const friendRequests = {
  GetSocialMessage: request('C_SOCIAL_MESSAGE', (type: 'STEAL' | 'TRADE_ITEM') => ({ type })),
  VisitFriend: request('C_VISIT_INIT', ({ Id }: FriendInfo) => ({ friendId: Id }), {
    // Gets the caller's FriendInfo and not the body, so the whole record is kept although only its
    // Id is sent.
    before(visited) {
      Mgr.data.Main.Home.visitFriend = visited;
      Mgr.actor.hideNpc();
    },
  }),
  /** Takes the player's own id. */
  onGoHomeRequest: request('C_VISIT_INIT', friend, {
    // The counterpart of the step in VisitFriend: a null visitFriend means that nobody is visited.
    before() {
      Mgr.data.Main.Home.visitFriend = null;
      Mgr.actor.showNpc();
    },
  }),
  GetFriendList: request('C_FRIEND_V2'),
  GetFriendApplaictionList: request('C_FRIEND_APPLICATION'),
  GetFriendRecommendList: request('C_FRIEND_RECOMMEND'),
  /** Whoever was asked is no longer recommended. */
  ApplyFriend: request('C_FRIEND_APPLY', (friendIds: number[]) => ({ friendIds }), {
    before: (ids) => Mgr.data.Main.Friend.removeRecommended(ids),
  }),
  DealFriendApply: request('C_FRIEND_DEAL', (friendIds: number[], accepts: boolean) => ({
    friendIds,
    type: accepts ? 1 : 2,
  })),
  DeleteFriend: request('C_FRIEND_DELETE', friend),
  MarkFriend: request('C_FRIEND_MARKING', friend),
  GetFriendInfo: request('C_FLOWER_HALL_FRIEND', friend),
};
