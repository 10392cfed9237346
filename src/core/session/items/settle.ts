import { ItemKind } from '../../config/ids';
import { ItemInfo } from '../../config/itemInfo';
import type { CfgItem } from '../../config/tables/cells';
import { Mgr } from '../locator/mgr';

type Amounts = readonly CfgItem[] | ReadonlyMap<number, number>;

export interface Deal {
  readonly costs?: Amounts;
  readonly rewards?: Amounts;
  readonly times?: number;
  /**
   * How the rewards are shown: they fly to where they are counted, a dialog tells of them, or nothing does. Unless told
   * otherwise things fly, and a new flower or vase has its dialog.
   */
  readonly show?: 'fly' | 'dialog' | 'nothing';
  /** The dialog stands under the sign of an event: see `EventPlan`. */
  readonly sign?: string;
  /** The dialog has closed. */
  readonly done?: () => void;
}

const itemsOf = (amounts: Amounts | undefined, times: number): ItemInfo[] =>
  amounts instanceof Map ? ItemInfo.createItemsI(amounts, times) : ItemInfo.createItemsC(amounts as CfgItem[], times);

const isNews = ({ id }: ItemInfo): boolean => {
  const kind = Mgr.cfg.row('Item', id)?.type;
  return kind === ItemKind.FlowerCard || kind === ItemKind.Vase;
};

/**
 * The server has agreed to a purchase, an exchange or a claim: what it cost goes, and what it brings comes and is shown.
 * How it is shown never changes what is given.
 */
export function settle({ costs, rewards, times = 1, show, sign, done }: Deal): ItemInfo[] {
  Mgr.data.removeItems(itemsOf(costs, times));
  const items = itemsOf(rewards, times);
  const isDialog = show ? show === 'dialog' : items.length > 0 && isNews(items[0]);
  if (!isDialog && show !== 'nothing') Mgr.ani.showItemsGet(items);
  Mgr.data.addItems(items);
  if (isDialog) Mgr.ani.showAlert(items, false, undefined, done, sign);
  return items;
}
