import { ActAndFunType, ProfileType } from '../../../core/config/ids';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { whole } from '../../../core/session/records/numbers';
import type { Replies } from '../../../core/session/replies/replies';
import { type RequestMethods, request } from '../../../core/session/requests/request';
import { CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { claim } from '../offers/claim';
import { grants } from '../offers/grants';
import { PlantingMoneyData } from './plantingMoneyData';

const requests = {
  /** Takes all that a tier has ready. */
  getPMReward: request('C_FUND_REWARD', (tier: number) => ({ type: tier })),
};

const replies: Replies = {
  S_FUND_REWARD({ ids }) {
    const { PlantingMoney } = Mgr.data.CommonActivity;
    for (const id of ids) {
      PlantingMoney.setTaken(id);
      claim(grants.fund, Mgr.cfg.row('Fund', id));
    }
    this.dispatch(CommonActivityCmd.PLANTING_MONEY_UPDATE);
    if (PlantingMoney.isComplete) Mgr.way.updateActivity();
    this.dispatch(MainCmd.REDPOINT_PLANTINGMONEY);
  },
};

/** The planting fund pays back with the player's levels. */
export const fund: Feature = {
  offers: { PlantingMoney: () => new PlantingMoneyData() },
  requests: { CommonActivityController: requests },
  replies: { CommonActivityController: replies },
  functions: {
    [ActAndFunType.Plant_Money]: { isPaid: true, takesPlace: () => !Mgr.data.CommonActivity.PlantingMoney.isComplete },
  },
  iconDots: {
    [ActAndFunType.Plant_Money]: {
      on: [MainCmd.REDPOINT_PLANTINGMONEY],
      isDue: () => Mgr.data.CommonActivity.PlantingMoney.hasReward,
    },
  },
  profile(records) {
    const taken = records.entries(ProfileType.USER_INFO_TYPE_FUND).map(([, id]) => whole(id));
    Mgr.data.CommonActivity.PlantingMoney.load(records.list(ProfileType.USER_INFO_TYPE_FUND_STATUS), taken);
  },
  later: () => import('./screens'),
};

declare module '../offers/commonActivityData' {
  interface OfferModels {
    PlantingMoney: PlantingMoneyData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface OfferRequests extends RequestMethods<typeof requests> {}
}
