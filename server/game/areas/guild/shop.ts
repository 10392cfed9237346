import { byNumber } from '../../amounts';
import { area, type Game } from '../../area';
import { picked } from '../../chance';
import { dayEnd } from '../../days';
import { others, ownGuild } from '../../guild/membership';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { statePart } from '../../state';

const GOODS = 9;
/** What is told of goods. */
const State = { open: 1, bought: 2 } as const;

/** What the shop has for a player until it is refreshed. */
const shop = statePart('guildShop', () => ({
  goods: {} as Record<number, number>,
  /** Then there are others (ms). */
  refreshTime: 0,
  /** How often the player asked for others since the last time. */
  refreshCount: 0,
}));

function choose(game: Game): Record<number, number> {
  return Object.fromEntries(picked(game, game.tables.rows('GuildShop'), GOODS).map(({ id }) => [id, State.open]));
}

function shopOf(player: Player) {
  ownGuild(player);
  const { game } = player;
  const state = shop(player);
  if (state.refreshTime <= game.soon) {
    Object.assign(state, { goods: choose(game), refreshTime: dayEnd(game.soon), refreshCount: 0 });
  }
  return state;
}
function told(player: Player) {
  const { goods, ...times } = shopOf(player);
  return { ...times, list: byNumber(goods) };
}

/** The guild's shop: everything once, until other goods come. */
export const guildShopArea = area({
  handlers: {
    C_GUILD_SHOP: (player) => told(player),
    C_GUILD_SHOP_REFRESH(player, _, game) {
      const state = shopOf(player);
      const { shopRefreshCount, shopRefreshCost } = others(game);
      if (state.refreshCount >= shopRefreshCount) player.bag.pay(shopRefreshCost);
      Object.assign(state, { goods: choose(game), refreshCount: state.refreshCount + 1 });
      return told(player);
    },
    C_GUILD_SHOP_EXCHANGE(player, { id }, game) {
      const { goods } = shopOf(player);
      const row = game.tables.row('GuildShop', id);
      need(row && goods[id], Code.locked);
      need(goods[id] === State.open, Code.sold);
      player.bag.pay(row.costItems);
      player.bag.give(row.rewardItems);
      goods[id] = State.bought;
      return { id };
    },
  },
});
