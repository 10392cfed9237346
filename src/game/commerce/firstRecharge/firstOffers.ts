import { ActAndFunType, FixedGood } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { serverTime } from '../../../core/framework/time/serverTime';
import { reportEvent } from '../../../core/platform/reports';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { claim, seniorRewardsOf } from '../offers/claim';
import { grants } from '../offers/grants';
import { dayOpens, FIRST_OFFERS, OFFER_DAYS } from './rules';

/** What an offer gives on one of its days. */
export type OfferDay = Cfg<'TargetRecharge'>;

/** From this level on, the offer comes by itself when the game begins. */
const GREETING_LEVEL = 15;

/** The offer of which the messages about the flower act tell; the others have messages of their own. */
export const isFirst = (goodId: number): boolean => goodId === FixedGood.FirstRecharge;

export const offerDay = (goodId: number, day: number): OfferDay | undefined =>
  isFirst(goodId)
    ? Mgr.cfg.lastRow('TargetRecharge', { goodId, day })
    : Mgr.cfg.lastRow('SurprisePackage', { goodId, day });

const offers = () => Mgr.data.CommonActivity.FirstOffers;

/** Whether the reward of a day is there to be taken. */
export function canTakeDay(goodId: number, day: number): boolean {
  const bought = offers().boughtAt(goodId);
  return bought > 0 && !offers().isTaken(goodId, day) && dayOpens(bought, day) <= serverTime();
}

export function updateOfferDot(): void {
  const isDue = FIRST_OFFERS.some((goodId) => OFFER_DAYS.some((day) => canTakeDay(goodId, day)));
  Mgr.data.Main.RedPoint.setRedPoint(RedPointType.FIRST_RECHARGE, isDue);
  Edispatch.me.dispatch(MainCmd.REDPOINT_FIRST);
}

interface OfferState {
  readonly status1: number;
  readonly status2: number;
  readonly status3: number;
  readonly completionTime: number;
}

/** The server tells how the player stands in an offer; nothing at all before its purchase. */
export function takeOfferState(goodId: number, state: OfferState | null | undefined): void {
  const taken = [state?.status1, state?.status2, state?.status3];
  for (const day of OFFER_DAYS) offers().setTaken(goodId, day, taken[day - 1] === 1);
  offers().setBought(goodId, state?.completionTime ?? 0);
  Edispatch.me.dispatch(CommonActivityCmd.FIRST_RECHARGE_INFO);
  updateOfferDot();
  // The player may have been quicker.
  if (offers().isGreeting && !Mgr.module.isOpen(ModuleId.FirstRechargeModule)) greet(goodId);
}

/** The first screens have waited for the state of this offer: it opens when there is something to take or to buy. */
function greet(goodId: number): void {
  offers().isGreeting = false;
  const isNew = Mgr.data.User.level >= GREETING_LEVEL && !offers().boughtAt(goodId);
  if (isNew || Mgr.data.Main.RedPoint.isRedPoint(RedPointType.FIRST_RECHARGE)) {
    Mgr.startModule.openLate(ModuleId.FirstRechargeModule, goodId);
  } else Mgr.startModule.checkNext();
}

/** The reward of a day was given. */
export function takeOfferDay(row: OfferDay | undefined): void {
  if (row) {
    claim(grants.firstOffer, { ...row, seniorRewards: seniorRewardsOf(row, false) });
    offers().take(row.goodId, row.day);
    if (offers().isComplete) Mgr.way.updateActivity();
  }
  Edispatch.me.dispatch(CommonActivityCmd.FIRST_RECHARGE_UPDATE);
  reportEvent('Activity', { newbie_activity_rewarded: ActAndFunType.First_Recharge });
  updateOfferDot();
}
