import type { Cfg } from '../../core/config/tables';

/** The rules of plots and beds, for the client and for the server. Times are the server's, in ms. */

/** A watered crop is ripe after this. */
export const WATERING_TIME = 1000;
/** What ripens within this time can be sped up for free. */
export const FREE_SPEED_TIME = 60_000;
/** A sale can be taken back once at least one arrangement must have sold: one sells in this time. */
const SALE_STEP = 300_000;

/** What decides what can be done with a plot. */
export interface Plot {
  readonly locked?: boolean;
  /** The flower on it; 0 for none. */
  readonly itemId: number;
  /** 0 until the crop is watered, then the number of the harvest it grows for. */
  readonly status: number;
  /** The crop is ripe when this has passed. */
  readonly harvestTime: number;
  /** The watering still shows. */
  readonly isWaiting?: boolean;
}

export interface Crop extends Plot {
  /** Flowers on it; thieves take from them. */
  readonly harvestCount: number;
  /** Level of the flower when it was planted. */
  readonly level: number;
}

const isPlanted = (plot: Plot) => !plot.locked && plot.itemId > 0;
const isGrowing = (plot: Plot) => isPlanted(plot) && plot.status !== 0;

export const canSow = (plot: Plot) => !plot.locked && plot.itemId === 0;
export const canWater = (plot: Plot) => isPlanted(plot) && plot.status === 0;
export const canReap = (plot: Plot, now: number) => isGrowing(plot) && plot.harvestTime < now;
export const canClear = (plot: Plot, now: number) => isGrowing(plot) && plot.harvestTime > now;
export const canSpeed = (plot: Plot, now: number) => canClear(plot, now) && !plot.isWaiting;
export const canFreeSpeed = (plot: Plot, now: number) => canReap(plot, now + FREE_SPEED_TIME);

/** A thief leaves the owner a part of the crop. Whether this thief was here before is not asked. */
export function canSteal(crop: Crop, quality: Cfg<'FlowerQuality'> | undefined, now: number): boolean {
  if (!quality || !canReap(crop, now)) return false;
  return crop.harvestCount - levelValue(quality.stealing, crop.level) >= levelValue(quality.baodi, crop.level);
}

/** What a player has of a flower. */
interface Stock {
  readonly level: number;
  readonly count: number;
  readonly seeds: number;
}

/**
 * A bred flower waits for the player's level, unless he has grown it before: breeding leaves a single seed, and whatever is
 * beyond it came from the field. When a flower moves to a higher level, nobody loses it.
 */
export const isOpenFlower = (unlockLv: number, playerLevel: number, { level, count, seeds }: Stock) =>
  unlockLv <= playerLevel || level > 1 || count > 0 || seeds > 1;

/** What a list with one entry per flower level holds; nothing compares to the value of a level beyond it. */
export const levelValue = (list: readonly number[], level: number): number => list[level - 1] ?? Number.NaN;

/** The harvests still to come, with the one that is growing. */
export const leftHarvests = (plot: Plot, harvests: number) => (plot.status > 0 ? harvests - plot.status + 1 : 0);

/** The experience of a harvest with the bonus of a VIP. */
export const vipExp = (exp: number, percent: number) => Math.floor(exp * (1 + percent / 100));

export const canTakeBack = (sale: { num: number; harvestTime: number }, now: number) =>
  sale.harvestTime - SALE_STEP * (sale.num - 1) <= now;
