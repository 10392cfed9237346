import { isNewToday } from '../../session/dots';
import { TodayOpenType } from '../../session/settings/names';
import { MainCmd } from '../../ui/notify/names';
import { eventFeature } from '../kit/eventFeature';
import { springPlan } from './plan';

const ICON = 1191;
const { SPRING_GIFT, SPRING_SHOP } = TodayOpenType;

/** The feast of spring: kites to let go, and an album of what one owns. */
export const spring = eventFeature([{ plan: springPlan }], {
  iconDots: {
    [ICON]: { on: [MainCmd.REDPOINT_SPRING], isDue: () => isNewToday(SPRING_GIFT) || isNewToday(SPRING_SHOP) },
  },
  later: () => import('./screens'),
});
