import { expect, it } from 'vitest';
import { sampleRows } from '../../../../content/tables/all';
import { gold, item, type Rows } from '../../../../content/tables/rows';
import { ActAndFunType, FixedItemId, ItemKind, ProfileType, TaskType } from '../../../../src/core/config/ids';
import type { Messages } from '../../../../src/core/net/messages';
import { RechargeEnum } from '../../../../src/core/session/records/kinds';
import { votePlan } from '../../../../src/game/events/vote/plan';
import { type BareClient, TestGame } from '../../../../test/bareClient';
import { gameTables } from '../../../../tools/gameData';
import { forEverybody, inScenario } from '../../../scenario';
import { FlowerStatus } from '../../bag';
import { activityOf, countSpending, progressIn } from '../../events';
import { grownFlowers } from '../../growing';
import { purchases } from '../../purchases';
import { Code } from '../../refusal';
import { countPayment } from '../commerce/dailyRecharge';
import { countWork } from '../progression/tasks';

const { Gold, Diamond, SpeedUp } = FixedItemId;
const { ACT_Reward, Daily_Task, DAY_RECHARGE, FLOWER_GOD, MAGIC_BMC, Surprise_Find } = ActAndFunType;
const DAY = 86_400_000;
const HARVEST = TaskType.harvested;
/** A flower of level 8. */
const POPPY = 40011009;
const [POINTS, ROSE, CARD] = [20079901, 7, 41011003];
const [EVENT, SPENDING, PAYING, HUNT] = [7000001, 7000002, 7000003, 7000004];
const noon = new Date(2026, 4, 20, 12).getTime() / 1000;

/** An event that began two days ago and ends tomorrow. */
const rows: Rows = {
  Activity: [
    [EVENT, FLOWER_GOD],
    [SPENDING, ACT_Reward],
    [PAYING, DAY_RECHARGE],
    [HUNT, Surprise_Find],
  ].map(([activityId, funId]) => ({
    activityId,
    funId,
    level: 1,
    timeType: 1,
    startTime: noon - 172_800,
    endTime: noon + 86_400,
  })),
  Item: [{ itemId: POINTS, type: ItemKind.EventPoint }],
  Task: [
    { taskId: 1, activityId: EVENT, taskType: HARVEST, itemId: ROSE, need: 3, claimTimes: 2, rewardItems: [gold(5)] },
    {
      taskId: 2,
      activityId: EVENT,
      taskType: TaskType.others,
      rewardItems: [item(CARD, 1)],
      replaceItems: [gold(70)],
    },
    { taskId: 3, activityId: EVENT, taskType: TaskType.others, rewardItems: [gold(100)] },
  ],
  ActivitySignIn: [1, 2, 3, 4].map((day) => ({ indexId: day, day, activityId: EVENT, rewardItems: [gold(day)] })),
  ActivitySignInOther: [{ activityId: EVENT, itemId: Diamond, itemNum: [10, 20] }],
  Collect: [1, 2].map((index) => ({
    index,
    activityId: EVENT,
    unlockItems: [item(CARD, 1)],
    rewardItems: [gold(8 + index)],
  })),
  Treasure: [{ activityId: HUNT, boxId1: 1, keyId1: 2, boxReward1: [gold(12)] }],
  Cumulative: [{ id: 1, activityId: SPENDING, num: 30, rewardItems: [gold(8)] }],
  DailyRecharge: [2, 3].map((day) => ({ id: 90 + day, activityId: PAYING, day, rewardItems: [gold(9 + day)] })),
};

/** What a request is answered with, and what it changes. */
function outcome<N extends keyof Messages & `C_${string}`>(client: BareClient, name: N, request: Partial<Messages[N]>) {
  const { bag } = client.player;
  const before = [bag.count(Gold), bag.count(Diamond)];
  const code = client.refusal(name, request as any);
  return code || [bag.count(Gold) - before[0], bag.count(Diamond) - before[1]];
}

it('pays once for what was done, and for nothing else', () => {
  const game = new TestGame(rows);
  const client = game.play(1001);
  client.change(({ bag }) => bag.add(Diamond, 20));
  const ask = outcome.bind(null, client) as any;
  const task = (taskId: number, activityId = EVENT) => ask('C_TASK_REWARD', { activityId, taskId, type: 1 });
  expect([task(1), task(2), task(1, 5), task(9)]).toEqual([Code.early, Code.early, Code.over, Code.trouble]);
  client.change((player) => countWork(player, HARVEST, 3, ROSE + 1));
  client.change((player) => countWork(player, HARVEST, 5, ROSE));
  const states = client.ask('C_TASK_INFO', { activityId: EVENT }).taskList;
  expect(states.map((one) => [one.progress, one.needProgress, one.status])).toEqual([
    [5, 3, 0],
    [1, 1, 0],
    [1, 1, 0],
  ]);
  // Twice, but each time as much has to be done; the last one asks for all others.
  expect([task(1), task(1), task(2), task(2)]).toEqual([[5, 0], Code.taken, [0, 0], Code.taken]);

  const sign = (indexId: number) => ask('C_ACTIVITY_SIGN_IN', { activityId: EVENT, indexId });
  expect([sign(3), sign(3), sign(4)]).toEqual([[3, 0], Code.taken, Code.early]);
  expect([sign(1), sign(2), sign(2)]).toEqual([[1, -10], [2, -20], Code.taken]);
  const collect = () => ask('C_ACTIVITY_COLLECT_REWARD', { activityId: EVENT, index: 1 });
  expect([collect(), collect()]).toEqual([[9, 0], Code.taken]);
  const spend = () => ask('C_GAME_PAYMENT_ACCUMULATED_REWARD', { activityId: SPENDING, indexId: 1 });
  const hasDot = () => client.ask('C_GAME_INFO').redDotList.includes(19);
  expect([spend(), hasDot()]).toEqual([Code.early, false]);
  client.change((player) => countSpending(player, 30));
  expect([hasDot(), spend(), spend(), hasDot()]).toEqual([true, [8, 0], Code.taken, false]);

  // What was paid for yesterday may come last.
  for (const days of [0, 1, 0]) client.change((player) => countPayment(player, 6, game.now - days * DAY));

  client.ask('C_TREASURE', { activityId: HUNT });
  client.change((player) => player.part('surpriseFind', () => ({ found: [] as number[] })).found.push(1, 2));

  game.pass(DAY);
  expect([task(1), sign(4)]).toEqual([Code.over, Code.over]);
  expect(client.ask('C_TASK_INFO', { activityId: EVENT }).taskList).toEqual([]);
  // The other set was full as well, and everybody has brought the flower god 14 percent.
  const left = client.ask('C_MAIL').mailList.filter(({ title1 }) => title1 === 'mail_left');
  expect(left.map(({ rewardItems }) => rewardItems)).toEqual([
    `{"${Gold}":12}`,
    `{"${Gold}":11}`,
    `{"${Gold}":5110,"${SpeedUp}":5}`,
  ]);
  game.pass(8 * DAY);
  client.ask('C_GAME_INFO');
  expect(client.player.part('events', () => ({ progress: {} })).progress).not.toHaveProperty(String(EVENT));
});

it('begins the daily tasks anew at midnight, with their points and boxes', () => {
  const game = new TestGame();
  const client = game.play(1001);
  client.change(({ bag }) => bag.add(FixedItemId.Exp, game.server.tables.row('UserLevel', 5)!.exp));
  const { activityId } = activityOf(client.player, Daily_Task)!;
  const list = () => client.ask('C_TASK_INFO', { activityId }).taskList;
  const box = () => client.refusal('C_TASK_PROGRESS_REWARD', { indexId: 1, type: 2 });
  const points = () => {
    const { profileInfoList } = client.ask('C_GAME_INFO');
    const textOf = (type: number) => profileInfoList.find(({ infoType }) => infoType === type)!.info;
    return [ProfileType.USER_INFO_TYPE_PROGRESS_REWARD_STATUS, ProfileType.USER_INFO_TYPE_PROGRESS_INTEGRAL].map(
      (type) => JSON.parse(textOf(type)),
    );
  };
  for (const { taskId, needProgress } of list().slice(0, 2)) {
    const row = game.server.tables.row('DailyTask', taskId)!;
    client.change((player) => countWork(player, row.taskType, needProgress, row.itemId));
    client.ask('C_TASK_REWARD', { activityId, taskId, type: 1 });
  }
  expect([box(), box()]).toEqual([0, Code.taken]);
  expect(points()).toMatchObject([{ [Daily_Task]: [1] }, { 20030001: 40 }]);
  game.pass(DAY / 2);
  expect([box(), list().some(({ progress, status }) => progress || status)]).toEqual([Code.early, false]);
  expect(points()).toMatchObject([{ [Daily_Task]: [] }, { 20030001: 0 }]);
});

it('has other daily tasks each day, all of them to be done by the player', () => {
  const game = new TestGame();
  const { tables } = game.server;
  const client = game.play(1001);
  client.change(({ bag }) => {
    bag.add(FixedItemId.Exp, tables.row('UserLevel', 7)!.exp);
    // Bred from a card, it waits for the next level.
    bag.state.flowers[POPPY] = { level: 1, count: 0, seeds: 1, status: FlowerStatus.bred };
  });
  const { activityId } = activityOf(client.player, Daily_Task)!;
  const days = Array.from({ length: 30 }, () => {
    game.pass(DAY);
    return client.ask('C_TASK_INFO', { activityId }).taskList.map(({ taskId }) => taskId);
  });
  expect(days.filter((ids, i) => ids.join() === days[i - 1]?.join())).toEqual([]);
  const canSow = grownFlowers(client.player).map(({ flowerId }) => flowerId);
  for (const ids of days) {
    const rows = ids.map((id) => tables.row('DailyTask', id)!);
    expect(new Set(rows.map(({ taskType }) => taskType)).size).toBe(6);
    expect(rows.filter(({ level, itemId }) => level > 7 || (itemId && !canSow.includes(itemId)))).toEqual([]);
    // The main task that brings them isn't done.
    expect(rows.filter(({ taskType }) => taskType === TaskType.rabbits)).toEqual([]);
  }
  // So each day of the first week opens with a target that nobody has reached ahead.
  const ahead = (day: number) => (day - 1) * days[0].length;
  const targets = tables.rowsBy('SevenTargetTask', 'taskType', TaskType.dailyDone);
  expect(targets.filter(({ day, need }) => need > ahead(day)).map(({ day }) => day)).toEqual([2, 3, 4, 5, 6, 7]);
});

it('opens the tiers of a month card by its points, half of them for its owner', () => {
  const game = new TestGame();
  const client = game.play(1001);
  client.change(({ bag }) => bag.add(FixedItemId.Exp, game.server.tables.row('UserLevel', 8)!.exp));
  const activity = activityOf(client.player, MAGIC_BMC)!;
  const { activityId } = activity;
  const tiers = game.server.tables.rowsBy('ContractReward', 'activityId', activityId);
  const take = (type: number, tier: number) =>
    client.refusal('C_CONTRACT_REWARD', { activityId, type, pos: tiers[tier].id });
  client.change(({ bag }) => bag.add(FixedItemId.MagicCardPoint, tiers[0].target - 2));
  expect(take(1, 0)).toBe(Code.early);
  // A finished task brings its points by itself, once a day.
  const [task] = game.server.tables.rowsBy('ContractTask', 'activityId', activityId);
  for (let i = 0; i < 2; i++) client.change((player) => countWork(player, task.taskType, task.need));
  expect([take(1, 0), take(1, 0), take(2, 0), take(1, 1)]).toEqual([0, Code.taken, Code.locked, Code.early]);
  client.change((player) => (progressIn(player, activity).hasCard = true));
  expect([take(2, 0), take(2, 0)]).toEqual([0, Code.taken]);
  expect(client.ask('C_CONTRACT', { activityId }).data).toMatchObject({
    point: tiers[0].target,
    status: 1,
    general: `{"${tiers[0].id}":1}`,
    senior: `{"${tiers[0].id}":1}`,
  });
  // What he has reached and forgotten comes by mail.
  client.change(({ bag }) => bag.add(FixedItemId.MagicCardPoint, tiers[1].target - tiers[0].target));
  game.pass(activity.endTime * 1000 - game.now);
  const { rewardItems } = client.ask('C_MAIL').mailList.find(({ title1 }) => title1 === 'mail_left')!;
  const left = [...tiers[1].commonReward, ...tiers[1].seniorReward].map(({ entityID, value }) => [entityID, value]);
  expect(JSON.parse(rewardItems)).toEqual(Object.fromEntries(left));
});

const withAllEvents = () =>
  new TestGame({}, { tables: forEverybody(inScenario(gameTables(sampleRows), 'all', noon * 1000)) });

it('begins nothing anew for the number of another event', () => {
  const client = withAllEvents().play(1001);
  const { activityId } = activityOf(client.player, ActAndFunType.SHOOT)!;
  const names = ['C_GAME_CHRISTMAS', 'C_HALLOWEEN', 'C_DRAGON_BOAT', 'C_FLOWER_GOD', 'C_TREE_INFO'] as const;
  expect(names.filter((name) => client.refusal(name, { activityId }) !== Code.trouble)).toEqual([]);
});

it('goes on with the latest luck of a garden that holds it by turn', () => {
  const client = withAllEvents().play(1001);
  const { activityId } = activityOf(client.player, ActAndFunType.CARD)!;
  const pools = { [activityId + 100]: { total: 60, luck: 12 }, [activityId + 200]: { total: 48, luck: 48 } };
  client.change((player) => (player.part('cardDraws', () => ({ pools: {} })).pools = pools));
  client.ask('C_GAME_INFO');
  expect(client.ask('C_LOTTERY_INFO', { activityId })).toMatchObject({ total: 48, num: 48, state: false });
});

it('shares the pool of a vote once, also when somebody looks at it for the first time afterwards', () => {
  const game = withAllEvents();
  const voter = game.play(1001);
  const { activityId } = activityOf(voter.player, votePlan.functionId)!;
  const { itemId1, endTime } = game.server.tables.row('PkDetail', activityId)!;
  voter.change(({ bag }) => bag.add(votePlan.items![0], 1));
  voter.ask('C_PK_SELECT', { activityId, itemId: itemId1 });
  voter.ask('C_PK_VOTE', { activityId, num: 1 });
  const buyCarriage = (goodId: number) =>
    voter.change((player) => {
      const order = { goodType: RechargeEnum.pay_train, goodId, paid: game.now };
      Object.assign(purchases(player).orders, { [goodId]: order });
    });
  buyCarriage(1);
  const shares = () => voter.ask('C_MAIL').mailList.filter(({ title1 }) => title1 === 'mail_vote').length;
  game.pass(endTime * 1000 - game.now);
  buyCarriage(2);
  expect(game.play(1002).ask('C_PK', { activityId }).vote?.gNum).toBe(1);
  expect(voter.ask('C_PK_LOG', { activityId }).list.map(({ goodId, isAdd }) => [goodId, isAdd])).toEqual([
    ['2', 0],
    ['1', 1],
  ]);
  game.pass(60_000);
  expect(shares()).toBe(1);
});
