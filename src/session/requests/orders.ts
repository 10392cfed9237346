/*
 * Describes the requests about orders, flowers, vases, exchanges and the magic building. An entry
 * holds the message name, a function from the caller's arguments to the message's fields, and
 * options such as a busy kind or a condition. The busy kind written here has to match the one that
 * the reply handler clears; otherwise the request stays held until the time limit.
 */
import type { Messages } from '../../net/messages';
import { request } from './request';

/**
 * Three star requests share this, so a change to the fields alters all three messages.
 */
const starFields = (itemId: number, pos: number) => ({ itemId, pos });

/**
 * StartSuperOrder uses type_super_order, which the handler for S_CHALLENGE_ORDER_START_V2 frees;
 * AgainSuperOrder sets no busy kind, though its reply runs the same handler. OrderShopFresh turns
 * its flag into a number: true becomes 1 and false becomes 2, never 0.
 */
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
  FlowerMaker: request('C_IKEBANA_MAKE', (ikebanaId: number, count: number) => ({ ikebanaId, count }), {
    // Gets the same arguments as the function above and returns the count itself, so 0 reads as
    // false and 3 as true.
    when: (_id, count) => count,
    busy: 'type_1150',
  }),
  FlowerUpgrade: request('C_FLOWER_UPGRADE', (itemId: number) => ({ itemId }), { busy: 'type_1138' }),
  GetVaseInfo: request('C_VASE_FLOWER_SPECTRUM'),
  GetVaseReward: request('C_VASE_FLOWER_SPECTRUM_REWARD', (itemId: number, type: number) => ({ itemId, type }), {
    busy: 'type_1154',
  }),
  ActiveFlowerStar: request('C_FLOWER_STAR_ACTIVATION', starFields),
  FreshFlowerStar: request('C_FLOWER_STAR_REFRESH', starFields),
  ChangeFlowerStar: request('C_FLOWER_STAR_REPLACE', starFields),
  getCollectInfo: request('C_COLLECTION'),
  Collect: request('C_COLLECTION_EXCHANGE', (indexId: number) => ({ indexId })),
  GetExchangeInfo: request('C_EXCHANGE_INFO', (activityId: number) => ({ activityId })),
  Exchange: request('C_EXCHANGE', (activityId: number, indexId: number, num: number) => ({ activityId, indexId, num })),
};

/**
 * MagicTradeReward takes a list of positions, so even a single one must be wrapped, as in [2];
 * unlocking and speeding up take a bare number. The type of MagicTradeUp's list is drawn from
 * Messages, so it follows the message definition.
 */
export const magicRequests = {
  GetMagicFriendInfo: request('C_GILDING_HELP_INFO'),
  MagicFriendOpen: request('C_GILDING_HELP_OPEN'),
  MagicFriendOpenBuff: request('C_GILDING_HELP_BONUS'),
  MagicFriendHelp: request('C_GILDING_HELP', (friendId: number) => ({ friendId })),
  GetMagicBookInfo: request('C_GILDING'),
  MagicBookOpen: request('C_GILDING_VARIATION_OPEN', (type: number, quality: number, constellationId: number) => ({
    type,
    quality,
    constellationId,
  })),
  GetMagicBookLog: request('C_GILDING_VARIATION_LOG'),
  MagicBookUpgrade: request('C_GILDING_VARIATION_UPGRADE', (itemId: number) => ({ itemId })),
  GetMagicTradeInfo: request('C_GILDING_PRAYER'),
  MagicTradeUnlock: request('C_GILDING_PRAYER_UNLOCK', (pos: number) => ({ pos })),
  MagicTradeUp: request('C_GILDING_PRAYER_SALE', (list: Messages['C_GILDING_PRAYER_SALE']['list']) => ({ list })),
  MagicTradeSpeed: request('C_GILDING_PRAYER_SPEEDUP', (pos: number) => ({ pos })),
  MagicTradeReward: request('C_GILDING_PRAYER_REWARD', (pos: number[]) => ({ pos })),
  MagicExchange: request('C_GILDING_EXCHANGE', (id: number, num: number) => ({ id, num })),
};
