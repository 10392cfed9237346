import { ItemKind } from '../../src/core/config/ids';
import type { CfgItem } from '../../src/core/config/tables/cells';
import type { Player } from './player';

/** What a reward is for this player: something else when its flower card or vase, the last of several, is there already. */
export function rewardFor(
  { bag, game }: Player,
  rewards: readonly CfgItem[],
  replacement: readonly CfgItem[],
): readonly CfgItem[] {
  const once = rewards.findLast(({ entityID }) => {
    const kind = game.tables.row('Item', Number(entityID))?.type;
    return kind === ItemKind.FlowerCard || kind === ItemKind.Vase;
  });
  return once && bag.count(Number(once.entityID)) > 0 ? replacement : rewards;
}
