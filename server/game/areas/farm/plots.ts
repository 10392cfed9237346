/*
 * Keeps the garden plots of a player and answers the requests that open, plant, water, reap,
 * clear, hurry and rob them. A planting sets the flower and waits with status 0; watering begins
 * the first crop through grow, and a harvest either begins the next one or empties the plot.
 * Plant, water and harvest pick the plots that fit with sorted and report on all that were asked
 * for, while the stricter requests go through plotsOf, where one unfit plot refuses the lot.
 * Rabbits are caught here too, and the townsmen tend their gardens by sending the same requests as
 * a client.
 */
import { ActAndFunType, FixedItemId, TaskType, VideoEnum } from '../../../../src/core/config/ids';
import { FIELD_PLOTS } from '../../../../src/core/config/mapIds';
import type { Draft, Plant } from '../../../../src/core/net/messages';
import { refilled } from '../../../../src/core/session/player/rules';
import { StarBonus } from '../../../../src/game/book/flowerStarInfo';
import {
  type Crop,
  canClear,
  canFreeSpeed,
  canReap,
  canSow,
  canSteal,
  canWater,
  levelValue,
  vipExp,
  WATERING_TIME,
} from '../../../../src/game/farm/rules';
import { area, type Game } from '../../area';
import { FlowerStatus } from '../../bag';
import { dropGoals, GoalWork } from '../../goalsDrop';
import { grownFlowers, isReached, qualityOf } from '../../growing';
import type { Player } from '../../player';
import { isVip } from '../../privileges';
import { Code, distinct, need } from '../../refusal';
import { dailyPart, statePart } from '../../state';
import type { Townsman } from '../../town/habit';
import { starBonus } from '../book/stars';
import { drawMagicFlower, gatherMagic, stealMagic } from '../magic/flowers';
import { countWork } from '../progression/tasks';
import { keepRecord } from '../social/records';

/**
 * One plot and its planting. An itemId of 0 marks an empty plot. The status counts the crops begun
 * so far: 0 after sowing, 1 after watering, and one more with each harvest that is followed by
 * another crop. With harvests at 3, the reaping at status 3 empties the plot.
 */
interface PlotState extends Crop {
  itemId: number;
  status: number;
  harvestTime: number;
  harvestCount: number;
  /**
   * Copied from the flower at sowing, so a flower raised later changes nothing for a planting that
   * already stands.
   */
  level: number;
  /** Harvests that the planting gives in all. */
  harvests: number;
  /**
   * Ids of the players who have robbed the present crop; grow clears them, so the next crop can be
   * robbed by the same player again.
   */
  thieves: number[];
  /** The magic flower that this crop holds; 0 for none. */
  magicId: number;
}

/**
 * Builds a new object at each call, because plots are changed in place: a shared constant would
 * give all plots one list of thieves.
 */
const emptyPlot = (): PlotState => ({
  itemId: 0,
  status: 0,
  harvestTime: 0,
  harvestCount: 0,
  level: 0,
  harvests: 0,
  thieves: [],
  magicId: 0,
});

/** The plots that are open, by id. Those without a price are open from the start. */
export const plots = statePart('plots', (player) => ({
  byId: Object.fromEntries(
    player.game.tables
      .rows('FarmUnlock')
      .filter(({ unlockLv, costItems }) => unlockLv <= 1 && costItems.length === 0)
      .map(({ indexId }) => [indexId, firstCrop(player, indexId)]),
  ) as Record<number, PlotState>,
}));

/** A new garden is in bloom already: by plot, which of the flowers that are known from the start. */
const FIRST_FLOWERS: Record<number, number | undefined> = { 4: 0, 5: 1, 7: 1, 8: 0, 9: 1 };

/**
 * Gives a plot of a new garden its first content. Plot 5 gets the grown flower at index 1, plot 4
 * the one at index 0; a plot that isn't listed, or whose flower has no quality row, starts empty.
 */
function firstCrop(player: Player, plotId: number): PlotState {
  const { game } = player;
  const kind = FIRST_FLOWERS[plotId];
  // The index may be 0, so it is compared with undefined; a test for truth would leave plots 4 and
  // 8 bare.
  const flower = kind === undefined ? undefined : grownFlowers(player)[kind];
  const quality = flower && qualityOf(game, flower.flowerId);
  if (!quality) return emptyPlot();
  const harvestCount = levelValue(quality.cropCount, 1);
  // The time lies just behind now, so the crop is ripe at once. Status and harvests are both 1,
  // which makes the first reaping the last.
  const crop = { itemId: flower.flowerId, status: 1, harvests: 1, level: 1, harvestTime: game.now - 1, harvestCount };
  return { ...emptyPlot(), ...crop };
}

/** Opens every plot that the player's level allows. */
export function openPlots(player: Player): void {
  const { byId } = plots(player);
  for (const { indexId, unlockLv } of player.game.tables.rows('FarmUnlock')) {
    // Plots that are already open keep their crop, so this can be called again after each new
    // level. Prices play no part here, unlike in C_PLANT_UNLOCK.
    if (unlockLv <= player.bag.level) byId[indexId] ??= emptyPlot();
  }
}

/** The plots from which a thief can still take something today. */
export function ripeFor(thief: Player, owner: Player): number[] {
  // The daily limit is that of the thief and is looked at first: once it is spent, no plot of the
  // owner is offered.
  const { game } = thief;
  if (theftsToday(thief).count >= game.tables.number('Thefts')) return [];
  return Object.entries(plots(owner).byId)
    .filter(([, plot]) => canSteal(plot, qualityOf(game, plot.itemId), game.now) && !plot.thieves.includes(thief.id))
    .map(([id]) => Number(id));
}

/**
 * Counts for the thief, not for the owner; the steal handler raises it and ripeFor reads it.
 */
export const theftsToday = dailyPart('thefts', () => ({ count: 0 }));
const rabbitsToday = dailyPart('rabbits', () => ({ count: 0 }));
/** A rabbit comes when the garden is entered, and others after it from time to time. */
const firstRabbit = ({ game }: Player) => ({ amount: 1, time: game.now });
/**
 * The rabbits that wait to be caught, with the time from which more are reckoned. No timer runs:
 * catchRabbit brings the stock up to date when it is asked for one.
 */
const rabbitsOut = statePart('rabbitsOut', firstRabbit);
/** Six of them look out at a time, and the next may be on its way when the first is caught. */
const MOST_RABBITS = 7;

/**
 * Finds the plots by id in the order asked for. It is strict: a plot that isn't open or fails the
 * condition refuses the whole request, and as callers change plots only after this returns, none
 * is left half done.
 */
function plotsOf(
  player: Player,
  ids: number[],
  condition: (plot: PlotState) => boolean,
  code: number,
): [number, PlotState][] {
  const { byId } = plots(player);
  return distinct(ids, FIELD_PLOTS).map((id) => {
    const plot = byId[id];
    need(plot, Code.locked);
    need(condition(plot), code);
    return [id, plot];
  });
}

/**
 * What was asked for, and the plots that it can be done with. A client that has missed an answer asks for others as
 * well: the reply tells it how they stand.
 */
function sorted(player: Player, ids: number[], condition: (plot: PlotState) => boolean) {
  // The condition is always true here, so only a locked plot refuses the request. If three plots
  // are asked for and one doesn't fit, two come back as fitting, the player is marked as behind,
  // and the answer still covers all three.
  const asked = plotsOf(player, ids, () => true, Code.locked);
  const fitting = asked.filter(([, plot]) => condition(plot));
  if (fitting.length < asked.length) player.isBehind = true;
  return { asked, fitting };
}

/**
 * The plot as the client knows it. Two names lie close together: harvestNum is the number of crops
 * in the whole planting, harvestCount the flowers on the present crop.
 */
const record = (id: number, plot: PlotState): Draft<Plant> => ({
  decorId: id,
  harvestTime: plot.harvestTime,
  itemId: plot.itemId,
  // An empty text would leave the thieves of the last crop on the client's plot.
  stealInfo: JSON.stringify(plot.thieves),
  status: plot.status,
  harvestNum: plot.harvests,
  harvestCount: plot.harvestCount,
  level: plot.level,
  variationId: plot.magicId,
});

export function plant(player: Player, flowerId: number, ids: number[]): Draft<Plant>[] {
  const { game, bag } = player;
  const row = game.tables.row('Flower', flowerId);
  const flower = bag.flower(flowerId);
  const quality = qualityOf(game, flowerId);
  // The flower needs to be known to the tables and bred by this player; after that the level is
  // checked, and nothing changes before both hold.
  need(row && quality && flower?.status === FlowerStatus.bred, Code.locked);
  need(bag.grows(row), Code.level);
  const { asked, fitting: free } = sorted(player, ids, canSow);
  countWork(player, TaskType.planted, free.length);
  const { level } = flower;
  for (const [, plot] of free) {
    // The empty plot is laid underneath, so nothing of an earlier planting survives. Status and
    // harvestTime stay 0: the crop doesn't grow until it is watered.
    Object.assign(plot, emptyPlot(), { itemId: flowerId, level, harvests: levelValue(quality.frequency, level) });
  }
  return asked.map(([id, plot]) => record(id, plot));
}

export function water(player: Player, ids: number[]) {
  const { asked, fitting: dry } = sorted(player, ids, canWater);
  // With nothing dry, the request still passes if some asked plot is planted, since it may have
  // been watered by a request whose answer was lost. It is refused when all of them are empty.
  need(dry.length > 0 || asked.some(([, { itemId }]) => itemId > 0), Code.taken);
  // One water for each dry plot, taken before any plot changes. Plots that didn't fit cost
  // nothing.
  player.bag.take(FixedItemId.Water, dry.length);
  countWork(player, TaskType.watered, dry.length);
  for (const [, plot] of dry) grow(player, plot, WATERING_TIME);
  const goalsDropNum = dropGoals(player, GoalWork.water, dry.length);
  return { status: true, data: asked.map(([id, plot]) => record(id, plot)), goalsDropNum };
}

/** Begins the next crop of a planting. */
function grow(player: Player, plot: PlotState, time: number): void {
  const { game } = player;
  // From here the status includes the crop that begins now, which is what harvest compares with
  // the harvests of the planting.
  plot.status++;
  plot.harvestTime = game.now + time;
  plot.harvestCount =
    levelValue(qualityOf(game, plot.itemId)!.cropCount, plot.level) + starBonus(player, plot.itemId, StarBonus.crop);
  plot.thieves = [];
  plot.magicId = 0;
  // Counts the magic flowers that stand in the garden. The plot's own was set to 0 just before, so
  // it isn't counted among the others.
  const others = Object.values(plots(player).byId).filter(({ magicId }) => magicId > 0).length;
  plot.magicId = drawMagicFlower(player, plot.itemId, others);
}

/**
 * Reaps the ripe plots, adds up what they yield, pays it out, and answers with the plots as they
 * stand afterwards, either in their next crop or empty.
 */
export function harvest(player: Player, ids: number[]) {
  const { game, bag } = player;
  const { asked, fitting: ripe } = sorted(player, ids, (plot) => canReap(plot, game.soon));
  // When nothing is ripe, an empty plot among those asked for suggests that they were reaped
  // before, and the answer just shows their state. If all still hold a crop, it is too early.
  need(ripe.length > 0 || asked.some(([, { itemId }]) => itemId === 0), Code.early);
  // The magic flowers are handed over first, while the plots still name them. A plot with 0 yields
  // an empty list, which flatMap drops.
  const magic = gatherMagic(
    player,
    ripe.flatMap(([, { magicId }]) => magicId || []),
  );
  // All are cleared before the loop, because grow counts the magic flowers in the garden: the old
  // one of a plot further down the list would otherwise weigh on the draw for the first.
  for (const [, plot] of ripe) plot.magicId = 0;
  const rewards = new Map<number, number>();
  // Sums the yield by item over all plots. A count of 0 leaves no entry, so the reply lists no
  // empty rewards.
  const add = (id: number, count: number) => count > 0 && rewards.set(id, (rewards.get(id) ?? 0) + count);
  /** Seed to the plots of its flower. */
  const sources = new Map<number, number>();
  for (const [, plot] of ripe) {
    const quality = qualityOf(game, plot.itemId)!;
    const { seedId } = game.tables.row('Flower', plot.itemId)!;
    const star = (kind: number) => starBonus(player, plot.itemId, kind);
    // A chance in percent, raised by the star bonus in proportion: 20 with a bonus of 10 gives 20
    // * 1.1 = 22.
    const chance = levelValue(quality.seedProp, plot.level) * (1 + star(StarBonus.seeds) / 100);
    // One draw for each flower of the crop, so a crop thinned by thieves also brings fewer chances
    // of seed.
    const seeds = Array.from({ length: plot.harvestCount }, () => game.random(100) < chance).filter(Boolean).length;
    add(plot.itemId, plot.harvestCount);
    countWork(player, TaskType.harvested, plot.harvestCount, plot.itemId);
    add(seedId, seeds);
    // Experience is counted once for a plot, however many flowers it bore.
    add(FixedItemId.Exp, quality.exp + star(StarBonus.harvest));
    sources.set(seedId, (sources.get(seedId) ?? 0) + 1);
    // The interval is in seconds and the result in milliseconds, shortened by the bonus in
    // percent: 600 with a bonus of 20 gives 600 * 10 * 80 = 480,000, or 480 seconds.
    const time = levelValue(quality.interval, plot.level) * 10 * (100 - star(StarBonus.time));
    // A following crop starts by itself and needs no water; after the last one the plot is free
    // for sowing.
    if (plot.status < plot.harvests) grow(player, plot, time);
    else Object.assign(plot, emptyPlot());
  }
  // Paid after the loop, so each item is added once with its total. The map itself keeps the plain
  // experience, as that is what the client is told.
  for (const [id, count] of rewards) {
    // The client adds the bonus of a VIP by itself.
    const isRaised = id === FixedItemId.Exp && isVip(player);
    bag.add(id, isRaised ? vipExp(count, game.tables.number('VipExp')) : count);
  }
  return {
    data: asked.map(([id, plot]) => record(id, plot)),
    rewardItems: rewards,
    plantRewardList: new Map(
      [...sources].flatMap(([seedId, count]) => {
        // The average for a plot, rounded up: 5 seeds from 2 plots are shown as 3. Flowers that
        // gave no seed are left out.
        const seeds = rewards.get(seedId);
        return seeds ? [[seedId, Math.ceil(seeds / count)] as const] : [];
      }),
    ),
    ...magic,
    goalsDropNum: dropGoals(player, GoalWork.harvest, ripe.length),
  };
}

/** The flowers in the field, and what comes to eat them. */
export const plotsArea = area({
  handlers: {
    C_PLANT_UNLOCK: (player, { decorId }, game) => {
      const { byId } = plots(player);
      const row = game.tables.row('FarmUnlock', decorId);
      // Ids above FIELD_PLOTS don't belong to this field, even if the table has a row for them.
      need(row && decorId <= FIELD_PLOTS);
      need(!byId[decorId], Code.taken);
      need(row.unlockLv <= player.bag.level, Code.level);
      // Paid for after all checks and before the plot opens, so a plot that is already open or
      // above the player's level costs nothing.
      player.bag.pay(row.costItems);
      player.bag.give(row.rewardItems);
      byId[decorId] = emptyPlot();
      countWork(player, TaskType.unlocked, 1);
      return { decorId };
    },
    C_PLANT: (player, { itemId, decorIds }) => ({ data: plant(player, itemId, decorIds) }),
    C_PLANT_WATER: (player, { decorIds }) => water(player, decorIds),
    C_PLANT_HARVEST_V2: (player, { decorIds }) => harvest(player, decorIds),
    C_PLANT_MOVE: (player, { decorIds }, game) => {
      // The planting is lost with all its remaining crops, and nothing is given back for it.
      const growing = plotsOf(player, decorIds, (plot) => canClear(plot, game.earlier), Code.taken);
      for (const [, plot] of growing) Object.assign(plot, emptyPlot());
      return { status: true };
    },
    C_PLANT_SPEEDUP: (player, { isFree, decorIds }, game) => {
      const growing = plotsOf(player, decorIds, ({ status }) => status > 0, Code.taken);
      // Plots that can be hurried for nothing are left out of the price: of three plots with one
      // free, two SpeedUp are taken. A request that claims to be free is refused if even one has
      // to be paid for.
      const paid = growing.filter(([, plot]) => !canFreeSpeed(plot, game.soon)).length;
      need(!isFree || paid === 0, Code.early);
      if (paid) player.bag.take(FixedItemId.SpeedUp, paid);
      // A time of 0 lies in the past, so the crop counts as grown; it still has to be harvested.
      for (const [, plot] of growing) plot.harvestTime = 0;
      return { status: true };
    },
    C_PLANT_STEAL_V2: (player, { decorId, friendId }, game) => {
      const owner = game.player(friendId);
      need(owner && owner !== player, Code.nobody);
      const plot = plots(owner).byId[decorId];
      const thefts = theftsToday(player);
      const quality = plot && qualityOf(game, plot.itemId);
      // All checks come before the first change, as the theft touches both players: the plot
      // belongs to the owner, the daily count to the thief.
      need(thefts.count < game.tables.number('Thefts'), Code.spent);
      need(quality && canSteal(plot, quality, game.soon), Code.late);
      need(!plot.thieves.includes(player.id), Code.taken);
      const stealNum = levelValue(quality.stealing, plot.level);
      plot.thieves.push(player.id);
      thefts.count++;
      countWork(player, TaskType.stolen, 1, plot.itemId);
      // A magic flower is taken in place of the common ones.
      const isVariation = stealMagic(player, plot.magicId);
      // Looked up while the plot still holds the id, which is set to 0 further down.
      const magic = isVariation && game.tables.row('GildingVariationFlower', plot.magicId);
      const cost = magic ? { [magic.flowerId]: 1 } : { [plot.itemId]: stealNum };
      // The record goes to the owner and names what was lost: one magic flower, or stealNum of the
      // common ones.
      keepRecord(owner, 'STEAL', player, { cost, itemType: Number(isVariation) });
      if (isVariation) plot.magicId = 0;
      else {
        // What the thief gets is missing from the owner's harvest. When a magic flower is taken
        // instead, the crop keeps its full count.
        plot.harvestCount -= stealNum;
        player.bag.add(plot.itemId, stealNum);
      }
      return { stealNum, stealCount: thefts.count, isVariation };
    },
    C_MONSTER_REWARD: (player, _, game) => {
      catchRabbit(player, game);
      // The row is sure to exist, since catchRabbit has refused the request otherwise.
      const { rewardId, rewardNum } = game.tables.row('Monster', 1)!;
      player.bag.add(rewardId, rewardNum);
      return { rewardItem: { [rewardId]: rewardNum } };
    },
  },

  videos: {
    [VideoEnum.moreForRabbit]: (player, { videoId }, game) => {
      // A rabbit caught by video counts against the same stock and daily limit; only the reward
      // differs.
      catchRabbit(player, game);
      player.bag.give(game.tables.row('Video', videoId)!.rewardItems);
    },
    [VideoEnum.ripeNow]: (player, { decorIds }) => {
      // Ripens the crops like C_PLANT_SPEEDUP, but the video stands in for the SpeedUp items.
      for (const [, plot] of plotsOf(player, decorIds, ({ status }) => status > 0, Code.taken)) plot.harvestTime = 0;
    },
  },

  habits: [{ name: 'garden', every: 10, atHome: tend }],

  login(player) {
    // Each login sets the stock back to one rabbit that is ready now. The count of the day stays,
    // so logging in again doesn't raise the limit.
    Object.assign(rabbitsOut(player), firstRabbit(player));
  },

  snapshot: (player) => ({
    plantList: Object.entries(plots(player).byId).map(([id, plot]) => record(Number(id), plot)),
    otherParams: { monsterCount: rabbitsToday(player).count },
  }),
});

/** In the gardens of the town some flowers always stand ripe, and some are still dry. */
const [REAPED, WATERED] = [6, 3];

/**
 * One round in a townsman's garden: reap, sow, water. Each step chooses its plots after the
 * requests of the step before, so a plot just emptied can be sown in the same round.
 */
function tend({ player, ask }: Townsman): void {
  const { game, bag } = player;
  const flowers = grownFlowers(player);
  const { byId } = plots(player);
  // Picks plots by chance: with 6, a fitting plot is taken one time in six; with 1 the draw is
  // always 0 and all are taken.
  const some = (condition: (plot: PlotState) => boolean, oneIn: number) =>
    Object.keys(byId)
      .map(Number)
      .filter((id) => condition(byId[id]) && game.random(oneIn) === 0);
  const ripe = some((plot) => canReap(plot, game.now), REAPED);
  if (ripe.length > 0) ask('C_PLANT_HARVEST_V2', { decorIds: ripe });
  for (const id of some(canSow, 1)) {
    // Sown one at a time, so that each plot draws its own flower.
    ask('C_PLANT', { itemId: flowers[game.random(flowers.length)].flowerId, decorIds: [id] });
  }
  // Cut to the water in the bag, as the request takes one for each plot.
  const dry = some(canWater, WATERED).slice(0, bag.water.amount);
  if (dry.length > 0) ask('C_PLANT_WATER', { decorIds: dry });
}

/**
 * Takes one rabbit from the stock for both ways of being rewarded, and refuses if the day's limit
 * is reached, the function isn't open yet, or none is out. The callers give the reward afterwards.
 */
function catchRabbit(player: Player, game: Game): void {
  const rabbits = rabbitsToday(player);
  const row = game.tables.row('Monster', 1);
  need(row && rabbits.count < row.limit, Code.spent);
  need(isReached(player, ActAndFunType.Rabbit), Code.level);
  const out = rabbitsOut(player);
  const rules = { limit: MOST_RABBITS, interval: game.tables.number('RabbitPause'), step: 1 };
  // The refilled stock is written back before it is tested, so the count below starts from what is
  // out by now.
  Object.assign(out, refilled(out, rules, game.soon));
  need(out.amount > 0, Code.early);
  out.amount--;
  rabbits.count++;
  countWork(player, TaskType.rabbits, 1);
}
