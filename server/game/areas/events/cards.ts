import { ActAndFunType, ProfileType } from '../../../../src/core/config/ids';
import type { Cfg } from '../../../../src/core/config/tables';
import { isOwned } from '../../../../src/game/commerce/shops/offer';
import { drawCard, isRarest } from '../../../../src/game/events/cards/odds';
import { CardItem, cardPlans } from '../../../../src/game/events/cards/plan';
import { eternalFlowerPlan } from '../../../../src/game/events/eternalFlower/plan';
import { springPlan } from '../../../../src/game/events/spring/plan';
import { workerPlan } from '../../../../src/game/events/worker/plan';
import { firstTurn } from '../../../scenario';
import { readAmounts } from '../../amounts';
import { area, profileRecord } from '../../area';
import { activitiesOf, allProgress, openActivity } from '../../events';
import type { Player } from '../../player';
import { Code, need, whole } from '../../refusal';
import { statePart } from '../../state';
import type { Townsman } from '../../town/habit';
import { lastWins, noteWin } from '../../wins';

type Pool = Cfg<'Lottery'>;

const DAY = 86_400_000;
/** How long a pool of the past is there again (ms). */
const RECALLED = 3 * DAY;
/** As many at once where cards turn over, and the most elsewhere. */
const [TURNED, MOST] = [[1, 10], 50];
const PLAIN = 1;
const BOOK = ActAndFunType.STAR_BOOK;
const DICE = 1_000_000;

/** How the player stands with each pool, by its activity. Luck goes on in the pool's next turn: it stands by the first. */
const draws = statePart('cardDraws', () => ({
  /** Draws that were ever made, and those since the last of the rarest cards. */
  pools: {} as Record<number, { total: number; luck: number }>,
  /** The pools whose story was paid for reading. */
  stories: [] as number[],
  /** Until when pools of the past are there again (ms). */
  recalls: {} as Record<number, number>,
  /** The rarest cards that he drew lately, for all to read, and the draws that each took. */
  wins: [] as { pool: number; item: Record<number, number>; draws: number; time: number }[],
}));

/** A pool from which the player can draw now. */
function openPool(player: Player, activityId: number): Pool {
  if (!(draws(player).recalls[activityId] > player.game.now)) openActivity(player, activityId);
  const pool = player.game.tables.row('Lottery', activityId);
  need(pool, Code.locked);
  return pool;
}

const luckIn = (player: Player, activityId: number) =>
  (draws(player).pools[firstTurn(activityId)] ??= { total: 0, luck: 0 });

/** Draws one card and gives what it brings. */
function draw(player: Player, { activityId, baodi }: Pool): { lotteryId: number; isReplace: number } {
  const { game, bag } = player;
  const { wins } = draws(player);
  const state = luckIn(player, activityId);
  const cards = game.tables.rowsBy('LotteryItem', 'activityId', activityId);
  const card = drawCard(cards, state.luck, baodi, () => game.random(DICE) / DICE);
  state.total++;
  state.luck++;
  if (isRarest(card)) {
    const item = Object.fromEntries(readAmounts(card.rewardItems));
    noteWin(wins, { pool: activityId, item, draws: state.luck, time: game.now });
    state.luck = 0;
  }
  const isReplace = isOwned(card, bag);
  bag.give(isReplace ? card.replaceItems : card.rewardItems);
  return { lotteryId: card.id, isReplace: Number(isReplace) };
}

/** How many flowers the player has of those that stand for a star. */
export const starsOf = ({ game, bag }: Player): number =>
  game.tables
    .rows('Lottery')
    .filter(
      ({ starType, d_flower }) => starType !== 0 && bag.count(game.tables.row('Flower', d_flower)?.cardId ?? 0) > 0,
    ).length;

/** Somebody of the town tries his luck with the first pool. */
function tryCards({ player, ask }: Townsman): void {
  const { game, bag } = player;
  const activity = activitiesOf(player).find(({ activityId }) => game.tables.row('Lottery', activityId));
  const pool = activity && game.tables.row('Lottery', activity.activityId);
  if (!pool) return;
  bag.give(pool.costItems, 10);
  ask('C_LOTTERY', { activityId: pool.activityId, num: 10 });
}

/** The pools from which cards are drawn. */
export const cardDrawsArea = area({
  events: [...cardPlans, springPlan, workerPlan, eternalFlowerPlan],

  handlers: {
    C_LOTTERY_INFO(player, { activityId }) {
      const { costItems, rewardItems } = openPool(player, activityId);
      const isNew = !draws(player).pools[firstTurn(activityId)];
      const { total, luck } = luckIn(player, activityId);
      const items = player.bag.totals(readAmounts([...costItems, ...rewardItems]).keys());
      const endTime = 1000 * (player.game.tables.row('Activity', activityId)?.endTime ?? 0);
      return { activityId, total, num: luck, endTime, items, state: isNew };
    },
    C_LOTTERY(player, { activityId, num }) {
      const pool = openPool(player, activityId);
      need(pool.cardType === PLAIN ? whole(num, MOST) : TURNED.includes(num));
      player.bag.pay(pool.costItems, num);
      player.bag.give(pool.rewardItems, num);
      const list = Array.from({ length: num }, () => draw(player, pool));
      return { activityId, list, num: luckIn(player, activityId).luck };
    },
    C_LOTTERY_LOG(_player, { activityId }, game) {
      const { wins, userList } = lastWins(game, (player) =>
        draws(player).wins.filter(({ pool }) => pool === activityId),
      );
      const list = wins.map(({ userId, item, draws: num, time }) => ({ userId, item: readAmounts(item), num, time }));
      return { activityId, list, userList };
    },
    C_LOTTERY_REWARD(player, { activityId }) {
      const { storyReward } = openPool(player, activityId);
      const { stories } = draws(player);
      need(!stories.includes(activityId), Code.taken);
      stories.push(activityId);
      player.bag.give(storyReward);
      return { activityId };
    },
    C_LOTTERY_RECALL_LIST(player, _, game) {
      const open = Object.entries(draws(player).recalls).filter(([, endTime]) => endTime > game.now);
      return { list: open.map(([activityId, endTime]) => ({ activityId: Number(activityId), endTime })) };
    },
    C_LOTTERY_RECALL(player, { activityId }, game) {
      const pool = game.tables.row('Lottery', activityId);
      const { recalls } = draws(player);
      need(pool?.isRecall && pool.recallTime * 1000 <= game.now, Code.locked);
      need(!(recalls[activityId] > game.now), Code.taken);
      player.bag.take(CardItem.recall, 1);
      recalls[activityId] = game.now + RECALLED;
      return { activityId, endTime: recalls[activityId] };
    },
  },

  /** Pools that will never come again are forgotten. */
  login(player, { tables }) {
    const state = draws(player);
    const isKnown = (id: string | number) => tables.row('Lottery', id) !== undefined;
    const known = new Set(tables.rows('Lottery').map(({ activityId }) => firstTurn(activityId)));
    // Older versions kept the luck of each turn: that of the latest goes on.
    const pools = Object.entries(state.pools).map(([id, pool]) => [firstTurn(+id), pool] as const);
    state.pools = Object.fromEntries(pools.filter(([id]) => known.has(id)));
    for (const id of Object.keys(state.recalls)) if (!isKnown(id)) delete state.recalls[+id];
    state.stories = state.stories.filter(isKnown);
  },

  profile(player) {
    const progress = allProgress(player);
    const books = activitiesOf(player).filter(({ funId }) => funId === BOOK);
    const taken = books.flatMap(({ activityId }) => progress[activityId]?.taken.ActivityProgressReward ?? []);
    return [
      profileRecord(ProfileType.USER_INFO_TYPE_ZODIAC, draws(player).stories),
      profileRecord(ProfileType.USER_INFO_TYPE_CONSTELLATION, taken.join()),
    ];
  },

  habits: [{ name: 'cards', every: 480, atHome: tryCards }],
});
