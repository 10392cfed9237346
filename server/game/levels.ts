import type { Player } from './player';

const BY_LEVEL = 1;

/** Whether the player has reached the level of a function that opens by it. */
export function isReached(player: Player, functionId: number): boolean {
  const row = player.game.tables.row('FunOpen', functionId);
  return row?.condtions === BY_LEVEL && row.minLevel <= player.bag.level;
}
