import { Mgr } from '../locator/mgr';
import { goalPlans } from './pointPlans';

/** Points of the open goals fell off while the player worked: the same number of each. The server adds them. */
export function showDrops(count: number): void {
  if (count === 0) return;
  for (const { functionId, points = 0 } of goalPlans) {
    if (Mgr.way.checkOpen(functionId)) Mgr.ani.showItemGet(points, count);
  }
}
