import { ActAndFunType } from '../../../core/config/ids';
import { isNewToday, isRed } from '../../../core/session/dots';
import { eventFeature } from '../../../core/session/events/eventFeature';
import { RedPointType } from '../../../core/session/models/redPointData';
import { TodayOpenType } from '../../../core/session/settings/names';
import { MainCmd } from '../../../core/ui/notify/names';
import { eternalFlowerPlan } from './plan';

const { EF_GIFT, EF_SHOP } = TodayOpenType;
const { EF_TASK, AG_TASK } = RedPointType;

/** Flowers that never fade, painted with one stroke of the finger. */
export const eternalFlower = eventFeature([{ plan: eternalFlowerPlan }], {
  iconDots: {
    [ActAndFunType.ETERNAL_FLOWER]: {
      on: [MainCmd.REDPOINT_EF, MainCmd.REDPOINT_AG],
      isDue: () => isNewToday(EF_GIFT) || isNewToday(EF_SHOP) || isRed(EF_TASK) || isRed(AG_TASK),
    },
  },
  later: () => import('./screens'),
});
