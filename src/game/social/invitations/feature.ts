import { ActAndFunType } from '../../../core/config/ids';
import { controllers } from '../../../core/session/controller/controllers';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import type { RequestMethods } from '../../../core/session/requests/request';
import { MainCmd } from '../../../core/ui/notify/names';
import { dailyGift, levelGifts } from './gifts';
import { invitationReplies, invitationRequests } from './requests';

const { INVITE_FRIEND } = ActAndFunType;

function hasGift(): boolean {
  const { Friend } = Mgr.data.Main;
  const rows = Mgr.cfg.rows('InviteFriendsReward');
  const today = dailyGift(rows, Friend.iLevel);
  const open = levelGifts(rows).filter(({ indexId }) => !Friend.isIReward(indexId));
  if (today && !Friend.isIDailyReward(today.indexId)) open.push(today);
  return open.some(({ target }) => target <= Friend.iLevel);
}

/** Players bring others into the game, and get something for it. */
export const invitations: Feature = {
  requests: { MainController: invitationRequests },
  replies: { MainController: invitationReplies },
  firstRequests: [() => Mgr.way.checkOpen(INVITE_FRIEND) && controllers.main.getIFriendInfo()],
  iconDots: { [INVITE_FRIEND]: { on: [MainCmd.IFRIEND_UPDATE], isDue: hasGift } },
  later: () => import('./screens'),
};

declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof invitationRequests> {}
}
