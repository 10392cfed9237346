/*
 * Asks for the messages about what others did and passes the answer on. Nothing is stored on the
 * way: the reply travels with SOCIAL_UPDATE, so a screen has to listen before it asks.
 */
import type { S_SOCIAL_MESSAGE } from '../../net/messages';
import type { MainController } from '../../session/controller/mainController';
import type { Feature } from '../../session/feature';
import type { Replies } from '../../session/replies/replies';
import { type RequestMethods, request } from '../../session/requests/request';
import { MainCmd } from '../../ui/notify/names';

const requests = { GetSocialMessage: request('C_SOCIAL_MESSAGE', (type: 'STEAL' | 'TRADE_ITEM') => ({ type })) };

/**
 * The same notice goes out whichever type was asked for; the handler doesn't tell steals from
 * trades.
 */
const replies: Replies<MainController> = {
  S_SOCIAL_MESSAGE(reply) {
    this.dispatch(MainCmd.SOCIAL_UPDATE, reply);
  },
};

/** What others did with the player's things. */
export const records: Feature = {
  requests: { MainController: requests },
  replies: { MainController: replies },
  later: () => import('./screens'),
};

declare module '../../session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
/**
 * Ties the notice to its payload, so that listeners get the message typed.
 */
declare module '../../ui/notify/notices' {
  interface NoticeData {
    SOCIAL_UPDATE: S_SOCIAL_MESSAGE;
  }
}
