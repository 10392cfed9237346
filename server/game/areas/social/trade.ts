import { ActAndFunType, FixedItemId, ProfileType, TaskType, VideoEnum } from '../../../../src/core/config/ids';
import type { Draft, TradeIte } from '../../../../src/core/net/messages';
import { isForSale, offerCounts, SURPLUS, surplusPrice } from '../../../../src/game/social/trade/rules';
import { area, profileRecord } from '../../area';
import { isReached } from '../../levels';
import type { Player } from '../../player';
import { hasVideoBonus } from '../../privileges';
import { Code, need } from '../../refusal';
import { dailyPart, statePart } from '../../state';
import type { Townsman } from '../../town/habit';
import { userOf } from '../player/account';
import { countWork } from '../progression/tasks';
import { friendIds } from './friends';
import { keepRecord } from './records';

const HIGHEST_PASSWORD = 9999;
/** After so many wrong passwords a buyer waits (ms). */
const TRIES = 5;
const WAIT = 60_000;

interface Offer {
  flowerId: number;
  count: number;
  /** Of one flower. */
  price: number;
  /** 0 for none. It never leaves the server but to its owner. */
  password: number;
  /** Which of its owner's offers this is: a later one has a higher number. */
  no?: number;
}

const stall = statePart('stall', (player) => {
  const free = player.game.tables.rows('TradeIte').filter((row) => isForSale(row) && !row.costItems.length);
  return {
    /** The places that are open, with what lies there. */
    places: Object.fromEntries(free.map(({ id }) => [id, null])) as Record<number, Offer | null>,
    /** How many videos were watched for each place. */
    videos: {} as Record<number, number>,
    /** How many offers there have been. */
    offers: 0,
    /** How many of them each friend had made when the player last saw his stall. */
    seen: {} as Record<number, number>,
  };
});
/** By place: how often something was put up, and how many more times were bought. */
const today = dailyPart('stallToday', () => ({
  offers: {} as Record<number, number>,
  bought: {} as Record<number, number>,
  hasSoldSurplus: false,
}));

/** Wrong passwords of each buyer: a refusal changes nothing that is kept. */
const guesses = new WeakMap<Player, { count: number; readonly until: number }>();

function checkPassword(buyer: Player, isRight: boolean): void {
  const { now } = buyer.game;
  const known = guesses.get(buyer);
  const guess = known && now < known.until ? known : { count: 0, until: now + WAIT };
  need(guess.count < TRIES, Code.early);
  if (!isRight) guesses.set(buyer, { count: guess.count + 1, until: now + WAIT });
  need(isRight, Code.password);
}

const prices = (player: Player): Record<number, number>[] =>
  JSON.parse(player.game.tables.setting('TradePrices') || '[]');

function offersLeft(player: Player, pos: number): number {
  const { offers, bought } = today(player);
  return (player.game.tables.row('TradeIte', pos)?.limit ?? 0) + (bought[pos] ?? 0) - (offers[pos] ?? 0);
}

/** A place as its owner sees it, or a friend. */
function record(player: Player, pos: number, isOwn = true): Draft<TradeIte> {
  const { flowerId = 0, count = 0, price = 0, password = 0 } = stall(player).places[pos] ?? {};
  return {
    pos,
    itemId: flowerId,
    num: count,
    price,
    password: isOwn ? password : Number(password > 0),
    shelfCount: offersLeft(player, pos),
    buyLimit: today(player).bought[pos] ?? 0,
  };
}
const places = (player: Player) => Object.keys(stall(player).places).map(Number);

const info = (player: Player) => ({
  list: places(player).map((pos) => record(player, pos)),
  dumpStatus: Number(today(player).hasSoldSurplus),
});

/** A place that is open, or a refusal. */
function openPlace(player: Player, pos: number): Offer | null {
  const offer = stall(player).places[pos];
  need(offer !== undefined, Code.locked);
  return offer;
}

/** The stalls where friends sell flowers to each other. */
export const stallsArea = area({
  handlers: {
    C_TRADEITE_INFO: info,
    C_TRADEITE_ONSHELF: (player, { pos, itemId, num, price, password }, game) => {
      const { tables } = game;
      const flower = tables.row('Flower', itemId);
      const { least, most } = offerCounts(tables.setting('StallOffer'));
      need(isReached(player, ActAndFunType.Friend_Shop), Code.level);
      need(openPlace(player, pos) === null, Code.taken);
      need(offersLeft(player, pos) > 0, Code.spent);
      need(flower && Number.isInteger(num) && least <= num && num <= most);
      need(Number.isInteger(price) && flower.minPrice <= price && price <= flower.maxPrice);
      need(Number.isInteger(password) && 0 <= password && password <= HIGHEST_PASSWORD);
      player.bag.take(itemId, num);
      if (password) player.bag.pay(tables.setting('StallLock'));
      const { offers } = today(player);
      offers[pos] = (offers[pos] ?? 0) + 1;
      const state = stall(player);
      state.places[pos] = { flowerId: itemId, count: num, price, password, no: ++state.offers };
      countWork(player, TaskType.traded, 1, itemId);
      return { data: record(player, pos) };
    },
    C_TRADEITE_OFFSHELF: (player, { pos }) => {
      const offer = openPlace(player, pos);
      need(offer, Code.sold);
      player.bag.add(offer.flowerId, offer.count);
      stall(player).places[pos] = null;
      return { data: record(player, pos) };
    },
    C_TRADEITE_UNLOCK: (player, { pos }, game) => {
      const row = game.tables.row('TradeIte', pos);
      const state = stall(player);
      need(row);
      need(isReached(player, ActAndFunType.Friend_Shop), Code.level);
      need(state.places[pos] === undefined, Code.taken);
      if (isForSale(row)) player.bag.pay(row.costItems);
      else need((state.videos[pos] ?? 0) >= row.videoNum, Code.early);
      state.places[pos] = null;
      return { data: record(player, pos) };
    },
    C_TRADEITE_BUY_COUNT: (player, { pos }) => {
      need(openPlace(player, pos) === null, Code.taken);
      need(offersLeft(player, pos) <= 0, Code.early);
      const { bought } = today(player);
      const price = prices(player)[bought[pos] ?? 0];
      need(price, Code.spent);
      player.bag.pay(price);
      bought[pos] = (bought[pos] ?? 0) + 1;
      return { data: record(player, pos) };
    },

    C_TRADEITE_FRIEND_SHOP: (player, _, game) => {
      const friends = friendIds(player).flatMap((id) => game.player(id) ?? []);
      stall(player).seen = Object.fromEntries(friends.map((friend) => [friend.id, stall(friend).offers]));
      return {
        list: new Map(
          friends.map((friend) => [
            friend.id,
            { info: userOf(friend), list: places(friend).map((pos) => record(friend, pos, false)) },
          ]),
        ),
      };
    },
    C_TRADEITE_TRANSACTION: (player, { friendId, pos, password }, game) => {
      const friend = friendIds(player).includes(friendId) ? game.player(friendId) : undefined;
      need(friend, Code.nobody);
      const offer = stall(friend).places[pos];
      // The buyer gets what he saw, or nothing: something else may lie there meanwhile.
      need(offer && (offer.no ?? 0) <= (stall(player).seen[friendId] ?? 0), Code.sold);
      if (offer.password) checkPassword(player, offer.password === password);
      const { flowerId, count } = offer;
      const total = count * offer.price;
      player.bag.take(FixedItemId.Gold, total);
      player.bag.add(flowerId, count);
      friend.bag.add(FixedItemId.Gold, total);
      stall(friend).places[pos] = null;
      keepRecord(friend, 'TRADE_ITEM', player, {
        cost: { [flowerId]: count },
        reward: { [FixedItemId.Gold]: total },
      });
      countWork(player, TaskType.stallBought, 1, flowerId);
      // A seller who looks at his stall sees it at once.
      friend.connection?.push('S_TRADEITE_INFO', info(friend));
      return { data: record(friend, pos, false) };
    },

    C_TRADEITE_DUMPING: (player, { itemId }, game) => {
      const flower = game.tables.row('Flower', itemId);
      need(flower && player.bag.count(itemId) >= SURPLUS.needed, Code.items);
      need(!today(player).hasSoldSurplus, Code.spent);
      const gold = surplusPrice(flower.gold, hasVideoBonus(player));
      player.bag.take(itemId, SURPLUS.sold);
      player.bag.add(FixedItemId.Gold, gold);
      today(player).hasSoldSurplus = true;
      return { itemId, gold };
    },
  },

  videos: {
    [VideoEnum.stall]: (player, { param }, game) => {
      const row = game.tables.row('TradeIte', param);
      const { places, videos } = stall(player);
      need(row && !isForSale(row) && places[row.id] === undefined, Code.taken);
      videos[row.id] = (videos[row.id] ?? 0) + 1;
    },
  },

  habits: [
    { name: 'stall', every: 45, atHome: sell },
    { name: 'bargain', every: 12, atPlayers: buy },
  ],

  profile: (player) => [profileRecord(ProfileType.USER_INFO_TYPE_TRADEITE_VIDEO, stall(player).videos)],
});

/** So much of a flower is kept for orders. */
const KEPT = 20;
/** A neighbour opens another place when that leaves him enough. */
const RICH = 4;

/** Fills the stall with what there is plenty of, not always at the usual price. */
function sell({ player, ask }: Townsman): void {
  const { game, bag } = player;
  if (!isReached(player, ActAndFunType.Friend_Shop)) return;
  const state = stall(player);
  const next = game.tables.rows('TradeIte').find((row) => isForSale(row) && state.places[row.id] === undefined);
  const [cost] = next?.costItems ?? [];
  if (cost && bag.count(Number(cost.entityID)) >= Number(cost.value) * RICH)
    ask('C_TRADEITE_UNLOCK', { pos: next!.id });
  for (const pos of places(player)) {
    const plenty = game.tables.rows('Flower').filter(({ flowerId }) => bag.count(flowerId) > KEPT);
    const flower = plenty[game.random(plenty.length)];
    if (!flower || state.places[pos] || offersLeft(player, pos) <= 0) continue;
    const { least, most } = offerCounts(game.tables.setting('StallOffer'));
    const num = Math.max(least, Math.min(most, 5 + game.random(bag.count(flower.flowerId) - KEPT)));
    const price = Math.min(flower.maxPrice, flower.rdPrice + game.random(flower.rdPrice + 1));
    ask('C_TRADEITE_ONSHELF', { pos, itemId: flower.flowerId, num, price, password: 0 });
  }
}

/** Of so many friends who look at a dear offer, one buys it. */
const GENEROUS = 5;

/** Looks for something cheap at a friend's, as a rule. */
function buy({ player, ask }: Townsman, host: Player): void {
  const { game, bag } = player;
  const offers = Object.entries(stall(host).places).flatMap(([pos, offer]) => {
    const usual = game.tables.row('Flower', offer?.flowerId ?? 0)?.rdPrice ?? 0;
    const isWanted = offer && !offer.password && (offer.price <= usual || game.random(GENEROUS) === 0);
    return isWanted && offer.price * offer.count <= bag.count(FixedItemId.Gold) ? [Number(pos)] : [];
  });
  if (offers.length === 0 || !friendIds(player).includes(host.id)) return;
  ask('C_TRADEITE_FRIEND_SHOP', {});
  ask('C_TRADEITE_TRANSACTION', { friendId: host.id, pos: offers[game.random(offers.length)], password: 0 });
}
