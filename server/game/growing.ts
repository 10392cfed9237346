import type { ActAndFunType } from '../../src/config/ids';
import { FlowerStatus } from './bag';
import type { Player } from './player';
import { hasVideoBonus, isVip } from './privileges';

const BY_LEVEL = 1;

/** Whether the player has reached the level of a function that opens by it. */
export function isReached(player: Player, functionId: (typeof ActAndFunType)[keyof typeof ActAndFunType]): boolean {
  const row = player.game.tables.row('FunOpen', functionId);
  return row?.condtions === BY_LEVEL && row.minLevel <= player.bag.level;
}

/** The flowers that the player can plant: others are never asked for. */
export const grownFlowers = ({ bag, game }: Player) =>
  game.tables
    .rows('Flower')
    .filter(({ flowerId, unlockLv }) => unlockLv <= bag.level && bag.flower(flowerId)?.status === FlowerStatus.bred);

/** What VIPs and viewers of videos get more of. */
export const boostsOf = (player: Player) => ({
  vip: isVip(player) ? 1 + player.game.tables.number(1009) / 100 : 1,
  video: hasVideoBonus(player) ? player.game.tables.number(1019) : 1,
});
