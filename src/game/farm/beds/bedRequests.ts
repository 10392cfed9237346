import { request } from '../../../core/session/requests/request';

export const bedRequests = {
  FlowerBedUnlock: request('C_FLOWERBED_UNLOCK', (indexId: number) => ({ indexId })),
  FlowerBedSell: request('C_FLOWERBED_ON_SHELF', (indexId: number, itemId: number, num: number) => ({
    indexId,
    itemId,
    num,
  })),
  FlowerBedUnSell: request('C_FLOWERBED_OFF_SHELF', (indexId: number) => ({ indexId })),
  FlowerBedReward: request('C_FLOWERBED_REWARD', (indexId: number) => ({ indexId }), { busy: 'type_1162' }),
};
