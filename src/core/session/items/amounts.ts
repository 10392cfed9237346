import { Edispatch } from '../../ui/notify/edispatch';
import { MainCmd } from '../../ui/notify/names';
import { features } from '../features';

/**
 * The player has more or less of something. Whoever keeps it tells it here, whatever brought the change about: features
 * hear of each change at once, and all that shows or compares amounts hears `AMOUNT_UPDATE` after them.
 */
export function tellAmount(id: number, change: number): void {
  if (change === 0) return;
  for (const feature of features) feature.onItem?.(id, change);
  Edispatch.me.dispatch(MainCmd.AMOUNT_UPDATE);
}
