import type { CfgItem } from '../../../core/config/tables/cells';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { canPay } from '../../../widgets/render/prices';

/** Asks whether the player pays for it, when he can. */
export function askToPay(words: string, costs: readonly CfgItem[], okFunc: () => void): void {
  if (canPay(costs)) CoreFunction.alert({ content: clientText(words, HtmlUtil.getCostItems([...costs])), okFunc });
}
