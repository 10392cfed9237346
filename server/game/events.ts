import { TaskType } from '../../src/core/config/ids';
import type { Cfg } from '../../src/core/config/tables';
import type { CfgItem } from '../../src/core/config/tables/cells';
import type { EventPlan, TaskTable } from '../../src/core/session/events/plan';
import { countsWork } from '../../src/core/session/events/taskRules';
import type { Game, SpecialItem } from './area';
import { tasksToday } from './dailyTasks';
import { isReached } from './levels';
import type { Player } from './player';
import { Code, need } from './refusal';
import { dailyPart, statePart } from './state';

export type Activity = Cfg<'Activity'>;
type TaskRow = Cfg<TaskTable>;

/** How far a player is in one activity. */
export interface Progress {
  /** Of which day the daily tasks are (ms). */
  day: number;
  /** How much was done, and how often the reward was taken. */
  tasks: Record<number, { done: number; taken: number }>;
  /** The things of the event that the player has, and all that he ever got of them. */
  items: Record<number, number>;
  gained: Record<number, number>;
  /** The rows whose reward was taken, by table. */
  taken: Record<string, number[]>;
  /** The days that were signed late. */
  lateDays: number;
  /** What was spent meanwhile. */
  money: number;
  /** On which days something was paid (ms), where they count. */
  paidDays: number[];
  /** The month card that is paid for is owned. */
  hasCard: boolean;
  /** When the activity was over (ms), and its letters were sent; 0 before. */
  closed: number;
}
const start = (): Progress => ({
  day: 0,
  tasks: {},
  items: {},
  gained: {},
  taken: {},
  lateDays: 0,
  money: 0,
  paidDays: [],
  hasCard: false,
  closed: 0,
});

/** By activity. */
const events = statePart('events', () => ({ progress: {} as Record<number, Progress> }));

/** What was done in an activity stays this long (ms) after its end. */
const MEMORY = 7 * 86_400_000;
const BY_CALENDAR = 1;

/** The activities that take place now, the one with the lowest id first. */
const calendars = new WeakMap<Game, { time: number; rows: Activity[] }>();
function calendar(game: Game): Activity[] {
  const { now, soon, events: plans, tables } = game;
  let today = calendars.get(game);
  if (today?.time !== now) {
    const rows = tables
      .rows('Activity')
      .filter(
        ({ funId, timeType, startTime, endTime }) =>
          plans.has(funId) && timeType === BY_CALENDAR && startTime * 1000 <= soon && now < endTime * 1000,
      );
    today = { time: now, rows };
    calendars.set(game, today);
  }
  return today.rows;
}

const isFor = (player: Player, { funId, level }: Activity): boolean =>
  level <= player.bag.level && isReached(player, funId);

export const activityOf = (player: Player, functionId: number): Activity | undefined =>
  calendar(player.game).find((one) => one.funId === functionId && isFor(player, one));

/** The activities that take place for a player: one of each function, the first. */
export const activitiesOf = (player: Player): Activity[] =>
  [...player.game.events.keys()].flatMap((functionId) => activityOf(player, functionId) ?? []);

/** The rows of an activity go some time after its end. */
export function isOver({ tables, now }: Game, activityId: number): boolean {
  const row = tables.row('Activity', activityId);
  return !row || row.endTime * 1000 <= now;
}

/** The activity that a client asks about. It is refused when it doesn't take place, or isn't of the function that is meant. */
export function openActivity(player: Player, activityId: number, functionId?: number): Activity {
  need(!isOver(player.game, activityId), Code.over);
  const activity = calendar(player.game).find((one) => one.activityId === activityId && isFor(player, one));
  need(activity, Code.locked);
  need(functionId === undefined || functionId === activity.funId);
  return activity;
}

const visits = dailyPart('eventVisits', () => ({ ids: [] as number[] }));
/** Notes that a player looks in, and answers whether it is for the first time today: many events have a present then. */
export function noteFirstVisit(player: Player, activityId: number): boolean {
  const { ids } = visits(player);
  if (ids.includes(activityId)) return false;
  ids.push(activityId);
  return true;
}

/** What a player has done in an activity; nothing at its beginning. */
export function progressIn(player: Player, { activityId, funId }: Activity): Progress {
  const { game } = player;
  const { progress } = events(player);
  const one = (progress[activityId] ??= start());
  const today = game.today();
  if (game.events.get(funId)?.tasks?.isDaily && one.day !== today) {
    Object.assign(one, { day: today, tasks: {} });
    const boxes = game.tables.rowsBy('TaskProgressReward', 'activityId', activityId);
    delete one.taken.TaskProgressReward;
    for (const { itemId } of boxes) {
      delete one.items[itemId];
      delete one.gained[itemId];
    }
  }
  return one;
}

export const gainedIn = (player: Player, activityId: number, itemId: number): number =>
  events(player).progress[activityId]?.gained[itemId] ?? 0;

/** How the player stood in every activity that is remembered, by its id. */
export const allProgress = (player: Player): Readonly<Record<number, Progress | undefined>> => events(player).progress;

/** Long after its end, an activity is forgotten. */
export function forgetEnded(player: Player): void {
  const { progress } = events(player);
  for (const [id, { closed }] of Object.entries(progress)) {
    if (closed && closed + MEMORY < player.game.now) delete progress[Number(id)];
  }
}

/** The things that are worth something only in an event, its points among them. */
export const thingsOf = ({ points, items = [] }: EventPlan): readonly number[] => (points ? [points, ...items] : items);

/** How they are had: without its activity nobody has any. */
export function eventItems(plans: Iterable<EventPlan>): Record<number, SpecialItem> {
  const itemOf = (functionId: number, id: number): SpecialItem => ({
    count(player) {
      const activity = activityOf(player, functionId);
      return activity ? (progressIn(player, activity).items[id] ?? 0) : 0;
    },
    add(player, amount) {
      const activity = activityOf(player, functionId);
      if (!activity) return;
      const { items, gained } = progressIn(player, activity);
      items[id] = (items[id] ?? 0) + amount;
      if (amount > 0) gained[id] = (gained[id] ?? 0) + amount;
    },
  });
  return Object.fromEntries(
    [...plans].flatMap((plan) => thingsOf(plan).map((id) => [id, itemOf(plan.functionId, id)])),
  );
}

/** Whether a thing is worth anything now: those of an event are gone with it. */
export function isLasting(player: Player, { entityID }: Pick<CfgItem, 'entityID'>): boolean {
  const id = Number(entityID);
  const plans = [...player.game.events.values()].filter((plan) => thingsOf(plan).includes(id));
  return plans.every(({ functionId }) => activityOf(player, functionId));
}

/** Marks a row's reward as taken, or refuses when it is already. */
export function take({ taken }: Progress, table: string, id: number): void {
  const ids = (taken[table] ??= []);
  need(!ids.includes(id), Code.taken);
  ids.push(id);
}
export const isTaken = ({ taken }: Progress, table: string, id: number): boolean => !!taken[table]?.includes(id);

// Tasks

/** The tasks of an activity. Some are for players of a higher level. */
export function tasksOf(player: Player, { activityId, funId }: Activity): readonly TaskRow[] {
  const { game, bag } = player;
  const table = game.events.get(funId)?.tasks?.table;
  if (!table) return [];
  if (table === 'DailyTask') return tasksToday(player, game.tables.rowsBy(table, 'activityId', activityId));
  const rows: readonly TaskRow[] =
    table === 'SevenTargetTask' ? game.tables.rows(table) : game.tables.rowsBy(table, 'activityId', activityId);
  return rows.filter((row) => !('level' in row) || row.level <= bag.level);
}

/** Nothing is done before it was begun. */
const needOf = (row: TaskRow) => Math.max(1, row.need);

/** Where a player stands with a task. One that can be done several times needs as much again after each reward. */
export function taskState(player: Player, activity: Activity, row: TaskRow) {
  const { tasks } = progressIn(player, activity);
  const times = 'claimTimes' in row ? Math.max(1, row.claimTimes) : 1;
  const taken = tasks[row.taskId]?.taken ?? 0;
  if (row.taskType !== TaskType.others) {
    const done = tasks[row.taskId]?.done ?? 0;
    return { need: needOf(row), done, taken, canTake: taken < times && done >= needOf(row) * (taken + 1) };
  }
  const others = tasksOf(player, activity).filter(({ taskType }) => taskType !== TaskType.others);
  const done = others.filter((other) => (tasks[other.taskId]?.done ?? 0) >= needOf(other)).length;
  return { need: others.length, done, taken, canTake: taken < times && done === others.length };
}

export function takeTask(player: Player, activity: Activity, taskId: number): void {
  const { tasks } = progressIn(player, activity);
  (tasks[taskId] ??= { done: 0, taken: 0 }).taken++;
}

/** Counts work for the tasks of all events, as the client does. */
export function countForEvents(player: Player, counter: number, amount: number, itemId: number): void {
  for (const activity of activitiesOf(player)) {
    const rows = tasksOf(player, activity).filter((row) => countsWork(row, counter, itemId));
    if (rows.length === 0) continue;
    const { tasks } = progressIn(player, activity);
    const isGiven = player.game.events.get(activity.funId)?.tasks?.isGiven;
    for (const row of rows) {
      const task = (tasks[row.taskId] ??= { done: 0, taken: 0 });
      task.done += amount;
      if (!isGiven || task.taken || task.done < needOf(row)) continue;
      task.taken = 1;
      player.bag.give(row.rewardItems);
    }
  }
}

/** Money that was spent brings rewards in every event that has some for it. */
export function countSpending(player: Player, money: number): void {
  for (const activity of activitiesOf(player)) {
    const rewards = player.game.tables.rowsBy('Cumulative', 'activityId', activity.activityId);
    if (rewards.length > 0) progressIn(player, activity).money += money;
  }
}
