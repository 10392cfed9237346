import { ActAndFunType } from '../../../core/config/ids';
import { isNewToday } from '../../../core/session/dots';
import { eventFeature } from '../../../core/session/events/eventFeature';
import { TodayOpenType } from '../../../core/session/settings/names';
import { MainCmd } from '../../../core/ui/notify/names';
import { springPlan } from './plan';

const { SPRING_GIFT, SPRING_SHOP } = TodayOpenType;

/** The feast of spring: kites to let go, and an album of what one owns. */
export const spring = eventFeature([{ plan: springPlan }], {
  iconDots: {
    [ActAndFunType.SPRING]: {
      on: [MainCmd.REDPOINT_SPRING],
      isDue: () => isNewToday(SPRING_GIFT) || isNewToday(SPRING_SHOP),
    },
  },
  later: () => import('./screens'),
});
