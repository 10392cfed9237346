import { paid, request } from '../../core/session/requests/request';

export const breedingRequests = {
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
  FreshCultivateShop: request('C_CULTIVATE_SHOP_REFRESH', undefined, paid),
  CultivateShopBuy: request('C_CULTIVATE_SHOP_BUY', (pos: number) => ({ pos }), paid),
};
