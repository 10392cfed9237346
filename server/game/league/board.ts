import type { Draft, guildCompetition } from '../../../src/core/net/messages';
import { countsWork } from '../../../src/core/session/events/taskRules';
import { goldenCount, taskPoints } from '../../../src/game/guild/league/rules';
import { identity } from '../areas/player/account';
import { drawn } from '../chance';
import { type Guild, guildPart } from '../guild/guild';
import { guildOf, memberOf, tellMembers } from '../guild/membership';
import { withLine } from '../logs';
import type { Player } from '../player';
import { statePart } from '../state';
import { rules, tierOf } from './league';

/** One place of the board. */
export interface BoardTask {
  pos: number;
  taskId: number;
  /** Of what; 0 for anything. */
  itemId: number;
  isGold: boolean;
  isUp: boolean;
  need: number;
  done: number;
  /** Empty until then (ms). */
  opens: number;
  /** Who holds it, 0 for nobody; since when and until when (ms). */
  userId: number;
  taken: number;
  ends: number;
}

interface LogLine {
  type: number;
  time: number;
  name: string;
  pos: number;
  taskId: number;
  score: number;
  num: number;
  itemId: number;
}
const LONGEST_LOG = 50;

export const board = guildPart('leagueBoard', () => ({ tasks: [] as BoardTask[], log: [] as LogLine[] }));

/** The place whose task a player holds, and in which guild. */
export const holding = statePart('leagueTask', () => ({ guildId: 0, pos: 0 }));

const rowOf = (guild: Guild, taskId: number) => guild.game.tables.row('GuildCompetitionTask', taskId);
export const pointsOf = (guild: Guild, { taskId, need }: BoardTask): number =>
  taskPoints(need, rowOf(guild, taskId)?.score ?? 0);
export const timeOf = (guild: Guild, taskId: number): number => rowOf(guild, taskId)?.limitedTime ?? 0;

/** Another task for a place. Without a quality it may be any. */
export function cast(guild: Guild, pos: number, opens = 0, quality = 0): BoardTask {
  const { game } = guild;
  const rows = game.tables.rows('GuildCompetitionTask').filter((row) => !quality || row.quality === quality);
  const row = drawn(game, rows, ({ weight }) => weight)!;
  // Once, one and a half times or twice what is asked for at least.
  const count = Math.ceil((row.randomNum * (2 + game.random(3))) / 2);
  const isGold = game.random(100) < rules(game).typeRate;
  return {
    pos,
    taskId: row.indexId,
    itemId: row.taskItems[game.random(row.taskItems.length)] ?? 0,
    isGold,
    isUp: false,
    need: isGold ? goldenCount(count, tierOf(guild)?.goldenRequireNum ?? 1) : count,
    done: 0,
    opens,
    userId: 0,
    taken: 0,
    ends: 0,
  };
}

/** Puts a task on its place, and tells the members. */
export function replace(guild: Guild, task: BoardTask): void {
  const state = board(guild);
  state.tasks = state.tasks.map((old) => (old.pos === task.pos ? task : old));
  tellTask(guild, task);
}
export const tellTask = (guild: Guild, task: BoardTask): void =>
  tellMembers(guild, 'S_WS_DATA_GUILD_COMPETITION_TASK', { data: taskRecord(guild, task) });

export const taskAt = (guild: Guild, pos: number): BoardTask | undefined =>
  board(guild).tasks.find((task) => task.pos === pos);
export const heldBy = (guild: Guild, userId: number): BoardTask | undefined =>
  board(guild).tasks.find((task) => task.userId === userId);

/** Nobody holds the task any longer. */
export function free(guild: Guild, task: BoardTask): void {
  Object.assign(task, { userId: 0, taken: 0, ends: 0, done: 0 });
  tellTask(guild, task);
}
export const isDone = ({ done, need }: BoardTask): boolean => done >= need;
/** Whose time has run out, or who has left the guild, holds it no longer. What is done waits to be handed in. */
export const isAbandoned = (guild: Guild, task: BoardTask): boolean =>
  task.userId !== 0 && ((task.ends <= guild.game.earlier && !isDone(task)) || !memberOf(guild, task.userId));

export function noteTask(guild: Guild, player: Player, type: number, task: BoardTask, score = 0): void {
  const { pos, taskId, need: num, itemId } = task;
  const line = { type, time: guild.game.now, name: identity(player).name, pos, taskId, score, num, itemId };
  const state = board(guild);
  state.log = withLine(state.log, line, LONGEST_LOG);
}

/** What a player does counts for the task that he holds, as his client counts it. */
export function countForLeague(player: Player, counter: number, amount: number, itemId: number): void {
  const { guildId, pos } = holding(player);
  if (!pos) return;
  const guild = guildOf(player);
  const task = guild?.id === guildId ? heldBy(guild, player.id) : undefined;
  if (!guild || !task || isDone(task) || task.ends <= player.game.earlier) return;
  const taskType = rowOf(guild, task.taskId)?.taskType ?? 0;
  if (countsWork({ taskType, itemId: task.itemId }, counter, itemId)) task.done += amount;
}

export const taskRecord = (guild: Guild, task: BoardTask): Draft<guildCompetition.TASK> => ({
  pos: task.pos,
  taskId: task.taskId,
  itemId: task.itemId,
  type: task.isGold ? 1 : 0,
  needProcess: task.need,
  cdTime: task.opens,
  process: task.done,
  timeRange: timeOf(guild, task.taskId),
  userId: task.userId,
  endTime: task.ends,
  handleTime: task.taken,
  isUpgrade: task.isUp ? 1 : 0,
});
