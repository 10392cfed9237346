import { isNewToday, isRed } from '../session/dots';
import type { DotRule } from '../session/feature';
import { RedPointType as R } from '../session/models/redPointData';
import { TodayOpenType as T } from '../session/settings/names';
import { MainCmd } from '../ui/notify/names';

const Icon = {
  trainGift: 1160,
  eternalFlower: 1174,
  halloween: 1181,
} as const;

export const eventDots: Readonly<Record<number, DotRule>> = {
  [Icon.eternalFlower]: {
    on: [MainCmd.REDPOINT_EF, MainCmd.REDPOINT_AG],
    isDue: () => isNewToday(T.EF_GIFT) || isNewToday(T.EF_SHOP) || isRed(R.EF_TASK) || isRed(R.AG_TASK),
  },
  [Icon.trainGift]: { on: [MainCmd.REDPOINT_TRAINGIFT], isDue: () => isNewToday(T.TRAIN_GIFT) },
  [Icon.halloween]: { on: [MainCmd.REDPOINT_HALLOWEEN], isDue: () => isNewToday(T.HALLOWEEN) },
};
