import type { Cfg } from '../../core/config/tables';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { RechargeEnum, RechargePage } from '../../core/session/records/kinds';

/** Something that is sold for money. */
export interface PaidGood {
  readonly id: number;
  readonly kind: RechargeEnum;
  readonly page: RechargePage;
  /** Its row of `PaymentPrice` tells what it costs. */
  readonly priceId: number;
  /** What the player has chosen of a gift that lets choose. */
  readonly chosenIds?: readonly number[];
  readonly isAnonymous?: boolean;
}

/** Every button with a price in money leads here. */
export function purchase({ id, kind, page, priceId, chosenIds, isAnonymous }: PaidGood): void {
  controllers.main.getPrePayRequest(id, kind, page, priceId, chosenIds, isAnonymous);
}

/** Buys one of the `PaymentGood` goods. */
export function purchaseGood({ goodId, rechargeId }: Pick<Cfg<'PaymentGood'>, 'goodId' | 'rechargeId'>): void {
  purchase({ id: goodId, kind: RechargeEnum.pay_goods, page: RechargePage.RECHARGE, priceId: rechargeId });
}

/** Buys one of the `PaymentFixed` goods. */
export function purchaseFixed(id: number, page: RechargePage): void {
  const priceId = Mgr.cfg.row('PaymentFixed', id)?.rechargeId ?? 0;
  purchase({ id, kind: RechargeEnum.pay_fixed, page, priceId });
}
