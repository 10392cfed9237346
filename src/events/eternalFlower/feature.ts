import { isNewToday, isRed } from '../../session/dots';
import { RedPointType } from '../../session/models/redPointData';
import { TodayOpenType } from '../../session/settings/names';
import { MainCmd } from '../../ui/notify/names';
import { eventFeature } from '../kit/eventFeature';
import { eternalFlowerPlan } from './plan';

const ICON = 1174;
const { EF_GIFT, EF_SHOP } = TodayOpenType;
const { EF_TASK, AG_TASK } = RedPointType;

/** Flowers that never fade, painted with one stroke of the finger. */
export const eternalFlower = eventFeature([{ plan: eternalFlowerPlan }], {
  iconDots: {
    [ICON]: {
      on: [MainCmd.REDPOINT_EF, MainCmd.REDPOINT_AG],
      isDue: () => isNewToday(EF_GIFT) || isNewToday(EF_SHOP) || isRed(EF_TASK) || isRed(AG_TASK),
    },
  },
  later: () => import('./screens'),
});
