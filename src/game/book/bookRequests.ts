import { request } from '../../core/session/requests/request';

const star = (itemId: number, pos: number) => ({ itemId, pos });

export const bookRequests = {
  FlowerUpgrade: request('C_FLOWER_UPGRADE', (itemId: number) => ({ itemId }), { busy: 'type_1138' }),
  GetVaseInfo: request('C_VASE_FLOWER_SPECTRUM'),
  GetVaseReward: request('C_VASE_FLOWER_SPECTRUM_REWARD', (itemId: number, type: number) => ({ itemId, type }), {
    busy: 'type_1154',
  }),
  ActiveFlowerStar: request('C_FLOWER_STAR_ACTIVATION', star),
  FreshFlowerStar: request('C_FLOWER_STAR_REFRESH', star),
  ChangeFlowerStar: request('C_FLOWER_STAR_REPLACE', star),
};
