import { Config } from '../../../core/config/constants';
import type { Cfg } from '../../../core/config/tables';
import { Mgr } from '../../../core/session/locator/mgr';
import { Claim, claimOf } from '../../../widgets/claims';
import { isOwned } from '../../commerce/shops/offer';
import { player } from '../../commerce/shops/player';
import type { FlowerGodData } from './flowerGodData';
import { GOOD, isFree, isReached, percentOf } from './rules';

type Gift = Cfg<'FlowerGodGift'>;

export const god = (): FlowerGodData => Mgr.data.Activity.FlowerGod;

/** How far all players together have come. */
export const percent = (): number => percentOf(god().allPoint, Config.FlowerGod?.totalPoints ?? 0);
export const percentWords = (): string => `${percent().toFixed(2)}%`;

/** Nobody pays for a flower that he has. */
function isBought({ indexId, giftId, giftType }: Gift): boolean {
  const pack = Mgr.cfg.row(giftType === GOOD ? 'PaymentGood' : 'PaymentLevel', giftId);
  return god().isPay(indexId) || (pack !== undefined && isOwned(pack, player));
}

/** How far one of the gifts is that open for everybody. */
export const claimOfGift = (gift: Gift): Claim =>
  claimOf(isReached(gift, percent()), isFree(gift) ? god().isFreeGet(gift.indexId) : isBought(gift));

/** It costs nothing, and waits for the player. */
export const isDue = (gift: Gift): boolean => isFree(gift) && claimOfGift(gift) === Claim.ready;
