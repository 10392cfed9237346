/*
 * Lets a guild ask its members for flowers. Someone with the right opens a cell and puts up a wish
 * at a price; members fill it in portions for a reward, and taking it down moves what was gathered
 * into the guild's stock. Each change of a cell is told through tellWish.
 */
import { portionsOf } from '../../../../src/game/guild/rules/buying';
import { area, type Game } from '../../area';
import { givenToday, NOTHING, store, stored, tellWish, type Wish, wishes } from '../../guild/buying';
import type { Guild } from '../../guild/guild';
import { needRight, others, ownGuild } from '../../guild/membership';
import { Code, need, whole } from '../../refusal';

function openCell(guild: Guild, cellId: number): Wish {
  const wish = wishes(guild).byCell[cellId];
  need(wish, Code.locked);
  return wish;
}
function termsOf(game: Game, flowerId: number) {
  const flower = game.tables.row('Flower', flowerId);
  // displayTime is in seconds, the game's clock in milliseconds. A flower that isn't out yet can't
  // be asked for.
  need(flower && flower.displayTime * 1000 <= game.soon);
  return game.tables.row('FlowerQuality', flower.quality)!;
}

/** Flowers that the guild asks its members for, and those that it has. */
export const guildBuyingArea = area({
  handlers: {
    C_GUILD_CELL(player) {
      const cells = Object.entries(wishes(ownGuild(player)).byCell);
      return {
        list: cells.map(([id, wish]) => ({ cellId: Number(id), ...wish })),
        commitCount: givenToday(player).count,
      };
    },
    C_GUILD_UNLOCK_CELL(player, { cellId }, game) {
      const guild = ownGuild(player);
      needRight(player, 'acquiring');
      const { byCell } = wishes(guild);
      const row = game.tables.row('GuildAcquiringCell', cellId);
      need(row);
      need(!byCell[cellId], Code.taken);
      player.bag.pay(row.costItems);
      // A copy, because wishes are changed in place: with the shared object, filling one cell
      // would fill all that were opened.
      byCell[cellId] = { ...NOTHING };
      tellWish(guild, cellId, player.id);
      return { cellId };
    },
    C_GUILD_CELL_ON_SHELF(player, { cellId, itemId, shelfCount }, game) {
      const guild = ownGuild(player);
      needRight(player, 'acquiring');
      const wish = openCell(guild, cellId);
      need(!wish.itemId, Code.taken);
      const limits = others(game);
      need(whole(shelfCount, limits.acquiringCellMaxNum) >= limits.acquiringCellMinNum);
      // The price is for the whole wish, reckoned in portions, and is paid before the cell
      // changes.
      player.bag.pay(termsOf(game, itemId).guildCostItems, portionsOf(shelfCount, limits));
      Object.assign(wish, { itemId, num: 0, shelfCount });
      return { data: tellWish(guild, cellId, player.id) };
    },
    C_GUILD_CELL_COMMIT(player, { cellId }, game) {
      const guild = ownGuild(player);
      const wish = openCell(guild, cellId);
      need(wish.itemId, Code.nobody);
      need(wish.num < wish.shelfCount, Code.full);
      const { acquiringNum, acquiringCommitNum } = others(game);
      const today = givenToday(player);
      need(today.count < acquiringNum, Code.spent);
      // A full portion is taken and rewarded even if less is missing: at 30 of 35 with portions of
      // 10, the member gives 10 and the wish stops at 35.
      player.bag.take(wish.itemId, acquiringCommitNum);
      player.bag.give(termsOf(game, wish.itemId).guildCommitReward);
      today.count++;
      // The last portion may be larger than what is missing.
      wish.num = Math.min(wish.num + acquiringCommitNum, wish.shelfCount);
      return { data: tellWish(guild, cellId, player.id) };
    },
    /** The price comes back, and the guild keeps the flowers. */
    C_GUILD_CELL_OFF_SHELF(player, { cellId, itemId }, game) {
      const guild = ownGuild(player);
      needRight(player, 'acquiring');
      const wish = openCell(guild, cellId);
      // The client names the flower it sees, so an outdated view can't end a newer wish.
      need(wish.itemId && wish.itemId === itemId, Code.taken);
      player.bag.give(termsOf(game, itemId).guildRewardItems, portionsOf(wish.shelfCount, others(game)));
      // Stored before the reset below, which wipes the number.
      store(guild, itemId, wish.num);
      Object.assign(wish, NOTHING);
      return { data: tellWish(guild, cellId, player.id) };
    },
    C_GUILD_ITEM: (player) => ({
      list: Object.entries(stored(ownGuild(player))).map(([id, num]) => ({ itemId: Number(id), num })),
    }),
  },
});
