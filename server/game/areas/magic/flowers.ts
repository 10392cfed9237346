import { ActAndFunType } from '../../../../src/core/config/ids';
import { magicCard } from '../../../../src/game/magic/plan';
import { isListed, mostFinds } from '../../../../src/game/magic/rules';
import { isReached } from '../../levels';
import type { Player } from '../../player';
import { dailyPart, statePart } from '../../state';
import { hasCard } from '../commerce/monthCard';

export interface MagicFlower {
  level: number;
  num: number;
  seed: number;
  /** 1 once it was opened in the book. */
  status: number;
}

const flowers = statePart('magicFlowers', () => ({ byId: {} as Record<number, MagicFlower> }));
/** Magic flowers of today, from the own field and from others'. */
export const findsToday = dailyPart('magicFinds', () => ({ harvested: 0, stolen: 0 }));
/** While it lasts, the friends who helped raise the chance. */
export const helpBonus = statePart('magicBonus', () => ({ until: 0, chance: 0 }));

const MOST_SEEDS = 3;

export const magicSettings = ({ game }: Player) => game.tables.row('Gilding', 1)!;
export const magicFlowers = (player: Player) => flowers(player).byId;
export const magicFlower = (player: Player, id: number): MagicFlower =>
  (magicFlowers(player)[id] ??= { level: 1, num: 0, seed: 0, status: 0 });

/** The magic garden is there for whoever has reached its level, as long as its activity lasts. */
export const hasMagic = (player: Player): boolean => {
  const { now, tables } = player.game;
  const isRunning = tables
    .rows('Activity')
    .some((row) => row.funId === ActAndFunType.MAGIC && row.startTime * 1000 <= now && now < row.endTime * 1000);
  return isRunning && isReached(player, ActAndFunType.MAGIC);
};

const mostToday = (player: Player) => mostFinds(magicSettings(player), hasCard(player, magicCard.functionId));

/**
 * The magic flower that a new crop holds; 0 for none. Each comes as often as its level says, as long as it can be taken today:
 * so many `others` in the field hold one already.
 */
export function drawMagicFlower(player: Player, flowerId: number, others: number): number {
  const { game } = player;
  if (!hasMagic(player) || findsToday(player).harvested + others >= mostToday(player)) return 0;
  const rows = game.tables
    .rows('GildingVariationFlower')
    .filter((row) => row.constellation === flowerId && isListed(row, game.now));
  const { until, chance } = helpBonus(player);
  const bonus = until > game.now ? chance / rows.length : 0;
  const rateOf = (id: number) =>
    game.tables.row('GildingVariationLevel', magicFlowers(player)[id]?.level ?? 1)?.rate ?? 0;
  let dice = game.random(1000) / 1000;
  for (const { id } of rows) {
    dice -= rateOf(id) + bonus;
    if (dice < 0) return id;
  }
  return 0;
}

/** What a harvest brings of the magic flowers that its crops held, up to the day's limit. */
export function gatherMagic(player: Player, ids: readonly number[]) {
  const limit = mostToday(player);
  const finds = findsToday(player);
  const taken = ids.slice(0, Math.max(0, limit - finds.harvested));
  finds.harvested += taken.length;
  const gained = [...new Set(taken)].map((variationId) => {
    const num = taken.filter((id) => id === variationId).length;
    const seed = num + player.game.random(MOST_SEEDS * num);
    const flower = magicFlower(player, variationId);
    flower.num += num;
    flower.seed += seed;
    return { variationId, num, seed };
  });
  return { variationRewardList: gained, getVariationCount: finds.harvested, canGetVariationCount: limit };
}

/** A thief finds the magic flower of a crop, as long as he may take any today. */
export function stealMagic(thief: Player, id: number): boolean {
  const finds = findsToday(thief);
  if (!id || finds.stolen >= magicSettings(thief).stealVariationCount) return false;
  finds.stolen++;
  magicFlower(thief, id).num++;
  return true;
}
