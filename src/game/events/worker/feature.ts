import { ActAndFunType } from '../../../core/config/ids';
import { isNewToday } from '../../../core/session/dots';
import { eventFeature } from '../../../core/session/events/eventFeature';
import { TodayOpenType } from '../../../core/session/settings/names';
import { MainCmd } from '../../../core/ui/notify/names';
import { workerPlan } from './plan';

const { WORKER_GIFT, WORKER_SHOP } = TodayOpenType;

/** The gardeners' festival: one pool, and what goes with it. */
export const worker = eventFeature([{ plan: workerPlan }], {
  iconDots: {
    [ActAndFunType.WORKER]: {
      on: [MainCmd.REDPOINT_WORKER],
      isDue: () => isNewToday(WORKER_GIFT) || isNewToday(WORKER_SHOP),
    },
  },
  later: () => import('./screens'),
});
