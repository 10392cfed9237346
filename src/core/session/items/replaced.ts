import { ItemKind } from '../../config/ids';
import type { CfgItem } from '../../config/tables/cells';

/** Whether a reward gives something else: its flower card or vase, the last of several, is there already. */
export function isReplaced(
  rewards: readonly CfgItem[],
  kindOf: (itemId: number) => number | undefined,
  isOwned: (itemId: number) => boolean,
): boolean {
  const isOnce = (kind?: number) => kind === ItemKind.FlowerCard || kind === ItemKind.Vase;
  const once = rewards.findLast(({ entityID }) => isOnce(kindOf(Number(entityID))));
  return once !== undefined && isOwned(Number(once.entityID));
}
