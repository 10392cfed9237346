import { ActAndFunType, ItemKind, ProfileType } from '../../../../src/core/config/ids';
import { eventDay } from '../../../../src/core/session/events/eventDay';
import { isDueOn } from '../../../../src/core/session/events/taskRules';
import { dayOfPlayer } from '../../../../src/core/session/player/rules';
import { isNext } from '../../../../src/game/events/pages/album';
import { readAmounts } from '../../amounts';
import { area, type Game, profileRecord } from '../../area';
import { noteChest } from '../../diary';
import {
  type Activity,
  activitiesOf,
  activityOf,
  countForEvents,
  forgetEnded,
  gainedIn,
  isTaken,
  openActivity,
  progressIn,
  take,
  takeTask,
  taskState,
  tasksOf,
  thingsOf,
} from '../../events';
import type { Player } from '../../player';
import { rankedIn, rankPage } from '../../ranks';
import { Code, need } from '../../refusal';
import { rewardFor } from '../../rewards';
import type { Townsman } from '../../town/habit';
import { identity } from '../player/account';
import { countWork, dailyReward } from '../progression/tasks';
import { starsOf } from './cards';

/** What was signed before midnight may take so long (ms) to come. */
const UNDERWAY = 5000;
/** The money that was spent has brought a reward. */
const SPENDING_DOT = 19;

const dayOf = (player: Player): number => dayOfPlayer(identity(player).registered, player.game.now);

function canTakeSpending(player: Player): boolean {
  const activity = activityOf(player, ActAndFunType.ACT_Reward);
  if (!activity) return false;
  const { money, taken } = progressIn(player, activity);
  const steps = player.game.tables.rowsBy('Cumulative', 'activityId', activity.activityId);
  return steps.some(({ id, num }) => money >= num && !taken.Cumulative?.includes(id));
}

function canTakeTask(player: Player, activity: Activity): boolean {
  return tasksOf(player, activity).some(
    (row) => isDueOn(dayOf(player), row) && taskState(player, activity, row).canTake,
  );
}

const boxesOf = (game: Game, { activityId }: Activity) =>
  game.tables.rowsBy('TaskProgressReward', 'activityId', activityId);

function canTakeBox(player: Player, activity: Activity): boolean {
  const progress = progressIn(player, activity);
  return boxesOf(player.game, activity).some(
    ({ indexId, itemId, target }) =>
      !isTaken(progress, 'TaskProgressReward', indexId) && player.bag.count(itemId) >= target,
  );
}

/** Takes whatever events have for one of the town's people, so that there is somebody to be ranked with. */
function takeRewards({ player, ask }: Townsman): void {
  for (const activity of activitiesOf(player)) {
    const { activityId, funId } = activity;
    if (player.game.events.get(funId)?.tasks?.isGiven) continue;
    for (const row of tasksOf(player, activity)) {
      const isDue = isDueOn(dayOf(player), row) && taskState(player, activity, row).canTake;
      if (isDue) ask('C_TASK_REWARD', { activityId, taskId: row.taskId, type: 0 });
    }
  }
}

/** What all events share. Their plans come with the areas; their rows in the tables say what there is to do and to get. */
export const eventsArea = area({
  handlers: {
    C_TASK_INFO: (player, { activityId }) => {
      const activity = activitiesOf(player).find((one) => one.activityId === activityId);
      const rows = activity ? tasksOf(player, activity) : [];
      return {
        activityId,
        taskList: rows.map((row) => {
          const { need: needProgress, done: progress, taken: status } = taskState(player, activity!, row);
          return { taskId: row.taskId, needProgress, progress, status };
        }),
      };
    },
    C_TASK_REWARD: (player, { activityId, taskId, type }, game) => {
      const activity = openActivity(player, activityId);
      const plan = game.events.get(activity.funId)?.tasks;
      const row = tasksOf(player, activity).find((one) => one.taskId === taskId);
      need(row && plan && !plan.isGiven);
      need(isDueOn(dayOf(player), row), Code.early);
      const state = taskState(player, activity, row);
      need(state.canTake, state.taken > 0 ? Code.taken : Code.early);
      takeTask(player, activity, taskId);
      const reward =
        'replaceItems' in row
          ? rewardFor(player, row.rewardItems, row.replaceItems)
          : plan.table === 'DailyTask'
            ? dailyReward(player, activity, row)
            : row.rewardItems;
      player.bag.give(reward);
      if (plan.work) countWork(player, plan.work, 1);
      return { activityId, taskId, type, rewardItems: readAmounts(reward), isReplace: reward !== row.rewardItems };
    },
    C_TASK_PROGRESS_REWARD: (player, { indexId, type }, game) => {
      const box = game.tables.row('TaskProgressReward', indexId);
      need(box);
      const progress = progressIn(player, openActivity(player, box.activityId));
      need(player.bag.count(box.itemId) >= box.target, Code.early);
      take(progress, 'TaskProgressReward', indexId);
      player.bag.give(box.rewardItems);
      noteChest(player);
      return { indexId, type, rewardItems: readAmounts(box.rewardItems) };
    },

    C_ACTIVITY_PROGRESS_REWARD: (player, { activityId, indexId }, game) => {
      const activity = openActivity(player, activityId);
      const rung = game.tables.row('ActivityProgressReward', indexId);
      need(rung?.activityId === activityId);
      const item = rung.itemId || (game.events.get(activity.funId)?.points ?? 0);
      const reached = activity.funId === ActAndFunType.STAR_BOOK ? starsOf(player) : gainedIn(player, activityId, item);
      need(reached >= rung.num, Code.early);
      take(progressIn(player, activity), 'ActivityProgressReward', indexId);
      player.bag.give(rewardFor(player, rung.rewardItems, rung.replaceRewards));
      return { activityId, indexId };
    },
    C_WAY_DAY: (player, { activityId }, game) => {
      const activity = openActivity(player, activityId);
      const { points = 0, best = points } = game.events.get(activity.funId) ?? {};
      const [total, score] = [points, best].map((id) => gainedIn(player, activityId, id));
      const reward = (progressIn(player, activity).taken.ActivityProgressReward ?? []).join();
      return { info: { activityId, total, score, reward } };
    },
    C_ACTIVITY_ITEM: (player, { activityId }, game) => {
      const plan = game.events.get(openActivity(player, activityId).funId)!;
      return { activityId, items: player.bag.totals(thingsOf(plan)) };
    },

    C_ACTIVITY_SIGN_IN: (player, { activityId, indexId }, game) => {
      const activity = openActivity(player, activityId);
      const row = game.tables.row('ActivitySignIn', indexId);
      need(row?.activityId === activityId);
      const start = activity.startTime * 1000;
      need(row.day <= eventDay(start, game.now), Code.early);
      const progress = progressIn(player, activity);
      take(progress, 'ActivitySignIn', indexId);
      const days = game.events.get(activity.funId)?.days;
      if (days) progress.gained[days] = (progress.gained[days] ?? 0) + 1;
      const isReSign = row.day < eventDay(start, game.now - UNDERWAY);
      if (isReSign) {
        const late = game.tables.row('ActivitySignInOther', activityId);
        need(late, Code.locked);
        // Each one has its price; the last price stays.
        player.bag.take(late.itemId, late.itemNum[progress.lateDays] ?? late.itemNum.at(-1) ?? 0);
        progress.lateDays++;
      }
      player.bag.give(row.rewardItems);
      return { activityId, indexId, isReSign };
    },

    C_RANK_ACTIVITY: (player, request, game) => ({
      activityId: request.activityId,
      ...rankPage(rankedIn(game, request.activityId), player, request),
    }),

    C_ACTIVITY_COLLECT: (player, { activityId }) => ({
      activityId,
      Rewards: progressIn(player, openActivity(player, activityId)).taken.Collect ?? [],
    }),
    C_ACTIVITY_COLLECT_REWARD: (player, { activityId, index }, game) => {
      const row = game.tables.row('Collect', index);
      need(row?.activityId === activityId);
      const progress = progressIn(player, openActivity(player, activityId));
      need(player.bag.meets(row.unlockItems), Code.early);
      const sets = game.tables.rowsBy('Collect', 'activityId', activityId);
      need(isNext(sets, row, progress.taken.Collect ?? []), Code.early);
      take(progress, 'Collect', index);
      player.bag.give(rewardFor(player, row.rewardItems, row.replaceItems));
      return { activityId, index };
    },

    C_GAME_PAYMENT_ACCUMULATED: (player, { activityId }) => {
      const { money, taken } = progressIn(player, openActivity(player, activityId));
      return { activityId, money, info: taken.Cumulative ?? [] };
    },
    C_GAME_PAYMENT_ACCUMULATED_REWARD: (player, { activityId, indexId }, game) => {
      const row = game.tables.row('Cumulative', indexId);
      need(row?.activityId === activityId);
      const progress = progressIn(player, openActivity(player, activityId));
      need(progress.money >= row.num, Code.early);
      take(progress, 'Cumulative', indexId);
      player.bag.give(row.rewardItems);
      return { activityId, indexId };
    },
  },

  habits: [{ name: 'tasks', every: 60, atHome: takeRewards }],

  login: forgetEnded,
  onWork: countForEvents,

  snapshot: (player, game) => ({
    itemList: activitiesOf(player)
      .flatMap(({ funId }) => thingsOf(game.events.get(funId)!))
      .filter((id) => game.tables.row('Item', id)?.type !== ItemKind.Currency)
      .map((itemId) => ({ itemId, num: player.bag.count(itemId) })),
  }),

  /** The boxes that were opened, by function, and the points of today. */
  profile(player, game) {
    const open = activitiesOf(player).filter((activity) => boxesOf(game, activity).length > 0);
    const taken = open.map((activity) => [activity.funId, progressIn(player, activity).taken.TaskProgressReward ?? []]);
    const daily = open.filter(({ funId }) => game.events.get(funId)?.tasks?.isDaily);
    const points = daily.flatMap((activity) =>
      boxesOf(game, activity).map(({ itemId }) => [itemId, player.bag.count(itemId)]),
    );
    return [
      profileRecord(ProfileType.USER_INFO_TYPE_PROGRESS_REWARD_STATUS, Object.fromEntries(taken)),
      profileRecord(ProfileType.USER_INFO_TYPE_PROGRESS_INTEGRAL, Object.fromEntries(points), game.now),
    ];
  },

  redDots: (player, game) => [
    ...[...game.events.values()].flatMap(({ functionId, tasks }) => {
      const activity = tasks?.dot?.server && activityOf(player, functionId);
      return activity && (canTakeTask(player, activity) || canTakeBox(player, activity)) ? [tasks.dot!.server![0]] : [];
    }),
    ...(canTakeSpending(player) ? [SPENDING_DOT] : []),
  ],
});
