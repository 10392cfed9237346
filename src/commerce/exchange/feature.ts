import { ItemKind } from '../../config/ids';
import type { MainController } from '../../session/controller/mainController';
import type { Feature } from '../../session/feature';
import { Mgr } from '../../session/locator/mgr';
import { ItemInfo } from '../../session/records/itemInfo';
import type { Replies } from '../../session/replies/replies';
import { type RequestMethods, request } from '../../session/requests/request';
import { MainCmd } from '../../ui/notify/names';
import { ExchangeData } from './exchangeData';

const requests = {
  GetExchangeInfo: request('C_EXCHANGE_INFO', (activityId: number) => ({ activityId })),
  Exchange: request('C_EXCHANGE', (activityId: number, indexId: number, num: number) => ({ activityId, indexId, num })),
};

const replies: Replies<MainController> = {
  S_EXCHANGE_INFO(reply) {
    Mgr.data.Main.Exchange.parseInfo(reply);
    this.dispatch(MainCmd.EXCHANGE_UPDATE);
  },
  S_EXCHANGE(reply) {
    Mgr.data.Main.Exchange.parseExchange(reply);
    const row = Mgr.cfg.getExchangeShopCfgById(reply.indexId);
    if (row?.activityId === reply.activityId) {
      const { num } = reply;
      Mgr.data.RemoveItems(ItemInfo.createItemsC(row.costItems, num));
      const rewards = ItemInfo.createItemsC(row.rewardItems, num);
      const kind = rewards[0] && Mgr.cfg.GetItemCfg(rewards[0].Id)?.type;
      const isSpecial = kind === ItemKind.FlowerCard || kind === ItemKind.Vase;
      if (!isSpecial) Mgr.ani.ShowItemsGet(rewards);
      Mgr.data.AddItems(rewards);
      if (isSpecial) Mgr.ani.ShowAlert(rewards);
    }
    this.dispatch(MainCmd.EXCHANGE_UPDATE);
  },
};

/** The shops that exchange one thing for another. */
export const exchange: Feature = {
  models: { Exchange: () => new ExchangeData() },
  requests: { MainController: requests },
  replies: { MainController: replies },
};

declare module '../../session/models/mainData' {
  interface Models {
    Exchange: ExchangeData;
  }
}
declare module '../../session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
