/*
 * Keeps a list of offers per player and sells each of them once. The list is drawn anew when its
 * period is over or when the player asks for a refresh, whose price depends on how many he had
 * today. Showing and refreshing go through current, which replaces expired offers; buying reads
 * the stored slots directly, so a position refers to the list last drawn.
 */
import { FixedItemId, ItemKind, TaskType } from '../../../../src/core/config/ids';
import { shopRefresh } from '../../../../src/game/breeding/rules';
import type { Priced } from '../../../../src/game/commerce/shops/offer';
import { readAmounts } from '../../amounts';
import { area, type Game } from '../../area';
import { picked } from '../../chance';
import { dayStart } from '../../days';
import { risingFlowers } from '../../growing';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { trade } from '../../sales';
import { dailyPart, statePart } from '../../state';
import { countWork } from '../progression/tasks';

const PERIOD = 6 * 3_600_000;
const BOUGHT = 1;

/** What one piece of each quality costs. */
const GOLD = [40, 90, 160, 260, 400];
/**
 * These are the least amounts. As random(least) gives 0 to least - 1, a small offer has 2 or 3
 * pieces and a large one 6 to 11.
 */
const [SMALL, LARGE] = [2, 6];
const SEEDS = 2;
const SPEED_UP_PRICE = 5;

interface Slot {
  goods: number;
  count: number;
  currency: number;
  price: number;
  isBought: boolean;
}

/**
 * An end of 0 has passed already, so the first look draws offers.
 */
export const shop = statePart('breedingShop', () => ({ slots: [] as Slot[], end: 0 }));
/** How often the player had new offers brought today. */
const today = dailyPart('breedingShopToday', () => ({ refreshes: 0 }));

/** Each material in a small and a large amount, seeds for the next levels of the player's flowers, and something for the plots. */
function drawOffers(player: Player, game: Game): Slot[] {
  const { Gold, Diamond, SpeedUp } = FixedItemId;
  const items = game.tables.rows('Item');
  const materials = items.filter(({ type }) => type === ItemKind.PlantItem);
  const useful = risingFlowers(player).map(({ seedId }) => seedId);
  const seeds = items.filter(({ itemId }) => useful.includes(itemId));
  const offer = ({ itemId, quality }: { itemId: number; quality: number }, least: number): Slot => {
    const count = least + game.random(least);
    // Three pieces of quality 3 cost 160 each, 480 together; a quality of 0 is priced like 1.
    return { goods: itemId, count, currency: Gold, price: GOLD[Math.max(0, quality - 1)] * count, isBought: false };
  };
  return [
    ...materials.map((item) => offer(item, SMALL)),
    ...materials.map((item) => offer(item, LARGE)),
    ...picked(game, seeds, SEEDS).map((item) => offer(item, SMALL)),
    { goods: SpeedUp, count: 1, currency: Diamond, price: SPEED_UP_PRICE, isBought: false },
  ];
}

/** The offers change by themselves several times a day. */
function current(player: Player, game: Game) {
  const state = shop(player);
  if (state.end <= game.now) {
    const day = dayStart(game.now);
    // At 13:00 two full periods of the day are over, so the end is 18:00; at exactly 12:00 it is
    // 18:00 too.
    state.end = day + PERIOD * (Math.floor((game.now - day) / PERIOD) + 1);
    state.slots = drawOffers(player, game);
  }
  return state;
}

const offerOf = ({ goods, count, currency, price }: Slot): Priced => ({
  costItems: [{ entityID: currency, value: price }],
  rewardItems: [{ entityID: goods, value: count }],
});

const shown = (player: Player, game: Game) => {
  const { slots, end } = current(player, game);
  return {
    list: slots.map((slot, i) => ({
      pos: i + 1,
      costItems: readAmounts(offerOf(slot).costItems),
      rewardItems: readAmounts(offerOf(slot).rewardItems),
      status: slot.isBought ? BOUGHT : 0,
    })),
    refreshTime: end,
    refreshCount: today(player).refreshes,
  };
};

/** Sells what flowers are bred from. */
export const breedingShopArea = area({
  handlers: {
    C_CULTIVATE_SHOP: (player, _request, game) => shown(player, game),

    C_CULTIVATE_SHOP_REFRESH: (player, _request, game) => {
      const state = today(player);
      const prices: Record<number, number>[] = JSON.parse(game.tables.setting('SeedOfferPrices') || '[]');
      const { price } = shopRefresh(state.refreshes, game.tables.number('FreeSeedOffers'), prices);
      if (price) player.bag.pay(price);
      state.refreshes++;
      // current renews an expired end first; otherwise shown below would find it over and draw
      // again in place of these. A refresh within the period leaves the end as it is.
      current(player, game).slots = drawOffers(player, game);
      return shown(player, game);
    },

    C_CULTIVATE_SHOP_BUY: (player, { pos }) => {
      // An open shop goes on selling what it shows, also when its time is over.
      const slot = shop(player).slots[pos - 1];
      // Positions start at 1, so 0 or a number past the list finds no slot and is refused.
      need(slot);
      need(!slot.isBought, Code.taken);
      trade(player, offerOf(slot), 0);
      // Marked after the trade, so a trade that is refused leaves the offer open.
      slot.isBought = true;
      countWork(player, TaskType.seedsBought, 1, slot.goods);
      return { pos };
    },
  },
});
