import { Words } from '../../framework/text/words';
import { Msg } from '../../platform/prompt/msg';
import { SDKMgr } from '../../platform/sdkMgr';
import { controllers } from '../controller/controllers';
import { request } from './request';

/** What an edit of the profile changes. */
export const EditType = { name: 1, headFrame: 2, head: 3 } as const;

export const accountRequests = {
  changeUser: request('C_USER_EDIT', (type: number, value: string) => ({ type, value })),
  unlockNPC: request('C_GAME_UNLOCK_NPC', (npc: string) => ({ npc })),
  buildingUnlock: request('C_BUILDDING_UNLOCK', (indexId: number) => ({ indexId }), { oneAtATime: true }),
  bindAccount: request(
    'C_GAME_BIND',
    () => {
      const { currentBindAccount, uname, email, currentBindType } = SDKMgr.me.sdk;
      return { platformId: currentBindAccount, info: JSON.stringify({ uname, email }), type: currentBindType };
    },
    {
      refused() {
        const { main } = controllers;
        if (main.isUpdateWechat) Msg.promptText(Words.profileNotUpdated);
        main.isUpdateWechat = false;
      },
    },
  ),
  bindReward: request('C_GAME_BIND_REWARD', (type: string) => ({ type })),
  onUpdateWechatRequest: request('C_UPDATE_WECHAT_DATA'),
  onCancelAccountRequest: request('C_CANCEL_ACCOUNT', (idCard: string, name: string) => ({ idCard, name }), {
    isOnline: true,
  }),
};
