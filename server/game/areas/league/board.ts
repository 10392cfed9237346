import { FixedItemId, VideoEnum } from '../../../../src/core/config/ids';
import { BY_VIDEO, goldenCount, goldenPrice, refreshCost, TaskLine } from '../../../../src/game/guild/league/rules';
import { area } from '../../area';
import type { Guild } from '../../guild/guild';
import { needRight, ownGuild } from '../../guild/membership';
import {
  type BoardTask,
  board,
  cast,
  countForLeague,
  free,
  heldBy,
  holding,
  isDone,
  noteTask,
  pointsOf,
  replace,
  taskAt,
  taskRecord,
  tellTask,
  timeOf,
} from '../../league/board';
import { fightingGuild, leagueMember, memberRecord, ownSeason, rules, tierOf } from '../../league/league';
import type { Player } from '../../player';
import { Code, need, whole } from '../../refusal';
import { usersOf } from '../player/account';

/** The task that the player holds. */
function ownTask(guild: Guild, player: Player): BoardTask {
  const task = heldBy(guild, player.id);
  need(task, Code.taken);
  return task;
}

const leftTasks = (guild: Guild, player: Player): number => {
  const { done, bought } = ownSeason(guild, player);
  return (tierOf(guild)?.taskLimit ?? 0) + bought - done;
};

/** From now on the task is the player's. */
function take(guild: Guild, player: Player, task: BoardTask): void {
  const { now } = guild.game;
  Object.assign(task, { userId: player.id, taken: now, ends: now + 1000 * timeOf(guild, task.taskId) });
  Object.assign(holding(player), { guildId: guild.id, pos: task.pos });
}

/** The board of tasks that the members of a guild share. */
export const guildLeagueBoardArea = area({
  handlers: {
    C_GUILD_COMPETITION_TASK: (player) => {
      const guild = ownGuild(player);
      const { tasks } = board(guild);
      return {
        self: memberRecord(guild, player, heldBy(guild, player.id)?.pos),
        taskList: tasks.map((task) => taskRecord(guild, task)),
        userInfo: usersOf(guild.game, tasks),
        giveCdTime: ownSeason(guild, player).givesUp,
      };
    },
    C_GUILD_COMPETITION_RECEIVE: (player, { pos }, game) => {
      const guild = fightingGuild(player);
      const task = taskAt(guild, pos);
      need(task && !task.userId && task.opens <= game.soon, Code.late);
      need(!heldBy(guild, player.id), Code.taken);
      need(leftTasks(guild, player) > 0, Code.spent);
      take(guild, player, task);
      tellTask(guild, task);
      return { data: taskRecord(guild, task) };
    },
    C_GUILD_COMPETITION_GIVE_UP: (player, _request, game) => {
      const guild = fightingGuild(player);
      const own = ownSeason(guild, player);
      const task = ownTask(guild, player);
      need(own.givesUp <= game.soon, Code.early);
      own.givesUp = game.now + 1000 * rules(game).giveUpTaskCd;
      noteTask(guild, player, TaskLine.givenUp, task);
      free(guild, task);
      holding(player).pos = 0;
      return { data: taskRecord(guild, task), giveCdTime: own.givesUp };
    },
    /** The next task stands there at once: nobody hears of the old one any more. */
    C_GUILD_COMPETITION_COMMIT: (player) => {
      const guild = fightingGuild(player);
      const task = ownTask(guild, player);
      need(isDone(task), Code.early);
      const point = pointsOf(guild, task);
      leagueMember(guild, player.id).points += point;
      ownSeason(guild, player).done++;
      player.bag.give({ [FixedItemId.LeagueCoin]: point, [FixedItemId.GuildMatchPoint]: point });
      noteTask(guild, player, TaskLine.done, task, point);
      holding(player).pos = 0;
      replace(guild, cast(guild, task.pos));
      return { point };
    },
    C_GUILD_COMPETITION_REFRESH: (player, { type }, game) => {
      const guild = fightingGuild(player);
      const { pos } = ownTask(guild, player);
      const { middleType, seniorType } = rules(game);
      const own = ownSeason(guild, player);
      if (type === BY_VIDEO) {
        need(own.refreshes > 0, Code.early);
        own.refreshes--;
      } else {
        const price = refreshCost(rules(game), type);
        need(price);
        player.bag.pay(price);
      }
      const task = cast(guild, pos, 0, [0, middleType, seniorType][type]);
      take(guild, player, task);
      replace(guild, task);
      return { data: taskRecord(guild, task), type };
    },
    C_GUILD_COMPETITION_DELETE: (player, { pos }, game) => {
      const guild = fightingGuild(player);
      needRight(player, 'delTask');
      const old = taskAt(guild, pos);
      need(old && !old.userId && old.opens <= game.soon, Code.late);
      const task = cast(guild, pos, game.now + 1000 * rules(game).delCd);
      replace(guild, task);
      return { data: taskRecord(guild, task) };
    },
    C_GUILD_COMPETITION_UPGRADE: (player, _request, game) => {
      const guild = fightingGuild(player);
      const task = ownTask(guild, player);
      const row = game.tables.row('GuildCompetitionTask', task.taskId);
      const factor = tierOf(guild)?.goldenRequireNum ?? 1;
      need(row && !task.isGold, Code.taken);
      // It would ask for more again, and be gone at once.
      need(task.ends > game.earlier, Code.over);
      player.bag.take(FixedItemId.Diamond, goldenPrice(task.need, factor, row.score, rules(game).goldenNum));
      Object.assign(task, { isGold: true, isUp: true, need: goldenCount(task.need, factor) });
      tellTask(guild, task);
      return { data: taskRecord(guild, task) };
    },
    C_GUILD_COMPETITION_BUY_TASK: (player, { num }, game) => {
      const guild = fightingGuild(player);
      const own = ownSeason(guild, player);
      const { buyTaskLimit, buyTaskCost } = rules(game);
      need(own.bought + whole(num) <= buyTaskLimit, Code.spent);
      player.bag.pay(buyTaskCost, num);
      own.bought += num;
      return { self: memberRecord(guild, player, heldBy(guild, player.id)?.pos) };
    },
    C_GUILD_COMPETITION_LOG: (player) => ({ list: board(ownGuild(player)).log }),
  },

  onWork: countForLeague,

  videos: {
    [VideoEnum.leagueTasks]: (player) => {
      ownSeason(fightingGuild(player), player).refreshes++;
    },
  },
});
