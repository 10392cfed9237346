import type { CfgItem } from '../../../core/config/tables/cells';
import { Mgr } from '../../../core/session/locator/mgr';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';

/** Asks before something is paid for. What the player is short of is told instead. */
export function askToPay(costs: readonly CfgItem[], content: string, pay: () => void): void {
  if (costs.every((cost) => Mgr.data.isEnough(cost, true))) CoreFunction.alert({ content, okFunc: pay });
}
