import { ActAndFunType } from '../config/ids';
import { isNewToday, isRed } from '../session/dots';
import type { DotRule } from '../session/feature';
import { Mgr } from '../session/locator/mgr';
import { RedPointType as R } from '../session/models/redPointData';
import { TodayOpenType as T } from '../session/settings/names';
import { MainCmd } from '../ui/notify/names';

const Icon = {
  amazingBox: 1157,
  trainGift: 1160,
  christmas: 1165,
  christmasRecord: 1166,
  eternalFlower: 1174,
  cards: 1175,
  halloween: 1181,
} as const;

/** The cards of an activity have a story that the player hasn't seen. */
function hasNewStory({ activityId }: { readonly activityId: number }): boolean {
  const hasStory = (Mgr.cfg.GetLotteryCfg(activityId)?.flowerShow ?? []).length > 0;
  return hasStory && !Mgr.data.Activity.IsStoryId(activityId);
}

export const eventDots: Readonly<Record<number, DotRule>> = {
  [Icon.christmas]: {
    on: [MainCmd.REDPOINT_CHRIS],
    isDue: () =>
      isNewToday(T.CHRIS_SHOP) || [R.CHRIS_REWARD, R.CHRIS_TASK, R.CHRIS_RECORD, R.CHRIS_COMPOSE].some(isRed),
  },
  [Icon.christmasRecord]: { on: [MainCmd.REDPOINT_CHRIS], isDue: () => isRed(R.CHRIS_REWARD) },
  [Icon.eternalFlower]: {
    on: [MainCmd.REDPOINT_EF, MainCmd.REDPOINT_AG],
    isDue: () => isNewToday(T.EF_GIFT) || isNewToday(T.EF_SHOP) || isRed(R.EF_TASK) || isRed(R.AG_TASK),
  },
  [Icon.trainGift]: { on: [MainCmd.REDPOINT_TRAINGIFT], isDue: () => isNewToday(T.TRAIN_GIFT) },
  [Icon.amazingBox]: { on: [MainCmd.REDPOINT_AMAZINGBOX], isDue: () => isRed(R.AMAZING_BOX) },
  [Icon.halloween]: { on: [MainCmd.REDPOINT_HALLOWEEN], isDue: () => isNewToday(T.HALLOWEEN) },
  [Icon.cards]: {
    on: [MainCmd.REDPOINT_CARD],
    isDue: () =>
      [ActAndFunType.CARD, ActAndFunType.STAR_CARD].some((id) => Mgr.way.GetActivityData(id).some(hasNewStory)),
  },
};
