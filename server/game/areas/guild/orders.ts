import { FixedItemId } from '../../../../src/core/config/ids';
import { FillWith, speedUpPrice } from '../../../../src/game/guild/rules/orders';
import { readAmounts } from '../../amounts';
import { area, type Game } from '../../area';
import { store, stored } from '../../guild/buying';
import { about } from '../../guild/guild';
import { guildOf, needRight, others, ownGuild } from '../../guild/membership';
import { boardOf, credit, deal, fillsToday, orderInfo, orderRecord, takeRewards, tellOrders } from '../../guild/orders';
import type { Player } from '../../player';
import { inOrder, rankPage } from '../../ranks';
import { Code, need } from '../../refusal';
import type { Townsman } from '../../town/habit';

const LAST_PERIOD = '1';
/** The people of the town leave some orders to the players. */
const LEFT = 4;

function fill(player: Player, type: number, orderId: number, game: Game) {
  const guild = ownGuild(player);
  const state = boardOf(guild);
  const order = state.list.find(({ id }) => id === orderId);
  need(order && !order.isDone && state.ends <= game.soon, Code.late);
  const today = fillsToday(player);
  const { orderCommitInit, orderCommitCost, orderCellCommit, activityOrder } = others(game);
  if (type === FillWith.storage) {
    needRight(player, 'orderCommit');
    need(today.fromStorage < orderCellCommit, Code.spent);
    need((stored(guild)[order.itemId] ?? 0) >= order.num, Code.items);
    store(guild, order.itemId, -order.num);
    today.fromStorage++;
  } else {
    need(today.count - today.bought < orderCommitInit, Code.spent);
    need(type === FillWith.flowers || type === FillWith.money);
    if (type === FillWith.money) player.bag.pay(orderCommitCost);
    else player.bag.take(order.itemId, order.num);
  }
  player.bag.add(FixedItemId.Gold, game.tables.row('Flower', order.itemId)!.gold * order.num);
  today.count++;
  order.isDone = true;
  credit(guild, player, order);
  about(guild).activity += activityOrder;
  tellOrders(guild, player.id);
  return { data: orderRecord(order), guildOrderProgress: state.progress, type };
}

/** Fills an order with flowers that he has; once all are done, he asks for others. */
function help({ player, ask }: Townsman): void {
  const guild = guildOf(player);
  if (!guild) return;
  const { list, ends } = boardOf(guild);
  const open = list.filter(({ isDone }) => !isDone);
  if (ends > player.game.now) return;
  if (open.length === 0) ask('C_GUILD_ORDER_FRESHEN', {});
  const order = open.length > LEFT && open.find(({ itemId, num }) => player.bag.count(itemId) >= num);
  if (order) ask('C_GUILD_ORDER_COMMIT', { type: FillWith.flowers, orderId: order.id });
}

/** The orders that the members fill together, day by day. */
export const guildOrdersArea = area({
  handlers: {
    C_GUILD_ORDER(player) {
      const rewards = takeRewards(player);
      player.bag.give(rewards);
      return { ...orderInfo(player), rewardItems: readAmounts(rewards) };
    },
    C_GUILD_ORDER_COMMIT: (player, { type, orderId }, game) => fill(player, type, orderId, game),
    C_GUILD_ORDER_BUY_COUNT(player, _, game) {
      ownGuild(player);
      const today = fillsToday(player);
      const { orderCommitBuyLimit, orderCommitBuyCost } = others(game);
      need(today.bought < orderCommitBuyLimit, Code.spent);
      player.bag.pay(orderCommitBuyCost);
      today.bought++;
      return { commitCount: today.count - today.bought };
    },
    C_GUILD_ORDER_FRESHEN(player, _, game) {
      const guild = ownGuild(player);
      const state = boardOf(guild);
      need(state.ends <= game.soon, Code.early);
      state.ends = game.now + 1000 * others(game).orderCdTime;
      deal(guild);
      tellOrders(guild, player.id);
      return { orderCdTime: state.ends, list: state.list.map(orderRecord) };
    },
    C_GUILD_ORDER_FRESHEN_SPEEDUP(player, _, game) {
      const guild = ownGuild(player);
      const state = boardOf(guild);
      player.bag.take(FixedItemId.Diamond, speedUpPrice(state.ends - game.now, others(game).orderCdSpeedUp));
      state.ends = 0;
      tellOrders(guild, player.id);
      return { status: true };
    },
    C_GUILD_ORDER_RANK(player, request, game) {
      const { rankType } = request;
      const state = boardOf(ownGuild(player));
      const { given } = rankType === LAST_PERIOD ? state.last : state;
      const places = Object.entries(given).flatMap(([id, score]) => {
        const giver = game.player(Number(id));
        return giver ? { player: giver, score } : [];
      });
      return { rankType, ...rankPage(inOrder(places), player, request) };
    },
  },

  habits: [{ name: 'guildOrders', every: 90, atHome: help }],
});
