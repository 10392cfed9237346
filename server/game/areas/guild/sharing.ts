import { FixedItemId, TaskType, VideoEnum } from '../../../../src/core/config/ids';
import { BoxStatus } from '../../../../src/game/guild/rules/sharing';
import { area } from '../../area';
import {
  boxAt,
  boxRecord,
  capacityOf,
  earningOf,
  isFromToday,
  logOf,
  shareInfo,
  takeOut,
  takesLeft,
  takesToday,
  tellBoxes,
} from '../../guild/boxes';
import { about } from '../../guild/guild';
import { guildOf, may, memberOf, nameOf, needRight, others, ownGuild } from '../../guild/membership';
import { tellGuild } from '../../guild/told';
import type { Player } from '../../player';
import { Code, need, whole } from '../../refusal';
import type { Townsman } from '../../town/habit';
import { countWork } from '../progression/tasks';

/** The player's own box, which is open to everybody of his guild. */
function ownBox(player: Player, indexId: number) {
  need(about(ownGuild(player)).shareBoxes.includes(indexId), Code.locked);
  return boxAt(player, indexId);
}

/** Opens the next box for everybody, fills an own one, or takes what others have put up. */
function share({ player, ask }: Townsman): void {
  const guild = guildOf(player);
  if (!guild) return;
  const { game, bag } = player;
  const { shareBoxes, level } = about(guild);
  const next = game.tables.rows('GuildShare').find(({ indexId }) => !shareBoxes.includes(indexId));
  const mayOpen = next && next.unlockLv <= level && may(player, 'share') && shareBoxes.length < level;
  if (mayOpen && bag.meets(next.costItems)) {
    ask('C_GUILD_SHARE_UNLOCK', { indexId: next.indexId });
  }
  const portion = others(game).shareGetNum;
  const free = shareBoxes.find((index) => boxAt(player, index).status === BoxStatus.empty);
  const flower = game.tables.rows('Flower').findLast(({ flowerId }) => bag.count(flowerId) >= 2 * portion);
  const done = shareBoxes.find((index) => {
    const box = boxAt(player, index);
    return box.status === BoxStatus.finished && !isFromToday(box, game.now);
  });
  if (done) ask('C_GUILD_SHARE_BOX_REWARD', { indexId: done });
  else if (free && flower) ask('C_GUILD_SHARE_ON_SHELF', { indexId: free, itemId: flower.flowerId, num: 2 });
}

/** Somebody of the guild looks into a player's boxes and takes a portion. */
function visit({ player, ask }: Townsman, host: Player): void {
  const guild = guildOf(host);
  if (!guild || guild !== guildOf(player) || takesLeft(player) === 0) return;
  const indexId = about(guild).shareBoxes.find((index) => boxAt(host, index).status === BoxStatus.onShelf);
  if (indexId) ask('C_GUILD_SHARE_REWARD_V2', { targetId: host.id, indexId });
}

/** Boxes from which the members take each other's flowers. */
export const guildSharingArea = area({
  handlers: {
    C_GUILD_SHARE_V2: (player) => shareInfo(player),
    C_GUILD_SHARE_UNLOCK(player, { indexId }, game) {
      needRight(player, 'share');
      const guild = ownGuild(player);
      const row = game.tables.row('GuildShare', indexId);
      need(row && row.unlockLv <= about(guild).level, Code.level);
      need(!about(guild).shareBoxes.includes(indexId), Code.late);
      player.bag.pay(row.costItems);
      about(guild).shareBoxes.push(indexId);
      tellGuild(guild);
      tellBoxes(guild, player.id);
      return { indexId };
    },
    C_GUILD_SHARE_UPGRADE(player, { indexId }, game) {
      const box = ownBox(player, indexId);
      need(box.status === BoxStatus.empty, Code.early);
      const next = game.tables.row('GuildShareLevel', box.level + 1);
      need(next, Code.full);
      player.bag.pay(next.costItems);
      box.level++;
      return { data: boxRecord(indexId, box) };
    },
    C_GUILD_SHARE_ON_SHELF(player, { indexId, itemId, num }, game) {
      const box = ownBox(player, indexId);
      need(box.status === BoxStatus.empty && !isFromToday(box, game.now), Code.early);
      need(game.tables.row('Flower', itemId));
      whole(num, capacityOf(player, box));
      player.bag.take(itemId, num * others(game).shareGetNum);
      Object.assign(box, { itemId, time: game.now, status: BoxStatus.onShelf, onShelfCount: num, times: 0 });
      countWork(player, TaskType.shared, 1, itemId);
      tellBoxes(ownGuild(player), player.id);
      return { data: boxRecord(indexId, box) };
    },
    C_GUILD_SHARE_REWARD_V2(player, { targetId, indexId }, game) {
      const guild = ownGuild(player);
      const owner = game.player(targetId);
      need(owner && owner !== player && memberOf(guild, targetId), Code.nobody);
      const box = ownBox(owner, indexId);
      need(box.status === BoxStatus.onShelf, Code.late);
      need(takesLeft(player) > 0, Code.spent);
      takesToday(player).taken++;
      takeOut(owner, box, 1, { name: nameOf(player), isNpc: 0, time: game.now });
      player.bag.add(box.itemId, others(game).shareGetNum);
      tellBoxes(guild, player.id);
      return { data: boxRecord(indexId, box), targetId };
    },
    /** From the day after it was filled. */
    C_GUILD_SHARE_BOX_REWARD(player, { indexId }, game) {
      const box = ownBox(player, indexId);
      need(box.status === BoxStatus.finished && !isFromToday(box, game.soon), Code.early);
      const reward = box.onShelfCount * earningOf(player, box.itemId);
      player.bag.add(FixedItemId.GuildCoin, reward);
      Object.assign(box, { itemId: 0, status: BoxStatus.empty, onShelfCount: 0, times: 0 });
      return { data: boxRecord(indexId, box), rewardItems: new Map([[FixedItemId.GuildCoin, reward]]) };
    },
    C_GUILD_SHARE_GET_COUNT_V2(player, _, game) {
      ownGuild(player);
      const { diamondCost, diamondSpeedUpNum } = others(game);
      need(takesToday(player).bought < diamondSpeedUpNum, Code.spent);
      player.bag.take(FixedItemId.Diamond, diamondCost);
      takesToday(player).bought++;
      return { num: takesLeft(player) };
    },
    C_GUILD_SHARE_LOG: (player) => ({ list: logOf(player) }),
  },

  videos: {
    /** The client has counted it already, but may have been told since how things stood without it. */
    [VideoEnum.guildBox](player, _, game) {
      takesToday(player).byVideo++;
      game.afterwards(() => guildOf(player) && player.connection?.push('S_GUILD_SHARE_V2', shareInfo(player)));
    },
  },

  habits: [
    { name: 'guildSharing', every: 150, atHome: share },
    { name: 'guildTaking', every: 60, atPlayers: visit },
  ],
});
