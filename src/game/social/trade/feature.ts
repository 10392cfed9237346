import { ProfileType, VideoEnum } from '../../../core/config/ids';
import type { S_TRADEITE_ONSHELF, S_TRADEITE_TRANSACTION } from '../../../core/net/messages';
import { controllers } from '../../../core/session/controller/controllers';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { whole } from '../../../core/session/records/numbers';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { MainCmd } from '../../../core/ui/notify/names';
import { TradeData } from './tradeData';
import { tradeReplies } from './tradeReplies';

const place = (pos: number) => ({ pos });

const requests = {
  getTradeInfo: question('C_TRADEITE_INFO'),
  tradeUp: request(
    'C_TRADEITE_ONSHELF',
    (pos: number, itemId: number, num: number, price: number, isLocked: boolean, password?: number) => ({
      pos,
      itemId,
      num,
      price,
      ...(isLocked && password !== undefined && { password }),
    }),
  ),
  tradeOff: request('C_TRADEITE_OFFSHELF', place),
  tradeUnlock: request('C_TRADEITE_UNLOCK', place),
  tradeBuyTimes: request('C_TRADEITE_BUY_COUNT', place),
  getTradeFriendShopList: question('C_TRADEITE_FRIEND_SHOP'),
  tradeBuy: request(
    'C_TRADEITE_TRANSACTION',
    (friendId: number, pos: number, password?: number) => ({ friendId, pos, ...(password && { password }) }),
    {
      // Nor does anybody buy by an old list what only the new one tells.
      oneAtATime: 'C_TRADEITE_FRIEND_SHOP',
      before(friendId) {
        Mgr.data.Main.Trade.seller = friendId;
      },
      // Something else may lie there now.
      refused: () => controllers.main.getTradeFriendShopList(),
    },
  ),
  tradeSell: request('C_TRADEITE_DUMPING', (itemId: number) => ({ itemId })),
};

/** Players sell flowers to each other. */
export const trade: Feature = {
  models: { Trade: () => new TradeData() },
  requests: { MainController: requests },
  replies: { MainController: tradeReplies },
  videos: {
    [VideoEnum.stall]({ param }) {
      const pos = whole(param);
      const { Trade } = Mgr.data.Main;
      Trade.addVideoTimes(pos);
      const needed = Mgr.cfg.row('TradeIte', pos)?.videoNum ?? Number.POSITIVE_INFINITY;
      if (Trade.getVideoTimes(pos) >= needed) this.tradeUnlock(pos);
      else this.dispatch(MainCmd.TRADE_UPDATE);
    },
  },
  profile(records) {
    const { Trade } = Mgr.data.Main;
    Trade.clearVideoTimes();
    for (const [pos, count] of records.entries(ProfileType.USER_INFO_TYPE_TRADEITE_VIDEO))
      Trade.setVideoTimes(Number(pos), Number(count));
  },
  later: () => import('./screens'),
};

declare module '../../../core/session/models/mainData' {
  interface Models {
    Trade: TradeData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
declare module '../../../core/ui/notify/notices' {
  interface NoticeData {
    TRADE_UP_UPDATE: S_TRADEITE_ONSHELF;
    TRADE_SHOP_BUY_UPDATE: S_TRADEITE_TRANSACTION;
  }
}
