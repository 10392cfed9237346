import type { CfgItem } from '../../../core/config/tables/cells';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { canPay } from '../../../widgets/render/prices';

/** Asks before something is paid for. What the player is short of is told instead. */
export function askToPay(costs: readonly CfgItem[], content: string, pay: () => void): void {
  if (canPay(costs)) CoreFunction.alert({ content, okFunc: pay });
}
