import { Mgr } from '../../../core/session/locator/mgr';
import { RechargeEnum, RechargePage } from '../../../core/session/records/kinds';
import { LocalStorageName } from '../../../core/session/settings/names';
import { purchase } from '../purchases';

/** Buys a carriage of the gift train. Others may hear of it without a name. */
export function buyTrainGift(id: number): void {
  purchase({
    id,
    kind: RechargeEnum.pay_train,
    page: RechargePage.TRAIN_GIFT,
    priceId: Mgr.cfg.row('PropGift', id)?.rechargeId ?? 0,
    isAnonymous: Boolean(Mgr.local.getKey(LocalStorageName.NONAME_GIFT)),
  });
}
