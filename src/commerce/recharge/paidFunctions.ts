/*
 * Sets the rules by which paid functions are shown, as a table from function id to rule. The
 * groups share small rule objects that are spread together, while functions with conditions of
 * their own have their entry written out. Apart from the fixed flags, the rules are functions, so
 * they read purchases, owned items and configuration anew at each call. The limited gifts look
 * through the activities of a function for a gift with items that the player lacks.
 */
import { Config } from '../../config/constants';
import { ActAndFunType, FixedGood, LimitGiftType } from '../../config/ids';
import type { Cfg } from '../../config/tables';
import type { CfgItem } from '../../config/tables/cells';
import { serverTime } from '../../framework/time/serverTime';
import type { FunctionRule } from '../../session/feature';
import { Mgr } from '../../session/locator/mgr';
import { whole } from '../../session/records/numbers';

const F = ActAndFunType;
const flowerGifts = [F.Flower_Gift1, F.Flower_Gift2, F.Flower_Gift3];

const isOwned = ({ entityID }: CfgItem) => Mgr.data.IsExit(whole(entityID));
/**
 * Of three items with one owned this is false, while `somethingMissing` is true. For an empty list
 * it is the other way round: this is true and `somethingMissing` false.
 */
const nothingOwned = (items: readonly CfgItem[]) => !items.some(isOwned);
const somethingMissing = (items: readonly CfgItem[]) => !items.every(isOwned);

/** Whether one of the activities still offers something new in its gift. */
const offers = (activities: readonly Cfg<'Activity'>[], isNew: (items: readonly CfgItem[]) => boolean): boolean =>
  activities.some(({ param }) => {
    // An activity whose param leads to no gift offers nothing.
    const gift = Mgr.cfg.getPaymentLevelCfg(param);
    return gift !== undefined && isNew(gift.rewardItems);
  });

const isPaid: FunctionRule = { isPaid: true };
/** Each activity sells one good, once. */
const sale: FunctionRule = { takesPlace: ({ param }) => !Mgr.data.Main.Gift.IsGiftBuy(Number(param)) };
const gift: FunctionRule = { ...isPaid, ...sale, isGood: true };

const levelGiftEnds = () => Mgr.cfg.GetLevelGift().map(({ goodId }) => Mgr.data.Main.Gift.GiftEndTime(goodId));

/** What exists only where something can be bought, and what is offered for a time. */
export const paidFunctions: Readonly<Record<number, FunctionRule>> = {
  ...Object.fromEntries(
    [F.Recharge, F.VIP_Right, F.Video_Income, F.Flower_Act, F.Circle_Gift, F.Train_Gift].map((id) => [id, isPaid]),
  ),
  ...Object.fromEntries([...flowerGifts, F.Item_Gift, F.Water_Gift, F.Dress_Gift].map((id) => [id, gift])),
  [F.First_Recharge]: { isPaid: true, takesPlace: () => !Mgr.way.isFirstRechargeComplete },
  [F.Plant_Money]: { isPaid: true, takesPlace: () => !Mgr.way.isPlantingMoneyComplete },
  [F.Level_Gift]: {
    isPaid: true,
    isOpen: () => Mgr.cfg.GetLevelGift().length > 0,
    takesPlace: () => Mgr.cfg.GetLevelGift().length > 0,
    // The earliest end counts: ends of 500 and 300 give 300. Without the length check `Math.min`
    // of nothing would answer Infinity instead of no end.
    ends: () => (levelGiftEnds().length > 0 ? Math.min(...levelGiftEnds()) : undefined),
  },
  [F.WATER_GIFT_LIMIT]: {
    isPaid: true,
    hasIcon: () => Mgr.data.Main.Recharge.IsLimitGift(LimitGiftType.Water, serverTime()),
    ends: () => Mgr.data.Main.Recharge.GetLimitGift(LimitGiftType.Water)?.Time,
  },
  [F.RIGHT_CARD]: {
    isPaid: true,
    isOpen: () => !Config.closeOne && !Mgr.data.Activity.IsSpecialGet(FixedGood.RightCard),
  },
  [F.LIMIT_GIFT2]: {
    ...sale,
    isPaid: true,
    isOpen: (activities) => offers(activities(F.LIMIT_GIFT2), nothingOwned),
  },
  [F.LIMIT_GIFT]: {
    isPaid: true,
    // Flower gifts count only while none of their items is owned; the dress gift counts until its
    // last item is owned.
    isOpen: (activities) =>
      flowerGifts.some((id) => offers(activities(id), nothingOwned)) ||
      offers(activities(F.Dress_Gift), somethingMissing),
  },
};
