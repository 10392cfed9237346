import { ActAndFunType } from '../../core/config/ids';
import type { Cfg } from '../../core/config/tables';
import { Mgr } from '../../core/session/locator/mgr';

/** The month card of the magic garden. The garden can be open without it. */
export const cardActivity = (): Cfg<'Activity'> | undefined => Mgr.way.firstActivity(ActAndFunType.MAGIC_BMC);

export function isCardOwned(): boolean {
  const card = cardActivity();
  return card !== undefined && Mgr.data.CommonActivity.BigMonthCard.getState(card.activityId);
}
