import { Config } from '../../../core/config/constants';
import { ActAndFunType } from '../../../core/config/ids';
import { controllers } from '../../../core/session/controller/controllers';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { CommonActivityCmd } from '../../../core/ui/notify/names';
import { claim } from '../offers/claim';
import { grants } from '../offers/grants';
import { DailyWaterData } from './dailyWaterData';

const requests = {
  getDailyWaterInfo: question('C_DAILY_WATER'),
  getDailyWater: request('C_DAILY_WATER_REWARD', undefined, { oneAtATime: true }),
};

const replies: Replies = {
  S_DAILY_WATER(reply) {
    Mgr.data.CommonActivity.DailyWater.parseInfo(reply);
    this.dispatch(CommonActivityCmd.DAILY_WATER_UPDATE);
  },
  S_DAILY_WATER_REWARD({ status }) {
    if (!status) return;
    Mgr.data.CommonActivity.DailyWater.addWater();
    claim(grants.dailyWater, Config.DailyWaterCfg);
    this.dispatch(CommonActivityCmd.DAILY_WATER_UPDATE);
  },
};

/** The well in the garden gives water a few times a day. */
export const dailyWater: Feature = {
  offers: { DailyWater: () => new DailyWaterData() },
  requests: { CommonActivityController: requests },
  replies: { CommonActivityController: replies },
  functions: { [ActAndFunType.Daily_Water]: { ask: () => controllers.offers.getDailyWaterInfo() } },
  onMidnight: {
    dailyWater: () => Mgr.data.CommonActivity.DailyWater.startDay(),
  },
  later: () => import('./screens'),
};

declare module '../offers/commonActivityData' {
  interface OfferModels {
    DailyWater: DailyWaterData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface OfferRequests extends RequestMethods<typeof requests> {}
}
