/*
 * Describes the requests for rewards, gifts and sign-ins, and those that depend on the host
 * platform. Most name a fixed message; the two subscription requests choose theirs by a function,
 * which gives null on a host that is neither WX nor TT. Busy kinds guard some requests against
 * quick repeats.
 */
import { PlatformEnum } from '../../platform/editions/platformEnum';
import { PlatformConfig } from '../../platform/platformConfig';
import { request } from './request';

/**
 * Object keys are strings in JavaScript, so Number turns them back before the map is built: { 3: 1
 * } becomes a map from the number 3 to 1. Without it, a lookup by number would find nothing.
 */
const answers = (indexIds: Readonly<Record<number, number>>) => ({
  indexIds: new Map(Object.entries(indexIds).map(([index, answer]) => [Number(index), answer])),
});
/**
 * A function and not a constant, so the platform is read at the time of the call and not when the
 * module loads.
 */
const isWechat = () => PlatformConfig.platform === PlatformEnum.PF_WX;
const isTT = () => PlatformConfig.platform === PlatformEnum.PF_TT;

/**
 * Compose takes the item before the target id, although its message lists composeId first; the
 * names in the object, not their order, decide.
 */
export const offerRequests = {
  GetVipReward: request('C_VIP_REWARD'),
  GetVIPShopInfo: request('C_VIP_SHOP_INFO'),
  VIPShopBuy: request('C_VIP_SHOP_BUY', (indexId: number, num: number) => ({ indexId, num })),
  GetVSReward: request('C_SHARE', (itemId: number) => ({ itemId })),
  GetActivityRechargeTimes: request('C_GIFT_SHOP', (activityId: number) => ({ activityId })),
  GetLimitGift: request('C_TIME_LIMITED_TRIGGER_GIFT', (type: number) => ({ type })),
  GetBalloonInfo: request('C_HOT_AIR_BALLOON'),
  GetBalloonReward: request('C_HOT_AIR_BALLOON_REWARD'),
  CodeExchange: request('C_GIFT_CODE_V2', (giftCode: string) => ({ giftCode })),
  Compose: request('C_ITEM_COMPOSE', (itemId: number, composeId: number, num: number) => ({ composeId, itemId, num }), {
    busy: 'type_1422',
  }),
  Login: request('C_DAILY_SIGN_IN', undefined, { busy: 'type_1650' }),
  GetLoginReward: request('C_DAILY_SIGN_REWARD', (indexId: number) => ({ indexId })),
  GetFBReward: request('C_FLOWER_TREASURE_REWARD', (type: number, indexId: number) => ({ type, indexId }), {
    busy: 'type_1520',
  }),
  GetRecord: request('C_RECORD'),
};

/** What only some hosts have. */
export const hostRequests = {
  onSubscribeMessage: request(() => (isWechat() ? 'C_WX_SUBSCRIBE' : isTT() ? 'C_TT_SUBSCRIBE' : null), answers),
  onSubscribeRewardRequest: request(() =>
    isWechat() ? 'C_WX_SUBSCRIBE_REWARD' : isTT() ? 'C_TT_SUBSCRIBE_REWARD' : null,
  ),
  /** 1: subscribed, 2: not. */
  GetTTSub: request('C_TT_FEED_SUBSCRIBE', (type: number, indexIds: number[]) => ({ type, indexIds })),
  getTTSliderBarRewardRequest2: request('C_SIDEBAR_REWARD_V2'),
  getTTCollectRewardRequest: request('C_COLLECT_REWARD'),
  getWxEncryptedData: request('C_GAME_CIRCLE', (encrypted: string, iv: string) => ({ encrypted, iv })),
  getWxGameclubReward: request('C_GAME_CIRCLE_REWARD', (type: number, index: number) => ({ type, index })),
};
