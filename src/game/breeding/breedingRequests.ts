import { paid, request } from '../../core/session/requests/request';

export const breedingRequests = {
  technologyGetInfo: request('C_CULTIVATE_RESEARCH_INFO', undefined, { busy: 'type_1194', isSilent: true }),
  technologyClearCD: request('C_CULTIVATE_RESEARCH_CLEAR_CD'),
  technologyResearch: request('C_CULTIVATE_RESEARCH_START', (num: number) => ({ num })),
  technologyGetReward: request('C_CULTIVATE_RESEARCH_REWARD'),
  cultivateInfo: request('C_CULTIVATE_INFO'),
  cultivatePlant: request('C_CULTIVATE_PLANT', (itemId: number) => ({ itemId }), { busy: 'type_1114' }),
  cultivateSpeedUp: request('C_CULTIVATE_SPEEDUP', undefined, { busy: 'type_1116' }),
  cultivateHarvest: request('C_CULTIVATE_HARVEST', undefined, { busy: 'type_1118' }),
  cultivateBuy: request('C_CULTIVATE_REPAIR', (flowerId: number, itemId: number) => ({ flowerId, itemId }), {
    busy: 'type_1120',
  }),
  getCultivateShopInfo: request('C_CULTIVATE_SHOP'),
  freshCultivateShop: request('C_CULTIVATE_SHOP_REFRESH', undefined, paid),
  cultivateShopBuy: request('C_CULTIVATE_SHOP_BUY', (pos: number) => ({ pos }), paid),
};
