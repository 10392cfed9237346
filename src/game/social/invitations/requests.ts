import { ItemInfo } from '../../../core/config/itemInfo';
import { controllers } from '../../../core/session/controller/controllers';
import type { MainController } from '../../../core/session/controller/mainController';
import { Mgr } from '../../../core/session/locator/mgr';
import { settingItems } from '../../../core/session/records/setting';
import type { Replies } from '../../../core/session/replies/replies';
import { question, request } from '../../../core/session/requests/request';
import { MainCmd } from '../../../core/ui/notify/names';

function grant(items: ItemInfo[]): void {
  Mgr.data.addItems(items);
  Mgr.ani.showItemsGet(items);
}

const inviteReward = (id: number) => ItemInfo.createItemsC(Mgr.cfg.row('InviteFriendsReward', id)?.rewardItems);

/** Friends may have risen since the page came, or left the game: another gift is due now. */
const byLevel = { refused: () => controllers.main.getIFriendInfo() };

/** Players who invite others, and those who were invited. */
export const invitationRequests = {
  getIFriendInfo: question('C_INVITE_FRIEND'),
  getIFriendLevelReward: request('C_RECEIVE_INVITE_LV_REWARD', (indexId: number) => ({ indexId }), byLevel),
  removeIFriend: request('C_REMOVE_BE_INVITED', (friendsId: number) => ({ friendsId })),
  getIFriendDailyReward: request('C_RECEIVE_INVITE_DAY_REWARD', (indexId: number) => ({ indexId }), byLevel),
  iFriendBe: request('C_BE_INVITED', (inviteCode: string) => ({ inviteCode })),
  getIFriendBeReward: request('C_RECEIVE_BE_INVITE_REWARD'),
};

export const invitationReplies: Replies<MainController> = {
  S_INVITE_FRIEND(reply) {
    Mgr.data.Main.Invitation.parse(reply);
    this.dispatch(MainCmd.IFRIEND_UPDATE);
  },
  S_RECEIVE_INVITE_LV_REWARD({ indexId }) {
    if (!indexId) return;
    Mgr.data.Main.Invitation.taken.push(indexId);
    grant(inviteReward(indexId));
    this.dispatch(MainCmd.IFRIEND_UPDATE);
  },
  S_RECEIVE_INVITE_DAY_REWARD({ indexId }) {
    if (!indexId) return;
    Mgr.data.Main.Invitation.takenToday.push(indexId);
    grant(inviteReward(indexId));
    this.dispatch(MainCmd.IFRIEND_UPDATE);
  },
  S_REMOVE_BE_INVITED({ friendsId }) {
    if (!friendsId) return;
    const { Invitation } = Mgr.data.Main;
    Invitation.friends = Invitation.friends.filter((id) => id !== friendsId);
    this.dispatch(MainCmd.IFRIEND_UPDATE);
    // The level falls with him.
    this.getIFriendInfo();
  },
  S_BE_INVITED({ inviteBe }) {
    if (!inviteBe) return;
    Mgr.data.Main.Invitation.by = inviteBe;
    this.dispatch(MainCmd.IFRIEND_UPDATE);
  },
  S_RECEIVE_BE_INVITE_REWARD({ status }) {
    if (!status) return;
    Mgr.data.Main.Invitation.isRewarded = true;
    grant(settingItems('InviteReward'));
    this.dispatch(MainCmd.IFRIEND_UPDATE);
  },
};
