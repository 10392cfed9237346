import { question, request } from '../../core/session/requests/request';

export const orderRequests = {
  freshOrder: request('C_FLOWER_ORDER_REFRESH'),
  completeOrder: request('C_FLOWER_ORDER_COMMIT', undefined, { oneAtATime: true }),
  getOrderShopInfo: question('C_FLOWER_MARKET_INFO'),
  /** A new train comes by itself when its time has come; the player pays for an earlier one. */
  orderShopFresh: request('C_FLOWER_MARKET_REFRESH', (isAuto: boolean) => ({ isAuto: isAuto ? 1 : 2 })),
  /** Nobody hands over for goods that he has just had replaced: others may be asked for by now. */
  orderShopComplete: request('C_FLOWER_MARKET_COMMIT', undefined, { oneAtATime: 'C_FLOWER_MARKET_REFRESH' }),
  npcOrderFresh: request('C_CUSTOMER_ORDER_REFRESH', (indexIds: number[]) => ({ indexIds })),
  npcOrderDeal: request('C_CUSTOMER_ORDER_DEAL', (indexId: number, type: number) => ({ indexId, type }), {
    oneAtATime: true,
  }),
  startSuperOrder: request('C_CHALLENGE_ORDER_START_V2', undefined, { oneAtATime: true }),
  freshSuperOrder: request('C_CHALLENGE_ORDER_REFRESH', undefined, { oneAtATime: true }),
  completeSuperOrder: request('C_CHALLENGE_ORDER_COMPLETE', undefined, { oneAtATime: 'C_CHALLENGE_ORDER_REFRESH' }),
  getSuperOrderReward: request('C_CHALLENGE_ORDER_REWARD'),
  againSuperOrder: request('C_CHALLENGE_ORDER_AGAIN_V2'),
  getCollectInfo: question('C_COLLECTION'),
  collect: request('C_COLLECTION_EXCHANGE', (indexId: number) => ({ indexId })),
};
