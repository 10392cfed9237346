import type { CfgItem } from '../../config/tables/cells';
import { clientText } from '../../framework/text/clientTexts';
import { HtmlUtil } from '../../framework/text/htmlUtil';
import { Mgr } from '../../session/locator/mgr';
import { CoreFunction } from '../../ui/screen/coreFunction';

/** The first thing that is short is told. */
export const hasAll = (items: readonly CfgItem[]): boolean => items.every((item) => Mgr.data.IsEnough(item, true));

/** Asks whether the player pays for it, when he can. */
export function askToPay(words: string, costs: readonly CfgItem[], okFunc: () => void): void {
  if (hasAll(costs)) CoreFunction.alert({ content: clientText(words, HtmlUtil.GetCostItems([...costs])), okFunc });
}
