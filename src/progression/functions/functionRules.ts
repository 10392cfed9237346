/*
 * Decides whether a function is open to the player. The row's level condition is checked first,
 * then one rule: the function's own from the table, or else the check for a running activity.
 * Rules read the player's models directly and get the rest, such as whether payment is possible,
 * from the caller. Nothing is stored, so an answer holds only for the moment and must be asked for
 * again after a change.
 */
import { Config } from '../../config/constants';
import { ActAndFunType } from '../../config/ids';
import type { Cfg } from '../../config/tables';
import type { CfgItem } from '../../config/tables/cells';
import { Mgr } from '../../session/locator/mgr';
import { whole } from '../../session/records/numbers';

/** What the rules ask besides the player's models. */
export interface OpenNow {
  /** Whether anything is offered for money. */
  readonly canPay: boolean;
  readonly hasHint: boolean;
  GetActivityData(functionId: number): readonly Cfg<'Activity'>[];
}

type Rule = (now: OpenNow, row: Cfg<'FunOpen'>) => boolean;

const WITH_ACTIVITY = 2;
const RIGHT_CARD = 10011;
const HINT_LEVELS = [5, 14];

/**
 * Rows with another isCommon pass without any activity; those with 2 need at least one.
 */
const hasActivity: Rule = (now, { funId, isCommon }) =>
  isCommon !== WITH_ACTIVITY || now.GetActivityData(funId).length > 0;

const isOwned = ({ entityID }: CfgItem) => Mgr.data.IsExit(whole(entityID));

/** Whether a running activity still offers something new in its gift. */
const offers = (now: OpenNow, functionId: number, isNew: (items: readonly CfgItem[]) => boolean): boolean =>
  now.GetActivityData(functionId).some(({ param }) => {
    // The activity's param names its gift. One without a configured gift offers nothing.
    const gift = Mgr.cfg.getPaymentLevelCfg(param);
    return gift !== undefined && isNew(gift.rewardItems);
  });
/**
 * With one of two items owned this is false but somethingMissing is true. For an empty gift it is
 * the other way round.
 */
const nothingOwned = (items: readonly CfgItem[]) => !items.some(isOwned);
const somethingMissing = (items: readonly CfgItem[]) => !items.every(isOwned);

const F = ActAndFunType;
const flowerGifts = [F.Flower_Gift1, F.Flower_Gift2, F.Flower_Gift3];

/** Functions that exist only where something can be bought. */
const paid = [
  ...[F.Recharge, F.VIP_Right, F.Water_Gift, F.Video_Income, F.Flower_Act, F.Item_Gift, ...flowerGifts, F.Plant_Money],
  ...[F.Big_MonthCard, F.Circle_Gift, F.First_Recharge, F.Train_Gift, F.Chris, F.Dress_Gift, F.ETERNAL_FLOWER, F.CARD],
  ...[F.LUCK_TURN, F.Halloween, F.WATER_GIFT_LIMIT, F.SPRING, F.FLOWER_GOD, F.WORKER, F.DRAGON_BOAT],
];

/**
 * An entry replaces the activity check instead of adding to it, so a rule that needs an activity
 * has to ask for it itself, as the paid ones do.
 */
const rules: Record<number, Rule | undefined> = {
  ...Object.fromEntries(paid.map((id): [number, Rule] => [id, (now, row) => now.canPay && hasActivity(now, row)])),
  [F.Level_Gift]: ({ canPay }) => canPay && Mgr.cfg.GetLevelGift().length > 0,
  [F.Bind]: () => !Mgr.data.User.IsAnyBindReward,
  [F.SECOND_DAY_REWARD]: () => Mgr.data.CommonActivity.SevenDay.ShowSecond,
  [F.RIGHT_CARD]: ({ canPay }) => canPay && !Config.closeOne && !Mgr.data.Activity.SpecialGift.includes(RIGHT_CARD),
  [F.LIMIT_GIFT2]: (now) => now.canPay && offers(now, F.LIMIT_GIFT2, nothingOwned),
  // One gift is enough. A flower gift drops out as soon as any of its items is owned, a dress gift
  // only when all are.
  [F.LIMIT_GIFT]: (now) =>
    now.canPay &&
    (flowerGifts.some((id) => offers(now, id, nothingOwned)) || offers(now, F.Dress_Gift, somethingMissing)),
  // Both ends count: levels 5 to 14 see it, 4 and 15 don't.
  [F.MULTI_TIP]({ hasHint }) {
    const { Level } = Mgr.data.User;
    return hasHint && Level >= HINT_LEVELS[0] && Level <= HINT_LEVELS[1];
  },
};

const BY_LEVEL = 1;

/**
 * A row with any other condition stays closed at every level.
 */
export const isReached = ({ condtions, minLevel }: Cfg<'FunOpen'>, level: number): boolean =>
  condtions === BY_LEVEL && level >= minLevel;

/**
 * The level comes first, so no rule runs for a function that isn't reached.
 */
export const isFunctionOpen = (row: Cfg<'FunOpen'>, level: number, now: OpenNow): boolean =>
  isReached(row, level) && (rules[row.funId] ?? hasActivity)(now, row);
