import { ActAndFunType, LimitGiftType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import type { CfgItem } from '../../../core/config/tables/cells';
import { serverTime } from '../../../core/framework/time/serverTime';
import type { FunctionRule } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { whole } from '../../../core/session/records/numbers';
import { FLOWER_GIFTS } from '../../progression/ways/screenWays';

/** A gift pack, and the activity during which it is sold. */
export interface Pack {
  readonly activity: Cfg<'Activity'>;
  readonly gift: Cfg<'PaymentLevel'>;
}
type Activities = (functionId: number) => readonly Cfg<'Activity'>[];

const F = ActAndFunType;

const isOwned = ({ entityID }: CfgItem) => Mgr.data.isOwned(whole(entityID));
/** Nobody pays for a flower that he has. Decorations are sold as long as one of them is missing. */
const isAllNew = (items: readonly CfgItem[]) => !items.some(isOwned);
const isPartlyNew = (items: readonly CfgItem[]) => !items.every(isOwned);

const running: Activities = (functionId) => Mgr.way.getActivityData(functionId);

/** The list of activities may hold one that has just ended: it sells nothing any more. */
export const isOver = ({ activity }: Pack): boolean => activity.endTime * 1000 <= serverTime();

const packsOf = (activities: readonly Cfg<'Activity'>[], isWanted: (items: readonly CfgItem[]) => boolean): Pack[] =>
  activities
    .flatMap((activity) => {
      const gift = Mgr.cfg.row('PaymentLevel', activity.param);
      return gift && isWanted(gift.rewardItems) ? { activity, gift } : [];
    })
    .filter((pack) => !isOver(pack));

export const flowerAndDressPacks = (activities = running): Pack[] => [
  ...FLOWER_GIFTS.flatMap((id) => packsOf(activities(id), isAllNew)),
  ...packsOf(activities(F.Dress_Gift), isPartlyNew),
];
export const limitedPacks = (activities = running): Pack[] => packsOf(activities(F.LIMIT_GIFT2), isAllNew);

/** Each activity sells one pack, once. */
const sale: FunctionRule = { isPaid: true, takesPlace: ({ param }) => !Mgr.data.Main.Gift.isGiftBuy(Number(param)) };

const levelGiftEnds = () => Mgr.cfg.getLevelGift().map(({ goodId }) => Mgr.data.Main.Gift.giftEndTime(goodId));

export const giftFunctions: Readonly<Record<number, FunctionRule>> = {
  ...Object.fromEntries(
    [...FLOWER_GIFTS, F.Item_Gift, F.Water_Gift, F.Dress_Gift].map((id) => [id, { ...sale, isGood: true }]),
  ),
  [F.LIMIT_GIFT]: { isPaid: true, isOpen: (activities) => flowerAndDressPacks(activities).length > 0 },
  [F.LIMIT_GIFT2]: { ...sale, isOpen: (activities) => limitedPacks(activities).length > 0 },
  [F.Level_Gift]: {
    isPaid: true,
    isOpen: () => Mgr.cfg.getLevelGift().length > 0,
    takesPlace: () => Mgr.cfg.getLevelGift().length > 0,
    ends: () => (levelGiftEnds().length > 0 ? Math.min(...levelGiftEnds()) : undefined),
  },
  [F.WATER_GIFT_LIMIT]: {
    isPaid: true,
    hasIcon: () => Mgr.data.Main.Gift.isLimitGift(LimitGiftType.Water, serverTime()),
    ends: () => Mgr.data.Main.Gift.getLimitGift(LimitGiftType.Water)?.endTime,
  },
};
