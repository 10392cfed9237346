import { ItemKind, ProfileType } from '../../core/config/ids';
import type { Feature } from '../../core/session/feature';
import { Mgr } from '../../core/session/locator/mgr';
import { type RequestMethods, request } from '../../core/session/requests/request';
import { Edispatch } from '../../core/ui/notify/edispatch';
import { MainCmd } from '../../core/ui/notify/names';
import { decorationReplies } from './decorationReplies';

const decorationRequests = {
  dressReplace: request('C_TOFT_REPLACE', (itemIds: number[]) => ({ itemIds })),
  dressBuy: request('C_TOFT_BUY', (itemIds: number[]) => ({ itemIds })),
  dressReward: request('C_TOFT_REWARD', (indexId: number) => ({ indexId })),
};

/** How the shop looks. */
export const decoration: Feature = {
  requests: { MainController: decorationRequests },
  replies: { MainController: decorationReplies },
  profile(records) {
    const { User } = Mgr.data;
    User.dressRewards = records.list(ProfileType.USER_INFO_TYPE_TOFT_GROUP_REWARD);
    User.loadDressPoint(records.number(ProfileType.USER_INFO_TYPE_TRIMMING_INFO));
  },
  onItem(itemId) {
    if (Mgr.cfg.row('Item', itemId)?.type !== ItemKind.Dress) return;
    Mgr.data.updateDressPoint(true);
    Edispatch.me.dispatch(MainCmd.DRESS_UPDATE);
  },
  later: () => import('./screens'),
};

declare module '../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof decorationRequests> {}
}
declare module '../../core/ui/notify/notices' {
  interface NoticeData {
    /** How many pieces were changed, if any. */
    DRESS_UPDATE: number | undefined;
  }
}
