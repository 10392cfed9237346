import type { CfgItem } from '../../src/core/config/tables/cells';
import { replaced } from '../../src/core/session/items/replaced';
import type { Player } from './player';

/** What a reward is for this player. */
export function rewardFor(
  { bag, game }: Player,
  rewards: readonly CfgItem[],
  replacement: readonly CfgItem[],
): readonly CfgItem[] {
  const kindOf = (id: number) => game.tables.row('Item', id)?.type;
  return replaced(rewards, replacement, kindOf, (id) => bag.count(id) > 0);
}
