import { Config } from '../../../core/config/constants';
import type { Cfg } from '../../../core/config/tables';
import { Mgr } from '../../../core/session/locator/mgr';
import { Claim, claimOf } from '../../../widgets/claims';
import type { FlowerGodData } from './flowerGodData';
import { isFree, isReached, percentOf } from './rules';

export const god = (): FlowerGodData => Mgr.data.Activity.FlowerGod;

/** How far all players together have come. */
export const percent = (): number => percentOf(god().allPoint, Config.FlowerGod?.totalPoints ?? 0);
export const percentWords = (): string => `${percent().toFixed(2)}%`;

/** How far one of the gifts is that open for everybody. */
export const claimOfGift = (gift: Cfg<'FlowerGodGift'>): Claim =>
  claimOf(isReached(gift, percent()), isFree(gift) ? god().isFreeGet(gift.indexId) : god().isPay(gift.indexId));

/** It costs nothing, and waits for the player. */
export const isDue = (gift: Cfg<'FlowerGodGift'>): boolean => isFree(gift) && claimOfGift(gift) === Claim.ready;
