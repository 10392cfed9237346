import { FixedItemId } from '../../../../src/core/config/ids';
import { isOpen } from '../../../../src/core/config/timeWindow';
import type { Draft, gilding, Messages, PRAYER, SALE, VARIATION } from '../../../../src/core/net/messages';
import { magicCard } from '../../../../src/game/magic/plan';
import { coinsFor, isHighest, isListed, MagicItem, speedPrice } from '../../../../src/game/magic/rules';
import { area, type Game } from '../../area';
import { drawn } from '../../chance';
import type { Player } from '../../player';
import { Code, distinct, need, whole } from '../../refusal';
import { type Sales, sell, soldRows } from '../../sales';
import { statePart } from '../../state';
import { hasCard } from '../commerce/monthCard';
import { usersOf } from '../player/account';
import { findsToday, hasMagic, helpBonus, magicFlower, magicFlowers, magicSettings } from './flowers';

interface Place {
  flowerId: number;
  num: number;
  since: number;
  until: number;
  /** What it brings; set when the flowers are laid down. */
  coins: number;
}
const emptyPlace = (): Place => ({ flowerId: 0, num: 0, since: 0, until: 0, coins: 0 });

const magic = statePart('magic', (player) => ({
  /** The open places of the prayer table. */
  places: Object.fromEntries(
    Array.from({ length: magicSettings(player).grid }, (_, i) => [i + 1, emptyPlace()]),
  ) as Record<number, Place>,
  bought: {} as Sales,
  /** Openings of the book, the last one last. */
  log: [] as Required<gilding.INFO>[],
}));

/** A round of help lasts a day, and until the bonus that came of it was taken and is over. */
const helpRound = statePart('magicHelp', () => ({ openedAt: 0, friends: [] as number[], isRewarded: false }));
const DAY = 86_400_000;

/** Friends have helped, and the bonus waits. Those who have left the game don't count. */
function isBonusOwed(player: Player): boolean {
  const { friends, isRewarded } = helpRound(player);
  return !isRewarded && usersOf(player.game, friends).length > 0;
}

function helpOf(player: Player) {
  const { now } = player.game;
  const round = helpRound(player);
  const isOver = !isBonusOwed(player) && now >= round.openedAt + DAY && helpBonus(player).until <= now;
  if (isOver) {
    Object.assign(round, { openedAt: 0, friends: [], isRewarded: false });
    helpBonus(player).until = 0;
  }
  return round;
}

function helpInfo(player: Player): Draft<Messages['S_GILDING_HELP_INFO']> {
  const { openedAt, friends } = helpOf(player);
  const { harvested, stolen } = findsToday(player);
  return {
    status: openedAt ? 1 : 0,
    expire: helpBonus(player).until,
    userList: usersOf(player.game, friends),
    harvestNum: harvested,
    stealNum: stolen,
    isSeniorContract: Number(hasCard(player, magicCard.functionId)),
  };
}

/** Whether a friend's magic garden waits for this player's help. */
export function needsHelp(friend: Player, helper: Player): boolean {
  const { openedAt, isRewarded, friends } = helpOf(friend);
  const hasRoom = friends.length < magicSettings(friend).friendsHelpMax;
  return openedAt > 0 && !isRewarded && hasRoom && !friends.includes(helper.id);
}

/** How likely each quality is, by the ticket. */
const ODDS = [
  [60, 30, 9, 1],
  [25, 45, 25, 5],
  [5, 25, 45, 25],
];
const MOST_LOGGED = 50;
const REPEATED_SEEDS = 2;
const REPEATED_GOLD = 500;

/** Draws one of the flowers that a ticket can open, of all star signs or of one. */
function drawFlower(game: Game, ticket: number, constellation: number) {
  const rows = game.tables
    .rows('GildingVariationFlower')
    .filter((row) => isListed(row, game.now) && (!constellation || row.constellation === constellation));
  return drawn(game, rows, ({ quality }) => ODDS[ticket - 1][quality - 1]);
}

function openFlower(player: Player, ticket: number, constellationId: number, game: Game) {
  need(ODDS[ticket - 1]);
  player.bag.take(MagicItem.tickets[ticket - 1], 1);
  if (constellationId) player.bag.pay(magicSettings(player).variationOpenCost);
  const row = drawFlower(game, ticket, constellationId);
  need(row, Code.locked);
  const flower = magicFlower(player, row.id);
  const info = { itemId: row.id, gold: 0, seed: 0, time: game.now, constellationId };
  if (!flower.status) flower.status = 1;
  else if (isHighest(row, flower.level)) info.gold = REPEATED_GOLD * row.quality;
  else info.seed = REPEATED_SEEDS * ticket;
  flower.seed += info.seed;
  player.bag.add(FixedItemId.Gold, info.gold);
  const { log } = magic(player);
  log.push(info);
  log.splice(0, log.length - MOST_LOGGED);
  return info;
}

const placeRecord = (pos: number, { flowerId, num, since, until }: Place): Draft<PRAYER> => ({
  pos,
  itemId: flowerId,
  num,
  saleTime: since,
  endTime: until,
});
const flowerRecord = (player: Player, itemId: number): Draft<VARIATION> => ({
  itemId,
  ...magicFlower(player, itemId),
});

function layDown(player: Player, { pos, itemId, num }: SALE, game: Game): Draft<PRAYER> {
  const { maxNum, switchTime, prayerTableRewardCoin } = magicSettings(player);
  const place = magic(player).places[pos];
  const row = game.tables.row('GildingVariationFlower', itemId);
  const flower = magicFlowers(player)[itemId];
  need(place && row, Code.locked);
  need(!place.flowerId, Code.taken);
  need(flower?.num >= whole(num, maxNum), Code.items);
  const isDoubled = game.tables
    .rows('GildingDoubleFlower')
    .some((double) => isOpen(double, game.now) && double.flowerIds.includes(itemId));
  flower.num -= num;
  const coins = num * coinsFor(row.quality, prayerTableRewardCoin, isDoubled);
  Object.assign(place, { flowerId: itemId, num, coins, since: game.now, until: game.now + switchTime * 1000 });
  return placeRecord(pos, place);
}

/** The book of magic flowers, the prayer table, its coins, and friends who help. */
export const magicArea = area({
  events: [magicCard],

  handlers: {
    C_GILDING: (player) => {
      const [itemId1, itemId2, itemId3] = MagicItem.tickets.map((id) => player.bag.count(id));
      const exchangeIds = soldRows(player, magic(player).bought, 'GildingExchange');
      return { points: player.bag.count(MagicItem.coin), itemId1, itemId2, itemId3, exchangeIds };
    },

    C_GILDING_VARIATION_OPEN: (player, { type, quality, constellationId }, game) => {
      need(type === 1);
      return { type, quality, info: openFlower(player, quality, constellationId, game), constellationId };
    },
    C_GILDING_VARIATION_LOG: (player) => ({ list: magic(player).log }),
    C_GILDING_VARIATION_UPGRADE: (player, { itemId }, game) => {
      const row = game.tables.row('GildingVariationFlower', itemId);
      const flower = magicFlowers(player)[itemId];
      need(row && flower?.status, Code.locked);
      const next = game.tables.row('GildingVariationLevel', flower.level + 1);
      need(next && !isHighest(row, flower.level), Code.spent);
      need(flower.seed >= next.seedCount, Code.items);
      player.bag.pay([row.coin[flower.level]]);
      flower.seed -= next.seedCount;
      flower.level++;
      return { info: flowerRecord(player, itemId) };
    },

    C_GILDING_PRAYER: (player) => ({
      list: Object.entries(magic(player).places).map(([pos, place]) => placeRecord(Number(pos), place)),
    }),
    C_GILDING_PRAYER_UNLOCK: (player, { pos }) => {
      const { gridMax, unlockCost } = magicSettings(player);
      const { places } = magic(player);
      need(!places[whole(pos, gridMax)], Code.taken);
      player.bag.pay(unlockCost);
      places[pos] = emptyPlace();
      return { pos };
    },
    C_GILDING_PRAYER_SALE: (player, { list }, game) => {
      need(list.length > 0);
      return { list: list.map((sale) => layDown(player, sale, game)) };
    },
    C_GILDING_PRAYER_SPEEDUP: (player, { pos }, game) => {
      const place = magic(player).places[pos];
      need(place?.flowerId && place.until > game.now, Code.taken);
      player.bag.take(FixedItemId.Diamond, speedPrice(place.until - game.now, magicSettings(player).speedCost));
      place.until = 0;
      return { pos };
    },
    C_GILDING_PRAYER_REWARD: (player, { pos }, game) => {
      const { places } = magic(player);
      const rewardList = new Map<number, number>();
      const ready = distinct(pos);
      for (const one of ready) {
        const place = places[one];
        need(place?.flowerId && place.until <= game.soon, Code.early);
        const quality = game.tables.row('GildingVariationFlower', place.flowerId)?.quality ?? 0;
        rewardList.set(quality, (rewardList.get(quality) ?? 0) + place.coins);
        player.bag.add(MagicItem.coin, place.coins);
        places[one] = emptyPlace();
      }
      return { pos: ready, rewardList };
    },

    C_GILDING_EXCHANGE: (player, { id, num }) => {
      sell(player, magic(player).bought, 'GildingExchange', id, num);
      return { id, num };
    },

    C_GILDING_HELP_INFO: helpInfo,
    C_GILDING_HELP_OPEN: (player, _, game) => {
      const round = helpOf(player);
      round.openedAt ||= game.now;
      return { status: true };
    },
    C_GILDING_HELP: (player, { friendId }, game) => {
      const friend = game.player(friendId);
      need(friend && friend !== player, Code.nobody);
      const status = needsHelp(friend, player);
      if (status) {
        helpOf(friend).friends.push(player.id);
        // Whoever waits for help sees it at once.
        friend.connection?.push('S_GILDING_HELP_INFO', helpInfo(friend));
      }
      return { status };
    },
    C_GILDING_HELP_BONUS: (player, _, game) => {
      const round = helpOf(player);
      need(round.friends.length > 0, Code.locked);
      need(!round.isRewarded, Code.taken);
      const { helpTime, friendsHelpRate } = magicSettings(player);
      round.isRewarded = true;
      const until = game.now + helpTime * 1000;
      Object.assign(helpBonus(player), { until, chance: friendsHelpRate * round.friends.length });
      return { expire: until };
    },
  },

  habits: [
    {
      name: 'magic',
      every: 360,
      atHome({ player, ask }) {
        if (!hasMagic(player)) return;
        // Before that no new round begins.
        if (isBonusOwed(player)) ask('C_GILDING_HELP_BONUS', {});
        ask('C_GILDING_HELP_OPEN', {});
      },
    },
    {
      name: 'help',
      every: 1,
      atPlayers({ ask }, host) {
        if (helpRound(host).openedAt) ask('C_GILDING_HELP', { friendId: host.id });
      },
    },
  ],

  snapshot: (player) => ({
    gildingVariationList: Object.keys(magicFlowers(player)).map((id) => flowerRecord(player, Number(id))),
  }),
});
