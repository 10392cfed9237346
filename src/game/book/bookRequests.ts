import { question, request } from '../../core/session/requests/request';

const star = (itemId: number, pos: number) => ({ itemId, pos });

export const bookRequests = {
  flowerUpgrade: request('C_FLOWER_UPGRADE', (itemId: number) => ({ itemId }), { oneAtATime: true }),
  getVaseInfo: question('C_VASE_FLOWER_SPECTRUM'),
  getVaseReward: request('C_VASE_FLOWER_SPECTRUM_REWARD', (itemId: number, type: number) => ({ itemId, type }), {
    oneAtATime: true,
  }),
  activeFlowerStar: request('C_FLOWER_STAR_ACTIVATION', star),
  freshFlowerStar: request('C_FLOWER_STAR_REFRESH', star),
  changeFlowerStar: request('C_FLOWER_STAR_REPLACE', star),
};
