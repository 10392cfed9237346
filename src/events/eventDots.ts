import { isNewToday } from '../session/dots';
import type { DotRule } from '../session/feature';
import { TodayOpenType as T } from '../session/settings/names';
import { MainCmd } from '../ui/notify/names';

const Icon = {
  trainGift: 1160,
} as const;

export const eventDots: Readonly<Record<number, DotRule>> = {
  [Icon.trainGift]: { on: [MainCmd.REDPOINT_TRAINGIFT], isDue: () => isNewToday(T.TRAIN_GIFT) },
};
