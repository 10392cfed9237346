/*
 * Describes the requests about outfits, research, cultivation and flower beds as data. An entry
 * pairs a message name with a function that turns the caller's arguments into the message's
 * fields, and may add a busy kind that holds back a second request until the reply or the time
 * limit frees it.
 */
import { request } from './request';

/**
 * Arguments are matched by position, and several are plain numbers, so a swapped pair still
 * compiles: FlowerBedSell(2, 7, 5) means bed index 2, item 7, 5 pieces.
 */
export const farmingRequests = {
  DressReplace: request('C_TOFT_REPLACE', (itemIds: number[]) => ({ itemIds })),
  DressBuy: request('C_TOFT_BUY', (itemIds: number[]) => ({ itemIds })),
  DressReward: request('C_TOFT_REWARD', (indexId: number) => ({ indexId })),
  TechnologyGetInfo: request('C_CULTIVATE_RESEARCH_INFO', undefined, { busy: 'type_1194', isSilent: true }),
  TechnologyClearCD: request('C_CULTIVATE_RESEARCH_CLEAR_CD'),
  TechnologyResearch: request('C_CULTIVATE_RESEARCH_START', (num: number) => ({ num })),
  TechnologyGetReward: request('C_CULTIVATE_RESEARCH_REWARD'),
  CultivateInfo: request('C_CULTIVATE_INFO'),
  CultivatePlant: request('C_CULTIVATE_PLANT', (itemId: number) => ({ itemId }), { busy: 'type_1114' }),
  CultivateSpeedUp: request('C_CULTIVATE_SPEEDUP', undefined, { busy: 'type_1116' }),
  CultivateHarvest: request('C_CULTIVATE_HARVEST', undefined, { busy: 'type_1118' }),
  CultivateBuy: request('C_CULTIVATE_REPAIR', (flowerId: number, itemId: number) => ({ flowerId, itemId }), {
    busy: 'type_1120',
  }),
  GetCultivateShopInfo: request('C_CULTIVATE_SHOP'),
  FreshCultivateShop: request('C_CULTIVATE_SHOP_REFRESH'),
  CultivateShopBuy: request('C_CULTIVATE_SHOP_BUY', (pos: number) => ({ pos })),
  FlowerBedUnlock: request('C_FLOWERBED_UNLOCK', (indexId: number) => ({ indexId })),
  FlowerBedSell: request('C_FLOWERBED_ON_SHELF', (indexId: number, itemId: number, num: number) => ({
    indexId,
    itemId,
    num,
  })),
  FlowerBedUnSell: request('C_FLOWERBED_OFF_SHELF', (indexId: number) => ({ indexId })),
  FlowerBedReward: request('C_FLOWERBED_REWARD', (indexId: number) => ({ indexId }), { busy: 'type_1162' }),
};
