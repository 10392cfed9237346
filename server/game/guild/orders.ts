import { guildLetter } from '../../../content/tables/letters';
import type { Cfg } from '../../../src/core/config/tables';
import type { Draft, Messages, guild as records } from '../../../src/core/net/messages';
import { PERCENT, progressOf, rewardSteps } from '../../../src/game/guild/rules/orders';
import type { Game } from '../area';
import { picked } from '../chance';
import { sendLetter } from '../letters';
import type { Player } from '../player';
import { dailyPart } from '../state';
import { about, type Guild, guildPart, members } from './guild';
import { memberOf, ownGuild, tellMembers } from './membership';
import { guildMoney } from './money';

const ORDERS = 9;
const HOT_ORDERS = 3;
/** Everything is reached. */
const MOST = 100 * PERCENT;
const DAY = 86_400_000;
/** How many flowers are asked for, by their quality. */
const SIZES = [8, 7, 5, 4, 3];

export interface Order {
  id: number;
  itemId: number;
  num: number;
  isHot: boolean;
  isDone: boolean;
}
/** The orders of a day, and what the members have made of them. */
const board = guildPart('orders', () => ({
  /** When the day began (ms). */
  day: 0,
  list: [] as Order[],
  lastId: 0,
  /** Until then the orders are hidden. */
  ends: 0,
  /** Row of the flowers in demand. */
  hot: 0,
  progress: 0,
  /** Contributions to it, by member. */
  given: {} as Record<number, number>,
  /** The day before, and who has collected what it brought. */
  last: { day: 0, progress: 0, given: {} as Record<number, number>, collected: [] as number[] },
}));
type Board = ReturnType<typeof board>;

/** Orders that a player has filled today, those of them with the guild's flowers, and further ones that he bought. */
export const fillsToday = dailyPart('guildOrders', () => ({ count: 0, fromStorage: 0, bought: 0 }));

function hotRow(game: Game, day: number): number {
  const rows = game.tables.rows('GuildOrderHotFlower');
  return rows[Math.round(day / DAY) % rows.length]?.indexId ?? 0;
}

/** Flowers that at least half of the members can know. */
function knownFlowers(guild: Guild): Cfg<'Flower'>[] {
  const levels = members(guild).map(({ userId }) => guild.game.player(userId)?.bag.level ?? 1);
  const level = levels.sort((a, b) => a - b)[Math.floor(levels.length / 2)] ?? 1;
  return guild.game.tables.rows('Flower').filter(({ unlockLv }) => unlockLv > 0 && unlockLv <= level);
}

/** Other orders come: each for another flower, as long as there are enough. */
export function deal(guild: Guild): void {
  const { game } = guild;
  const state = board(guild);
  const hot = game.tables.row('GuildOrderHotFlower', state.hot)?.flowerIds ?? [];
  const known = knownFlowers(guild);
  const inDemand = picked(
    game,
    known.filter(({ flowerId }) => hot.includes(flowerId)),
    HOT_ORDERS,
  );
  const others = known.filter(({ flowerId }) => !hot.includes(flowerId));
  state.list = [...inDemand, ...picked(game, others, ORDERS - inDemand.length)].map(({ flowerId, quality }) => ({
    id: ++state.lastId,
    itemId: flowerId,
    num: SIZES[quality - 1] + game.random(3),
    isHot: hot.includes(flowerId),
    isDone: false,
  }));
}

/** The orders of today. */
export function boardOf(guild: Guild): Board {
  const { game } = guild;
  const state = board(guild);
  const day = game.today();
  if (state.day === day) return state;
  const { progress, given } = state;
  if (state.day) state.last = { day: state.day, progress, given, collected: [] };
  Object.assign(state, { day, hot: hotRow(game, day), ends: 0, progress: 0, given: {} });
  deal(guild);
  return state;
}

/** What a filled order does for the guild. */
export function credit(guild: Guild, player: Player, order: Order): void {
  const { tables } = guild.game;
  const state = boardOf(guild);
  const quality = tables.row('Flower', order.itemId)?.quality ?? 1;
  const share =
    PERCENT *
    progressOf(order.isHot, tables.row('GuildOrderHotFlower', state.hot), tables.row('FlowerQuality', quality));
  state.progress = Math.min(MOST, state.progress + share);
  state.given[player.id] = (state.given[player.id] ?? 0) + share;
}

/** What a member gets for the day before, once. */
export function takeRewards(player: Player): Cfg<'GuildOrderReward'>['rewardItems'] {
  const guild = ownGuild(player);
  const { day, progress, collected } = boardOf(guild).last;
  const wasThere = memberOf(guild, player.id)!.time < day + DAY;
  if (!day || !wasThere || collected.includes(player.id)) return [];
  collected.push(player.id);
  return rewardSteps(guild.game.tables.rows('GuildOrderReward'), progress).reached?.rewardItems ?? [];
}

/** He can't collect them any more: the guild gets its share, and the rest comes by mail. */
export function mailOrders(guild: Guild, player: Player): void {
  const rewards = takeRewards(player);
  const items = rewards.filter(({ entityID }) => !(entityID in guildMoney));
  player.bag.give(rewards.filter((one) => !items.includes(one)));
  if (items.length > 0) sendLetter(player, { ...guildLetter('orders', about(guild).name), items });
}

export const orderRecord = ({ id, itemId, num, isHot, isDone }: Order): Draft<records.ORDER> => ({
  orderId: id,
  itemId,
  num,
  isHot: Number(isHot),
  status: Number(isDone),
});

/** How the board stands for a member. */
export function orderInfo(player: Player): Draft<Messages['S_GUILD_ORDER']> {
  const { progress, ends, list, hot, last } = boardOf(ownGuild(player));
  const { count, bought, fromStorage } = fillsToday(player);
  return {
    commitCount: count - bought,
    commitBuyCount: bought,
    guildOrderProgress: progress,
    orderCdTime: ends,
    list: list.map(orderRecord),
    hotIndexId: hot,
    guildOrderLastProgress: last.progress,
    guildOrderCellCommitCount: fromStorage,
  };
}

/** The others see at once what a member has done. */
export const tellOrders = (guild: Guild, exceptId: number): void =>
  tellMembers(guild, 'S_GUILD_ORDER', orderInfo, exceptId);
