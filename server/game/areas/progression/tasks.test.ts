/*
 * Plays the task line and the daily tasks through a test server and its client. Work is counted
 * straight on the player, while rewards and profiles are asked for by message, so the handlers run
 * as in play. Some tests bring their own small `rows`; the others walk the tables that the game
 * has without them.
 */
import { expect, it } from 'vitest';
import { diamond, exp, gold, type Rows } from '../../../../content/tables/rows';
import { ActAndFunType, FixedItemId, ProfileType, TaskType } from '../../../../src/core/config/ids';
import { TestGame } from '../../../../test/bareClient';
import { activityOf, tasksOf } from '../../events';
import { training } from '../../training';
import { countWork, setTask } from './tasks';

const { Gold, Exp, Diamond, VipDays } = FixedItemId;
const { Daily_Task, WEEKEND_PK } = ActAndFunType;
const HARVEST = TaskType.harvested;
const DAY = 86_400_000;
const [DAILY, VOTE] = [1, 2];
/** Here everything is worth half as much again. */
const LEVEL = 6;
/**
 * Months count from 0 here, so 4 is May. The value is in seconds, as `dailyReward` multiplies the
 * vote's `endTime` by 1000.
 */
const noon = new Date(2026, 4, 20, 12).getTime() / 1000;

const always = { level: 1, timeType: 1, startTime: 0, endTime: 4102416000 };
const rows: Rows = {
  Activity: [
    { ...always, activityId: DAILY, funId: Daily_Task, param: '0,1' },
    { ...always, activityId: VOTE, funId: WEEKEND_PK },
  ],
  DailyTask: [
    { taskId: 1, activityId: DAILY, taskType: HARVEST, need: 5, rewardItems: [gold(10), exp(10)] },
    { taskId: 2, activityId: DAILY, taskType: TaskType.upgraded, need: 1 },
  ],
  Pk: [{ indexId: 1, dailyReward: [diamond(2)] }],
  PkDetail: [{ activityId: VOTE, endTime: noon + 3600 }],
};

it('pays more for daily tasks with the level, as a VIP, and while the weekend votes', () => {
  const game = new TestGame(rows);
  const client = game.play(1001);
  // Giving exactly the experience in the row of level 6 lifts the player to that level.
  client.change(({ bag }) => bag.add(Exp, game.server.tables.row('UserLevel', LEVEL)!.exp));
  const take = () => {
    client.change((player) => countWork(player, HARVEST, 5));
    const { rewardItems } = client.ask('C_TASK_REWARD', { activityId: DAILY, taskId: 1, type: 1 });
    return [Gold, Exp, Diamond].map((id) => rewardItems.get(id));
  };
  // Gold and experience are 10 for each of the 5 harvests, so 50, and half as much again makes 75.
  // The 2 diamonds come from the `Pk` row and do not grow.
  expect(take()).toEqual([75, 75, 2]);
  // The vote ends an hour after noon, so a day later its diamonds are gone.
  game.pass(DAY);
  client.change(({ bag }) => bag.add(VipDays, 1));
  // `VipExp` is a percentage on top, and it raises the experience only: the gold stays at 75.
  const vip = 1 + game.server.tables.number('VipExp') / 100;
  expect(take()).toEqual([75, Math.floor(75 * vip), undefined]);
});

it('asks for another level of a flower only while there is one', () => {
  const game = new TestGame(rows);
  const client = game.play(1001);
  client.change(({ bag }) => bag.add(Exp, game.server.tables.row('UserLevel', LEVEL)!.exp));
  const today = () => tasksOf(client.player, activityOf(client.player, Daily_Task)!).map(({ taskId }) => taskId);
  expect(today()).toEqual([1, 2]);
  // With each flower at level 10 nothing is left to upgrade, so the next day's list drops task 2.
  client.change(({ bag }) => {
    for (const flower of Object.values(bag.state.flowers)) flower.level = 10;
  });
  game.pass(DAY);
  expect(today()).toEqual([1]);
});

it('remembers the stories among the tasks that were left behind', () => {
  const game = new TestGame();
  const client = game.play(1001);
  const [first, second, third] = game.server.tables.rows('CartonHistory').map(({ unlockTask }) => unlockTask);
  const watched = (taskId: number) => {
    client.change((player) => setTask(player, taskId));
    const { profileInfoList } = client.ask('C_GAME_INFO');
    return profileInfoList.find(({ infoType }) => infoType === ProfileType.USER_INFO_TYPE_COMPLETE_ANIMATION)?.info;
  };
  // The calls run in order, and a story counts as watched only once the player stands beyond it:
  // before the third, the first two are listed.
  expect([first, second, third].map(watched)).toEqual(['[]', `[${first}]`, `[${first},${second}]`]);
});

it('leads on whoever had done all tasks when there are more', () => {
  const game = new TestGame();
  const client = game.play(1001);
  // A `taskId` of 0 means that the line was finished. The next login looks up the row of `last`,
  // 12, and takes its `nextId`, 13.
  client.change((player) => Object.assign(training(player), { taskId: 0, last: 12 }));
  game.play(1001);
  expect(training(client.player).taskId).toBe(13);
});

it.each(['bred', 'upgraded', 'vases'] as const)('counts what was %s before its task has come', (kind) => {
  const game = new TestGame();
  const client = game.play(1001);
  const rows = game.server.tables.rows('Training');
  // `next` is the first task of this kind and `before` the one that leads to it, so `before` is of
  // another kind.
  const next = rows.find(({ taskType }) => taskType === TaskType[kind])!;
  const before = rows.find(({ nextId }) => nextId === next.taskId)!;
  // The order matters: the early work comes while `before` is still the current task, so it goes
  // into `early` and not into `progress`. Then `before` is completed in one go.
  client.change((player) => {
    setTask(player, before.taskId);
    countWork(player, TaskType[kind], 1);
    countWork(player, before.taskType, before.progress);
  });
  // Taking the reward moves the player on, and the 1 kept in `early` becomes the new task's
  // progress.
  const { info } = client.ask('C_TRAINING_REWARD', { activityId: 0, taskId: before.taskId });
  expect(info).toMatchObject({ taskId: next.taskId, progress: 1 });
});
