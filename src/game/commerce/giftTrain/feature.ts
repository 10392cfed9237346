import { ActAndFunType } from '../../../core/config/ids';
import { isNewToday } from '../../../core/session/dots';
import { eventFeature } from '../../../core/session/events/eventFeature';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { TodayOpenType } from '../../../core/session/settings/names';
import { CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { claim } from '../offers/claim';
import { grants } from '../offers/grants';
import { trainPlan } from './plan';
import { TrainGiftData } from './trainGiftData';

const requests = {
  getTrainGiftInfo: question('C_PROP_GIFT', (activityId: number) => ({ activityId })),
  getTrainGiftReward: request('C_PROP_GIFT_REWARD', (activityId: number, indexId: number) => ({ activityId, indexId })),
};

const replies: Replies = {
  S_PROP_GIFT({ info }) {
    for (const id of info) Mgr.data.CommonActivity.TrainGift.addTaken(id);
    this.dispatch(CommonActivityCmd.TRAIN_GIFT_UPDATE);
  },
  S_PROP_GIFT_REWARD({ activityId, indexId }) {
    if (!activityId || !indexId) return;
    Mgr.data.CommonActivity.TrainGift.addTaken(indexId);
    // The train goes on when the player has seen what was in the carriage.
    const goOn = () => this.dispatch(CommonActivityCmd.TRAIN_GIFT_UPDATE);
    claim(grants.giftTrain, Mgr.cfg.row('PropGift', indexId), goOn);
  },
};

/** A train of gifts: free carriages and carriages that are bought, one after the other. */
export const giftTrain = eventFeature([{ plan: trainPlan }], {
  offers: { TrainGift: () => new TrainGiftData() },
  requests: { CommonActivityController: requests },
  replies: { CommonActivityController: replies },
  iconDots: {
    [ActAndFunType.Train_Gift]: { on: [MainCmd.REDPOINT_TRAINGIFT], isDue: () => isNewToday(TodayOpenType.TRAIN_GIFT) },
  },
  later: () => import('./screens'),
});

declare module '../offers/commonActivityData' {
  interface OfferModels {
    TrainGift: TrainGiftData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface OfferRequests extends RequestMethods<typeof requests> {}
}
