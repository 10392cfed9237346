import type { MainController } from '../../../core/session/controller/mainController';
import type { Feature } from '../../../core/session/feature';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { MainCmd } from '../../../core/ui/notify/names';
import { ExchangeData } from './exchangeData';

const requests = {
  getExchangeInfo: question('C_EXCHANGE_INFO', (activityId: number) => ({ activityId })),
  exchange: request('C_EXCHANGE', (activityId: number, indexId: number, num: number) => ({ activityId, indexId, num })),
};

const replies: Replies<MainController> = {
  S_EXCHANGE_INFO(reply) {
    Mgr.data.Main.Exchange.parseInfo(reply);
    this.dispatch(MainCmd.EXCHANGE_UPDATE);
  },
  S_EXCHANGE(reply) {
    Mgr.data.Main.Exchange.parseExchange(reply);
    const row = Mgr.cfg.row('ExchangeShop', reply.indexId);
    if (row?.activityId === reply.activityId) {
      settle({ costs: row.costItems, rewards: row.rewardItems, times: reply.num });
    }
    this.dispatch(MainCmd.EXCHANGE_UPDATE);
  },
};

/** The shops that exchange one thing for another. */
export const exchange: Feature = {
  models: { Exchange: () => new ExchangeData() },
  requests: { MainController: requests },
  replies: { MainController: replies },
  later: () => import('./screens'),
};

declare module '../../../core/session/models/mainData' {
  interface Models {
    Exchange: ExchangeData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
