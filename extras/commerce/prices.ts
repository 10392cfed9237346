import { Config } from '../../src/core/config/constants';
import { Mgr } from '../../src/core/session/locator/mgr';
import { POINTS_OF_YUAN } from '../../src/widgets/render/prices';

/** The price before the discount as a number: in points where they are paid with. */
export function getRechargePrice(rechargeId: number): number {
  return Mgr.cfg.getOriginPrice(rechargeId) * (Config.rechargeState ? POINTS_OF_YUAN : 1);
}
