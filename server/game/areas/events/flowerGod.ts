import type { Cfg } from '../../../../src/core/config/tables';
import { RechargeEnum } from '../../../../src/core/session/records/kinds';
import { type Good, saleOf } from '../../../../src/game/commerce/purchase/goods';
import { isOwned } from '../../../../src/game/commerce/shops/offer';
import { FOOD, flowerGodPlan, POINT } from '../../../../src/game/events/flowerGod/plan';
import { fedElsewhere, GOOD, isFree, isReached, percentOf } from '../../../../src/game/events/flowerGod/rules';
import { area, type Game } from '../../area';
import { type Activity, activityOf, gainedIn, openActivity, progressIn, take } from '../../events';
import type { Player } from '../../player';
import { Code, need, whole } from '../../refusal';
import { statePart } from '../../state';
import type { Townsman } from '../../town/habit';

const { functionId } = flowerGodPlan;
const RULES = 1;
/** One thing in so many is blessed, as long as the player has blessings left. */
const RARE = 8;

const start = {
  activityId: 0,
  isKnown: false,
  blessings: 0,
  /** The wish that is open, when the next may be granted (ms), and how many were granted on the day. */
  wish: 0,
  ready: 0,
  day: 0,
  granted: 0,
};
const feasts = statePart('flowerGod', () => ({ ...start }));
type Feast = typeof start;

const rulesOf = ({ tables }: Game): Cfg<'FlowerGodOther'> => {
  const rules = tables.row('FlowerGodOther', RULES);
  need(rules, Code.locked);
  return rules;
};

/** How the player stands in a feast; the next one begins anew. */
function feastIn(player: Player, activityId: number): { feast: Feast; activity: Activity } {
  const activity = openActivity(player, activityId, functionId);
  const feast = feasts(player);
  if (feast.activityId !== activityId) Object.assign(feast, start, { activityId });
  return { feast, activity };
}

const totalOf = (game: Game, { activityId, startTime }: Activity, time = game.now): number =>
  [...game.everybody].reduce((sum, player) => sum + gainedIn(player, activityId, POINT), 0) +
  fedElsewhere(game.tables.rows('FlowerGodAutoPoint'), time - startTime * 1000);

const hasCome = (game: Game, activity: Activity, gift: Cfg<'FlowerGodGift'>): boolean =>
  isReached(gift, percentOf(totalOf(game, activity), rulesOf(game).totalPoints));

/** The gifts for everybody that have come by the end of a feast. */
export function giftsByEnd(game: Game, feast: Activity): Cfg<'FlowerGodGift'>[] {
  const percent = percentOf(totalOf(game, feast, feast.endTime * 1000), rulesOf(game).totalPoints);
  return game.tables.rows('FlowerGodGift').filter((gift) => isFree(gift) && isReached(gift, percent));
}

/** So many things bring their points, some of them more. */
function feed({ game, bag }: Player, feast: Feast, itemId: number, count: number) {
  const food = game.tables.row('FlowerGodItems', itemId);
  need(food && (FOOD as readonly number[]).includes(itemId));
  bag.take(itemId, whole(count));
  const most = rulesOf(game).criticalStrikeNum;
  let extra = 0;
  for (let i = 0; i < count && feast.blessings < most; i++) {
    if (game.random(RARE) > 0) continue;
    feast.blessings++;
    extra += food.getExtraValue;
  }
  const points = count * food.getValue;
  bag.add(POINT, points + extra);
  return { getNum: points, getExtraNum: extra };
}

// The wishes of the garden's spirit

function wishOf({ game }: Player, feast: Feast): Cfg<'FlowerGodTask'> {
  const today = game.today();
  if (feast.day !== today) Object.assign(feast, { day: today, granted: 0 });
  if (!game.tables.row('FlowerGodTask', feast.wish)) nextWish(game, feast);
  const wish = game.tables.row('FlowerGodTask', feast.wish);
  need(wish, Code.locked);
  return wish;
}
function nextWish(game: Game, feast: Feast): void {
  const others = game.tables.rows('FlowerGodTask').filter(({ taskId }) => taskId !== feast.wish);
  feast.wish = others[game.random(others.length)]?.taskId ?? feast.wish;
}
const tell = ({ activityId, granted, wish, ready }: Feast) => ({
  info: { activityId, commitNum: granted, taskId: wish, cdTime: ready },
});

// Gifts that are sold once she has come so far

const giftOf = ({ game }: Player, { goodId, goodType }: Good): Cfg<'FlowerGodGift'> | undefined =>
  game.tables
    .rows('FlowerGodGift')
    .find(({ giftId, giftType }) => giftId === goodId && (giftType === GOOD) === (goodType === RechargeEnum.pay_goods));
export const isDivine = (player: Player, good: Good): boolean => giftOf(player, good) !== undefined;

export function sellsDivine(player: Player, good: Good): boolean {
  const { game, bag } = player;
  const gift = giftOf(player, good);
  const activity = activityOf(player, functionId);
  if (!gift || !activity || good.ids?.[0] !== gift.indexId) return false;
  const { taken } = progressIn(player, activity);
  const pack = saleOf((table, id) => game.tables.row(table, id), good);
  const isGone = taken.FlowerGodGift?.includes(gift.indexId) || (pack && isOwned(pack, bag));
  return !isGone && hasCome(game, activity, gift);
}
/** What was paid for comes, also when the feast is over. */
export function noteDivine(player: Player, good: Good): void {
  const gift = giftOf(player, good);
  const activity = activityOf(player, functionId);
  if (!gift || !activity) return;
  const { taken } = progressIn(player, activity);
  taken.FlowerGodGift = [...new Set([...(taken.FlowerGodGift ?? []), gift.indexId])];
}

/** Somebody of the town grants a wish when he can, and brings what he has. */
function celebrate({ player, ask }: Townsman): void {
  const activity = activityOf(player, functionId);
  if (!activity) return;
  const { activityId } = activity;
  const { feast } = feastIn(player, activityId);
  const wish = wishOf(player, feast);
  const canGrant = feast.granted < rulesOf(player.game).submitLimit && feast.ready <= player.game.now;
  if (canGrant && player.bag.meets(wish.costItems)) ask('C_FLOWER_GOD_TASK_COMMIT', { activityId });
  const itemId = FOOD.find((id) => player.bag.count(id) > 0);
  if (itemId) ask('C_FLOWER_GOD_FEEDING', { activityId, itemId, num: player.bag.count(itemId) });
}

/** The flower god's feast. */
export const flowerGodArea = area({
  events: [flowerGodPlan],

  handlers: {
    C_FLOWER_GOD: (player, { activityId }, game) => {
      const { feast, activity } = feastIn(player, activityId);
      const state = feast.isKnown ? 0 : 1;
      feast.isKnown = true;
      const { taken } = progressIn(player, activity);
      const gifts = (taken.FlowerGodGift ?? []).flatMap((id) => game.tables.row('FlowerGodGift', id) ?? []);
      return {
        activityId,
        state,
        criticalStrikeNum: feast.blessings,
        totalPoints: totalOf(game, activity),
        score: gainedIn(player, activityId, POINT),
        reward: taken.ActivityProgressReward ?? [],
        fullFreeReward: gifts.filter(isFree).map(({ indexId }) => indexId),
        fullChargeReward: gifts.filter((gift) => !isFree(gift)).map(({ indexId }) => indexId),
        items: player.bag.totals(FOOD),
      };
    },
    C_FLOWER_GOD_FEEDING: (player, { activityId, itemId, num }, game) => {
      const { feast, activity } = feastIn(player, activityId);
      const fed = feed(player, feast, itemId, num);
      return {
        activityId,
        itemId,
        num,
        ...fed,
        criticalStrikeNum: feast.blessings,
        totalPoints: totalOf(game, activity),
      };
    },
    C_FLOWER_GOD_FREE_REWARD: (player, { activityId, indexId }, game) => {
      const { activity } = feastIn(player, activityId);
      const gift = game.tables.row('FlowerGodGift', indexId);
      need(gift && isFree(gift));
      need(hasCome(game, activity, gift), Code.early);
      take(progressIn(player, activity), 'FlowerGodGift', indexId);
      player.bag.give(gift.rewardItems);
      return { activityId, indexId };
    },

    C_FLOWER_GOD_TASK: (player, { activityId }) => {
      const { feast } = feastIn(player, activityId);
      wishOf(player, feast);
      return tell(feast);
    },
    C_FLOWER_GOD_TASK_COMMIT: (player, { activityId }, game) => {
      const { feast } = feastIn(player, activityId);
      const { costItems, rewardItems } = wishOf(player, feast);
      const { submitLimit, cdTime } = rulesOf(game);
      need(feast.granted < submitLimit, Code.spent);
      need(feast.ready <= game.soon, Code.early);
      player.bag.pay(costItems);
      player.bag.give(rewardItems);
      feast.granted++;
      feast.ready = game.now + cdTime * 1000;
      nextWish(game, feast);
      return tell(feast);
    },
    C_FLOWER_GOD_TASK_CLEAR_CD: (player, { activityId }, game) => {
      const { feast } = feastIn(player, activityId);
      wishOf(player, feast);
      const { submitLimit, refreshCost } = rulesOf(game);
      need(feast.granted < submitLimit, Code.spent);
      need(feast.ready > game.now, Code.taken);
      player.bag.pay(refreshCost);
      feast.ready = 0;
      return tell(feast);
    },
  },

  habits: [{ name: 'flowerGod', every: 240, atHome: celebrate }],
});
