import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { serverTime } from '../../../core/framework/time/serverTime';
import { Mgr } from '../../../core/session/locator/mgr';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { closeAt } from '../../../widgets/closeAt';

export type Pool = Cfg<'Lottery'>;
export interface OpenPool {
  readonly pool: Pool;
  readonly functionId: number;
  /** Server time (ms). */
  readonly end: number;
}

/** Whose story a screen tells: that of a pool of cards, of an event's pool, or of the dragon boat. */
export const StoryOf = { cards: 1, event: 2, boat: 3 } as const;
/** What is known of a pool: its cards, with or without the way to the record of who drew what. */
export const PoolInfo = { withRecord: 1, alone: 2 } as const;

const { CARD, ITEM_CARD, STAR_CARD, STAR_BOOK } = ActAndFunType;

/** The pools from which cards can be drawn now. One that has just ended may still be among the activities. */
export function openPools(): OpenPool[] {
  return [STAR_CARD, ITEM_CARD, CARD].flatMap((functionId) =>
    Mgr.way.getActivityData(functionId).flatMap(({ activityId, endTime }) => {
      const pool = Mgr.cfg.row('Lottery', activityId);
      const end = endTime * 1000;
      return pool && end > serverTime() ? [{ pool, functionId, end }] : [];
    }),
  );
}

/** The last open pool of a function: gift packs and shops belong to it. */
export const poolOf = (functionId: number): Pool | undefined =>
  openPools().findLast((one) => one.functionId === functionId)?.pool;

/** When a pool ends (ms), also one of the past that is there again. */
const endOf = ({ activityId }: Pool): number =>
  openPools().find(({ pool }) => pool.activityId === activityId)?.end ??
  Mgr.data.Main.CardDraws.getCallTime(activityId);

/** What a screen sells goes with the first of its pools that ends. */
export function closeWith(pools: readonly Pool[], screen: BaseRender): void {
  closeAt(screen, Math.min(...pools.map(endOf)));
}

/** The pools that sell gift packs, those of things first. */
export const giftPools = (): Pool[] => [poolOf(ITEM_CARD), poolOf(CARD)].filter((pool) => pool !== undefined);

export const hasFlower = ({ d_flower }: Pool): boolean => Mgr.data.Main.Bag.isFlowerCardUnlock(d_flower);

// ---- the book of the stars

export const starBook = (): Cfg<'Activity'> | undefined => Mgr.way.firstActivity(STAR_BOOK);

/** How many stars the player has lit. */
export const litStars = (): number => Mgr.cfg.getStarIds().filter((pool) => pool && hasFlower(pool)).length;

/** A box of the book can be opened. */
export function hasStarBox(): boolean {
  const book = starBook();
  if (!book) return false;
  const stars = litStars();
  return Mgr.cfg
    .rowsBy('ActivityProgressReward', 'activityId', book.activityId)
    .some(({ indexId, num }) => num <= stars && !Mgr.data.Activity.isTaken(book.activityId, indexId));
}
