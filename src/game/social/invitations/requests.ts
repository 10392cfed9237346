import { ItemInfo } from '../../../core/config/itemInfo';
import type { MainController } from '../../../core/session/controller/mainController';
import { Mgr } from '../../../core/session/locator/mgr';
import { settingItems } from '../../../core/session/records/setting';
import type { Replies } from '../../../core/session/replies/replies';
import { request } from '../../../core/session/requests/request';
import { MainCmd } from '../../../core/ui/notify/names';

function grant(items: ItemInfo[]): void {
  Mgr.data.AddItems(items);
  Mgr.ani.ShowItemsGet(items);
}

const inviteReward = (id: number) => ItemInfo.createItemsC(Mgr.cfg.row('InviteFriendsReward', id)?.rewardItems);

/** Players who invite others, and those who were invited. */
export const invitationRequests = {
  GetIFriendInfo: request('C_INVITE_FRIEND'),
  GetIFriendLevelReward: request('C_RECEIVE_INVITE_LV_REWARD', (indexId: number) => ({ indexId })),
  RemoveIFriend: request('C_REMOVE_BE_INVITED', (friendsId: number) => ({ friendsId })),
  GetIFriendDailyReward: request('C_RECEIVE_INVITE_DAY_REWARD', (indexId: number) => ({ indexId })),
  IFriendBe: request('C_BE_INVITED', (inviteCode: string) => ({ inviteCode })),
  GetIFriendBeReward: request('C_RECEIVE_BE_INVITE_REWARD'),
};

export const invitationReplies: Replies<MainController> = {
  S_INVITE_FRIEND(reply) {
    Mgr.data.Main.Friend.parseIFriendInfo(reply);
    this.dispatch(MainCmd.IFRIEND_UPDATE);
  },
  S_RECEIVE_INVITE_LV_REWARD({ indexId }) {
    if (!indexId) return;
    Mgr.data.Main.Friend.AddIReward(indexId);
    grant(inviteReward(indexId));
    this.dispatch(MainCmd.IFRIEND_UPDATE);
  },
  S_RECEIVE_INVITE_DAY_REWARD({ indexId }) {
    if (!indexId) return;
    Mgr.data.Main.Friend.AddIDailyReward(indexId);
    grant(inviteReward(indexId));
    this.dispatch(MainCmd.IFRIEND_UPDATE);
  },
  S_REMOVE_BE_INVITED({ friendsId }) {
    if (!friendsId) return;
    Mgr.data.Main.Friend.RemoveIFriend(friendsId);
    this.dispatch(MainCmd.IFRIEND_UPDATE);
  },
  S_BE_INVITED({ inviteBe }) {
    if (!inviteBe) return;
    Mgr.data.Main.Friend.IBeCode = inviteBe;
    this.dispatch(MainCmd.IFRIEND_UPDATE);
  },
  S_RECEIVE_BE_INVITE_REWARD({ status }) {
    if (!status) return;
    Mgr.data.Main.Friend.IBeReward = true;
    grant(settingItems('InviteReward'));
    this.dispatch(MainCmd.IFRIEND_UPDATE);
  },
};
