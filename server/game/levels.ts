import type { Player } from './player';

const BY_LEVEL = 1;

/** Whether the player goes past a level at once: what is offered at a new level goes by the last. */
export const isPassed = ({ bag, game }: Player, level: number): boolean =>
  (game.tables.row('UserLevel', level + 1)?.exp ?? Number.POSITIVE_INFINITY) <= bag.exp;

/** Whether the player has reached the level of a function that opens by it. */
export function isReached(player: Player, functionId: number): boolean {
  const row = player.game.tables.row('FunOpen', functionId);
  return row?.condtions === BY_LEVEL && row.minLevel <= player.bag.level;
}
