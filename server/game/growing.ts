import type { Cfg } from '../../src/core/config/tables';
import { isOpenFlower } from '../../src/game/farm/rules';
import type { Game } from './area';
import { FlowerStatus } from './bag';
import type { Player } from './player';
import { hasVideoBonus, isVip } from './privileges';

export { isReached } from './levels';

export function canPlant({ bag }: Player, { flowerId, unlockLv }: Cfg<'Flower'>): boolean {
  const flower = bag.flower(flowerId);
  return flower?.status === FlowerStatus.bred && isOpenFlower(unlockLv, bag.level, flower);
}

/** The flowers that the player can plant: others are never asked for. */
export const grownFlowers = (player: Player) =>
  player.game.tables.rows('Flower').filter((row) => canPlant(player, row));

export const qualityOf = ({ tables }: Game, flowerId: number): Cfg<'FlowerQuality'> | undefined =>
  tables.row('FlowerQuality', tables.row('Flower', flowerId)?.quality ?? 0);

/** What VIPs and viewers of videos get more of. */
export const boostsOf = (player: Player) => ({
  vip: isVip(player) ? 1 + player.game.tables.number('VipExp') / 100 : 1,
  video: hasVideoBonus(player) ? player.game.tables.number('VideoGold') : 1,
});
