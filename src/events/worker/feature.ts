import { isNewToday } from '../../session/dots';
import { TodayOpenType } from '../../session/settings/names';
import { MainCmd } from '../../ui/notify/names';
import { eventFeature } from '../kit/eventFeature';
import { workerPlan } from './plan';

const ICON = 1195;
const { WORKER_GIFT, WORKER_SHOP } = TodayOpenType;

/** The gardeners' festival: one pool, and what goes with it. */
export const worker = eventFeature([{ plan: workerPlan }], {
  iconDots: {
    [ICON]: { on: [MainCmd.REDPOINT_WORKER], isDue: () => isNewToday(WORKER_GIFT) || isNewToday(WORKER_SHOP) },
  },
  later: () => import('./screens'),
});
