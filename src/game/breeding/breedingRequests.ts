import { paid, request } from '../../core/session/requests/request';

export const breedingRequests = {
  technologyGetInfo: request('C_CULTIVATE_RESEARCH_INFO', undefined, { busy: true, isSilent: true }),
  technologyClearCD: request('C_CULTIVATE_RESEARCH_CLEAR_CD', undefined, paid),
  technologyResearch: request('C_CULTIVATE_RESEARCH_START', (num: number) => ({ num })),
  technologyGetReward: request('C_CULTIVATE_RESEARCH_REWARD'),
  cultivateInfo: request('C_CULTIVATE_INFO'),
  cultivatePlant: request('C_CULTIVATE_PLANT', (itemId: number) => ({ itemId }), { busy: true }),
  cultivateSpeedUp: request('C_CULTIVATE_SPEEDUP', undefined, { busy: true }),
  cultivateHarvest: request('C_CULTIVATE_HARVEST', undefined, { busy: true }),
  cultivateBuy: request('C_CULTIVATE_REPAIR', (flowerId: number, itemId: number) => ({ flowerId, itemId }), {
    busy: true,
  }),
  getCultivateShopInfo: request('C_CULTIVATE_SHOP'),
  freshCultivateShop: request('C_CULTIVATE_SHOP_REFRESH', undefined, paid),
  cultivateShopBuy: request('C_CULTIVATE_SHOP_BUY', (pos: number) => ({ pos }), paid),
};
