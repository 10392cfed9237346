import { DressAttType, FixedItemId, TaskType } from '../../../../src/core/config/ids';
import { arrangementFactor, arrangementPrice } from '../../../../src/core/session/items/prices';
import { canTakeBack } from '../../../../src/game/farm/rules';
import { area, type Game } from '../../area';
import { noteSale } from '../../diary';
import { dropGoals, GoalWork } from '../../goalsDrop';
import type { Player } from '../../player';
import { hasVideoBonus } from '../../privileges';
import { Code, need, whole } from '../../refusal';
import { statePart } from '../../state';
import type { Townsman } from '../../town/habit';
import { decorationBonus } from '../decoration';
import { worthOf } from '../orders/orders';
import { countWork } from '../progression/tasks';

interface Bed {
  /** The recipe of the arrangements on sale; 0 for none. */
  itemId: number;
  num: number;
  /** When the last of them is sold (ms), and how long each takes. */
  harvestTime: number;
  pace: number;
}

const emptyBed = (): Bed => ({ itemId: 0, num: 0, harvestTime: 0, pace: 0 });

/** The beds that are open, by number. Those without a price are open from the start. */
export const beds = statePart('beds', (player) => ({
  byId: Object.fromEntries(
    player.game.tables
      .rows('Flowerbed')
      .filter(({ costItems }) => costItems.length === 0)
      .map(({ id }) => [id, emptyBed()]),
  ) as Record<number, Bed>,
}));

function bedOf(player: Player, id: number, isSelling: boolean): Bed {
  const bed = beds(player).byId[id];
  need(bed, Code.locked);
  need(bed.itemId > 0 === isSelling, Code.taken);
  return bed;
}

/** What bunches bring that are sold at a time: a doubling that was promised counts, however late the gold is taken. */
export function priceOf(player: Player, recipeId: number, count: number, game: Game, time = game.now): number {
  const video = hasVideoBonus(player, time) ? game.tables.number('VideoArrangement') : 1;
  const factor = arrangementFactor(video, decorationBonus(player, DressAttType.FlowerMade_Price));
  const recipe = game.tables.row('Ikebana', recipeId)!;
  return Math.floor(arrangementPrice(recipe, count, factor, (flowerId) => worthOf(player, flowerId)));
}

/** Takes what was sold, and makes new bunches of the flowers that are there. */
function keepShop({ player, ask }: Townsman): void {
  const { bag, game } = player;
  for (const [id, { itemId, harvestTime }] of Object.entries(beds(player).byId)) {
    const indexId = Number(id);
    if (itemId && harvestTime > game.now) continue;
    if (itemId) ask('C_FLOWERBED_REWARD', { indexId });
    const recipes = game.tables
      .rows('Ikebana')
      .filter(({ vaseId, flowerCombinationId }) => bag.count(vaseId) > 0 && bag.meets(flowerCombinationId));
    if (recipes.length === 0) return;
    const recipe = recipes[game.random(recipes.length)];
    const enough = recipe.flowerCombinationId.map(({ entityID, value }) => bag.count(Number(entityID)) / value);
    const num = Math.floor(Math.min(game.tables.row('Flowerbed', indexId)!.maxNum, ...enough));
    ask('C_IKEBANA_MAKE', { ikebanaId: recipe.id, count: num });
    ask('C_FLOWERBED_ON_SHELF', { indexId, itemId: recipe.id, num });
  }
}

/** So many were sold. Answers what they bring for events. */
function sold(player: Player, count: number) {
  noteSale(player, count);
  return dropGoals(player, GoalWork.sell, count);
}

/** Making arrangements, and selling them on the beds before the shop. */
export const bedsArea = area({
  handlers: {
    C_IKEBANA_MAKE: (player, { ikebanaId, count }, game) => {
      const recipe = game.tables.row('Ikebana', ikebanaId);
      need(recipe && player.bag.count(recipe.vaseId) > 0, Code.locked);
      player.bag.pay(recipe.flowerCombinationId, whole(count));
      player.bag.addArrangements(ikebanaId, count);
      countWork(player, TaskType.vases, count, recipe.vaseId);
      countWork(player, TaskType.arranged, count, ikebanaId);
      return { ikebanaId, count };
    },
    C_FLOWERBED_UNLOCK: (player, { indexId }, game) => {
      const { byId } = beds(player);
      const row = game.tables.row('Flowerbed', indexId);
      need(row);
      need(!byId[indexId], Code.taken);
      player.bag.pay(row.costItems);
      byId[indexId] = emptyBed();
      countWork(player, TaskType.bedUnlocked, 1);
      return { indexId };
    },
    C_FLOWERBED_ON_SHELF: (player, { indexId, itemId, num }, game) => {
      const bed = bedOf(player, indexId, false);
      const recipe = game.tables.row('Ikebana', itemId);
      need(recipe);
      whole(num, game.tables.row('Flowerbed', indexId)!.maxNum + decorationBonus(player, DressAttType.UpCount));
      player.bag.addArrangements(itemId, -num);
      countWork(player, TaskType.displayed, num, itemId);
      const pace = recipe.sellTime * 1000 * (1 - decorationBonus(player, DressAttType.FlowerMade_GetTime) / 100);
      Object.assign(bed, { itemId, num, pace, harvestTime: Math.floor(game.now + pace * num) });
      return { flowerbed: { indexId, itemId, num, harvestTime: bed.harvestTime } };
    },
    C_FLOWERBED_OFF_SHELF: (player, { indexId }, game) => {
      const bed = bedOf(player, indexId, true);
      const { itemId, num, harvestTime, pace } = bed;
      need(canTakeBack(bed, game.soon), Code.early);
      const count = Math.min(num, Math.max(0, Math.ceil((harvestTime - game.now) / pace)));
      const gold = priceOf(player, itemId, num - count, game);
      player.bag.addArrangements(itemId, count);
      player.bag.add(FixedItemId.Gold, gold);
      Object.assign(bed, emptyBed());
      return { gold, itemId, count, indexId, goalsDropNum: sold(player, num - count) };
    },
    C_FLOWERBED_REWARD: (player, { indexId }, game) => {
      const bed = bedOf(player, indexId, true);
      need(bed.harvestTime <= game.soon, Code.early);
      const gold = priceOf(player, bed.itemId, bed.num, game, bed.harvestTime);
      player.bag.add(FixedItemId.Gold, gold);
      countWork(player, TaskType.earned, bed.num, bed.itemId);
      const goalsDropNum = sold(player, bed.num);
      Object.assign(bed, emptyBed());
      return { gold, indexId, goalsDropNum };
    },
  },

  habits: [{ name: 'shop', every: 30, atHome: keepShop }],

  snapshot: (player) => ({
    flowerbedList: Object.entries(beds(player).byId).map(([id, { itemId, num, harvestTime }]) => ({
      indexId: Number(id),
      itemId,
      num,
      harvestTime,
    })),
  }),
});
