import { FixedItemId } from '../../config/ids';
import { Mgr } from '../locator/mgr';

/** Coins of the goals fell off while the player worked. The server adds them. */
export function showDrops(count: number): void {
  if (count > 0) Mgr.ani.showItemGet(FixedItemId.GoalsPoint, count);
}
