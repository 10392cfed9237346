import { ActAndFunType } from '../../../core/config/ids';
import { isNewToday, isRed } from '../../../core/session/dots';
import type { Feature } from '../../../core/session/feature';
import { RedPointType } from '../../../core/session/models/redPointData';
import type { RequestMethods } from '../../../core/session/requests/request';
import { TodayOpenType } from '../../../core/session/settings/names';
import { MainCmd } from '../../../core/ui/notify/names';
import { FarmFightingData } from './farmFightingData';
import type { farmFightRequests } from './requests';

const { FF_BOX_REWARD, FF_UPGRADE, FF_RECRUIT, FF_LOG } = RedPointType;

/** Carts full of flowers, which their owners and robbers push to and fro. */
export const farmFight: Feature = {
  offers: { FarmFighting: () => new FarmFightingData() },
  redDots: { 17: [FF_BOX_REWARD, MainCmd.REDPOINT_FF], 18: [FF_LOG, MainCmd.REDPOINT_FF] },
  iconDots: {
    [ActAndFunType.Farm_Fight]: {
      on: [MainCmd.REDPOINT_FF],
      isDue: () =>
        [TodayOpenType.FARM_FIGHT, TodayOpenType.FARM_FIGHT_LIST].some(isNewToday) ||
        [FF_BOX_REWARD, FF_UPGRADE, FF_RECRUIT, FF_LOG].some(isRed),
    },
  },
  later: () => import('./screens'),
};

declare module '../../commerce/offers/commonActivityData' {
  interface OfferModels {
    FarmFighting: FarmFightingData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface OfferRequests extends RequestMethods<typeof farmFightRequests> {}
}
