import { FixedItemId } from '../../src/core/config/ids';
import type { SpecialItem } from './area';
import type { Player } from './player';
import { statePart } from './state';

const DAY = 86_400_000;

/** Until when (ms) the player enjoys what was bought or earned for a time. */
export const privileges = statePart('privileges', () => ({ vip: 0, freeVideo: 0, videoBonus: 0 }));

export const isVip = (player: Player) => privileges(player).vip > player.game.now;
export const hasVideoBonus = (player: Player, time = player.game.now) => {
  const { freeVideo, videoBonus } = privileges(player);
  return Math.max(freeVideo, videoBonus) > time;
};

const daysOf = (...kinds: ('vip' | 'freeVideo' | 'videoBonus')[]): SpecialItem => ({
  add(player, days) {
    // Until now water has run up to the old limit.
    player.bag.refill();
    const until = privileges(player);
    for (const kind of kinds) until[kind] = Math.max(until[kind], player.game.now) + days * DAY;
  },
});

export const privilegeItems = {
  [FixedItemId.VipDays]: daysOf('vip'),
  [FixedItemId.FreeVideo]: daysOf('freeVideo', 'videoBonus'),
};
