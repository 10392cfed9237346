import { canPay } from '../../commerce/shops/shop';
import type { CfgItem } from '../../config/tables/cells';
import { clientText } from '../../framework/text/clientTexts';
import { HtmlUtil } from '../../framework/text/htmlUtil';
import { CoreFunction } from '../../ui/screen/coreFunction';

/** Asks whether the player pays for it, when he can. */
export function askToPay(words: string, costs: readonly CfgItem[], okFunc: () => void): void {
  if (canPay(costs)) CoreFunction.alert({ content: clientText(words, HtmlUtil.GetCostItems([...costs])), okFunc });
}
