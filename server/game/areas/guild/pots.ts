import { FixedItemId } from '../../../../src/core/config/ids';
import { potYield, regrowth } from '../../../../src/game/guild/rules/pots';
import { area } from '../../area';
import { grownFlowers } from '../../growing';
import { levelRow, others, ownGuild } from '../../guild/membership';
import type { Player } from '../../player';
import { Code, distinct, need } from '../../refusal';
import { statePart } from '../../state';

interface Pot {
  level: number;
  itemId: number;
  time: number;
}
/** A player keeps his pots when he changes the guild: a larger one has room for more. */
export const pots = statePart('guildPots', () => ({ byId: {} as Record<number, Pot> }));

function potOf(player: Player, indexId: number): Pot {
  ownGuild(player);
  const pot = pots(player).byId[indexId];
  need(pot, Code.locked);
  return pot;
}
/** The client's clock may be ahead of ours. */
function yieldOf({ game }: Player, { level, itemId: flowerId, time }: Pot): number {
  const row = game.tables.row('GuildPlantLevel', level)!;
  return potYield({ flowerId, time }, row, others(game).guildPlantTime, game.soon);
}
const record = (indexId: number, pot: Pot) => ({ indexId, ...pot });

function harvest(player: Player, indexId: number): Map<number, number> {
  const { game, bag } = player;
  const pot = potOf(player, indexId);
  const count = yieldOf(player, pot);
  const { level, itemId: flowerId, time } = pot;
  pot.time = regrowth(
    { flowerId, time },
    game.tables.row('GuildPlantLevel', level)!,
    others(game).guildPlantTime,
    game.soon,
  );
  const items = new Map(count > 0 ? [flowerId, FixedItemId.GuildCoin].map((id) => [id, count]) : []);
  bag.give(items);
  return items;
}

/** Pots in the house of the guild, where flowers grow without water. */
export const guildPotsArea = area({
  handlers: {
    C_GUILD_PLANT(player) {
      ownGuild(player);
      return { list: Object.entries(pots(player).byId).map(([id, pot]) => record(Number(id), pot)) };
    },
    C_GUILD_PLANT_UNLOCK(player, { indexId }, game) {
      const { byId } = pots(player);
      need(indexId > 0 && indexId <= (levelRow(ownGuild(player))?.flowerpotNum ?? 0), Code.level);
      need(!byId[indexId], Code.taken);
      player.bag.pay(others(game).guildPlantCost);
      byId[indexId] = { level: 1, itemId: 0, time: 0 };
      return { data: record(indexId, byId[indexId]) };
    },
    C_GUILD_PLANT_UPGRADE(player, { indexId }, game) {
      const pot = potOf(player, indexId);
      need(indexId <= (levelRow(ownGuild(player))?.flowerpotNum ?? 0), Code.level);
      need(game.tables.row('GuildPlantLevel', pot.level + 1), Code.full);
      need(yieldOf(player, pot) === 0, Code.early);
      player.bag.pay(game.tables.row('GuildPlantLevel', pot.level)!.costItems);
      pot.level++;
      return { data: record(indexId, pot) };
    },
    /** What has just opened stays until it is harvested, and a pot that grows the same flower goes on. */
    C_GUILD_PLANT_REPLACE(player, { indexId, itemId }, game) {
      need(
        grownFlowers(player).some(({ flowerId }) => flowerId === itemId),
        Code.locked,
      );
      const chosen = distinct(indexId).map((id) => ({ id, pot: potOf(player, id) }));
      const free = chosen.filter(({ pot }) => pot.itemId !== itemId && yieldOf(player, pot) === 0);
      need(free.length > 0, Code.early);
      for (const { pot } of free) Object.assign(pot, { itemId, time: game.now });
      return { list: chosen.map(({ id, pot }) => record(id, pot)) };
    },
    C_GUILD_PLANT_HARVEST(player, { indexId }) {
      const ids = distinct(indexId);
      const items = ids.map((id) => harvest(player, id)).filter(({ size }) => size > 0);
      need(items.length > 0, Code.early);
      return {
        list: ids.map((id) => record(id, potOf(player, id))),
        rewardItems: items.map((data) => ({ data })),
      };
    },
  },
});
