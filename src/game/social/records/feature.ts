import type { S_SOCIAL_MESSAGE } from '../../../core/net/messages';
import type { Feature } from '../../../core/session/feature';
import { question, type RequestMethods } from '../../../core/session/requests/request';
import { MainCmd } from '../../../core/ui/notify/names';

const requests = { getSocialMessage: question('C_SOCIAL_MESSAGE', (type: 'STEAL' | 'TRADE_ITEM') => ({ type })) };

/** What others did with the player's things. */
export const records: Feature = {
  requests: { MainController: requests },
  replies: {
    MainController: {
      S_SOCIAL_MESSAGE(reply) {
        this.dispatch(MainCmd.SOCIAL_UPDATE, reply);
      },
    },
  },
  later: () => import('./screens'),
};

declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
declare module '../../../core/ui/notify/notices' {
  interface NoticeData {
    SOCIAL_UPDATE: S_SOCIAL_MESSAGE;
  }
}
