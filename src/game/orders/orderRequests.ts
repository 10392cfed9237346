import { paid, request } from '../../core/session/requests/request';

export const orderRequests = {
  FreshOrder: request('C_FLOWER_ORDER_REFRESH'),
  CompleteOrder: request('C_FLOWER_ORDER_COMMIT', undefined, { busy: 'type_1172' }),
  GetOrderShopInfo: request('C_FLOWER_MARKET_INFO'),
  /** A new train comes by itself when its time has come; the player pays for an earlier one. */
  OrderShopFresh: request('C_FLOWER_MARKET_REFRESH', (isAuto: boolean) => ({ isAuto: isAuto ? 1 : 2 })),
  OrderShopComplete: request('C_FLOWER_MARKET_COMMIT'),
  NPCOrderFresh: request('C_CUSTOMER_ORDER_REFRESH', (indexIds: number[]) => ({ indexIds })),
  NPCOrderDeal: request('C_CUSTOMER_ORDER_DEAL', (indexId: number, type: number) => ({ indexId, type }), {
    busy: 'type_1166',
  }),
  StartSuperOrder: request('C_CHALLENGE_ORDER_START_V2', undefined, { busy: 'type_super_order' }),
  FreshSuperOrder: request('C_CHALLENGE_ORDER_REFRESH', undefined, { busy: 'type_1186' }),
  CompleteSuperOrder: request('C_CHALLENGE_ORDER_COMPLETE', undefined, { busy: 'type_1188' }),
  GetSuperOrderReward: request('C_CHALLENGE_ORDER_REWARD'),
  AgainSuperOrder: request('C_CHALLENGE_ORDER_AGAIN_V2'),
  getCollectInfo: request('C_COLLECTION'),
  Collect: request('C_COLLECTION_EXCHANGE', (indexId: number) => ({ indexId }), paid),
};
