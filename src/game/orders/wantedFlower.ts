import type { ItemInfo } from '../../core/config/itemInfo';
import { Mgr } from '../../core/session/locator/mgr';

/** A tap on what an order asks for: a flower that is short leads to where it grows. */
export function growWanted(wanted: Pick<ItemInfo, 'id' | 'count'> | undefined): void {
  if (wanted?.id && Mgr.data.getItemCount(wanted.id) < wanted.count) Mgr.way.gotoFlower(wanted.id);
}
