import { Busy } from '../../core/session/requests/busy';
import { question, request } from '../../core/session/requests/request';

/** What brings other offers. */
const offering = ['C_CULTIVATE_SHOP', 'C_CULTIVATE_SHOP_REFRESH'] as const;

export const breedingRequests = {
  technologyGetInfo: question('C_CULTIVATE_RESEARCH_INFO'),
  technologyClearCD: request('C_CULTIVATE_RESEARCH_CLEAR_CD'),
  technologyResearch: request('C_CULTIVATE_RESEARCH_START', (num: number) => ({ num })),
  technologyGetReward: request('C_CULTIVATE_RESEARCH_REWARD'),
  cultivateInfo: question('C_CULTIVATE_INFO'),
  cultivatePlant: request('C_CULTIVATE_PLANT', (itemId: number) => ({ itemId }), { oneAtATime: true }),
  cultivateSpeedUp: request('C_CULTIVATE_SPEEDUP', undefined, { oneAtATime: true }),
  cultivateHarvest: request('C_CULTIVATE_HARVEST', undefined, { oneAtATime: true }),
  cultivateBuy: request('C_CULTIVATE_REPAIR', (flowerId: number, itemId: number) => ({ flowerId, itemId }), {
    oneAtATime: true,
  }),
  getCultivateShopInfo: question('C_CULTIVATE_SHOP'),
  freshCultivateShop: request('C_CULTIVATE_SHOP_REFRESH'),
  /** Nobody buys in place of what he sees something that is still on its way. */
  cultivateShopBuy: request('C_CULTIVATE_SHOP_BUY', (pos: number) => !offering.some(Busy.isWorking) && { pos }),
};
