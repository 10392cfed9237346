import { ItemKind } from '../../config/ids';
import type { CfgItem } from '../../config/tables/cells';

/**
 * What a reward gives: something else once its flower card or vase, the last of several, is there already. Where the tables
 * have nothing else for it, the rest of it still comes.
 */
export function replaced(
  rewards: readonly CfgItem[],
  replacement: readonly CfgItem[],
  kindOf: (itemId: number) => number | undefined,
  isOwned: (itemId: number) => boolean,
): readonly CfgItem[] {
  const isOnce = (kind?: number) => kind === ItemKind.FlowerCard || kind === ItemKind.Vase;
  const once = rewards.findLast(({ entityID }) => isOnce(kindOf(Number(entityID))));
  return once && isOwned(Number(once.entityID)) && replacement.length > 0 ? replacement : rewards;
}
