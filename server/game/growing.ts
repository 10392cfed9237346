import { FlowerStatus } from './bag';
import type { Player } from './player';
import { hasVideoBonus, isVip } from './privileges';

export { isReached } from './levels';

/** The flowers that the player can plant: others are never asked for. */
export const grownFlowers = ({ bag, game }: Player) =>
  game.tables
    .rows('Flower')
    .filter(({ flowerId, unlockLv }) => unlockLv <= bag.level && bag.flower(flowerId)?.status === FlowerStatus.bred);

/** What VIPs and viewers of videos get more of. */
export const boostsOf = (player: Player) => ({
  vip: isVip(player) ? 1 + player.game.tables.number('VipExp') / 100 : 1,
  video: hasVideoBonus(player) ? player.game.tables.number('VideoGold') : 1,
});
