import type { Cfg } from '../../src/core/config/tables';
import { levelPrice } from '../../src/game/book/levelRules';
import type { Game } from './area';
import type { Player } from './player';
import { hasVideoBonus, isVip } from './privileges';

export { isReached } from './levels';

/** The flowers that the player can plant: others are never asked for. */
export const grownFlowers = (player: Player) =>
  player.game.tables.rows('Flower').filter((row) => player.bag.grows(row));

export const qualityOf = ({ tables }: Game, flowerId: number): Cfg<'FlowerQuality'> | undefined =>
  tables.row('FlowerQuality', tables.row('Flower', flowerId)?.quality ?? 0);

/** Those of them that have a next level, with its price. */
export const risingFlowers = (player: Player) =>
  grownFlowers(player).flatMap(({ flowerId, seedId }) => {
    const price = levelPrice(qualityOf(player.game, flowerId)!, player.bag.flower(flowerId)!.level);
    return price ? [{ seedId, price }] : [];
  });

/** What VIPs and viewers of videos get more of. */
export const boostsOf = (player: Player) => ({
  vip: isVip(player) ? 1 + player.game.tables.number('VipExp') / 100 : 1,
  video: hasVideoBonus(player) ? player.game.tables.number('VideoGold') : 1,
});
