import { request } from '../../../core/session/requests/request';

export const bedRequests = {
  flowerBedUnlock: request('C_FLOWERBED_UNLOCK', (indexId: number) => ({ indexId })),
  flowerBedSell: request('C_FLOWERBED_ON_SHELF', (indexId: number, itemId: number, num: number) => ({
    indexId,
    itemId,
    num,
  })),
  flowerBedUnSell: request('C_FLOWERBED_OFF_SHELF', (indexId: number) => ({ indexId })),
  flowerBedReward: request('C_FLOWERBED_REWARD', (indexId: number) => ({ indexId }), { oneAtATime: true }),
};
