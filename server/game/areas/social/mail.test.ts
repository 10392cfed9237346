import { expect, it } from 'vitest';
import { nameOf } from '../../../../content/tables/letters';
import { townspeople } from '../../../../content/tables/people';
import { diamond, gold, item, type Rows } from '../../../../content/tables/rows';
import { ActAndFunType, FixedItemId, ItemKind, TaskType } from '../../../../src/core/config/ids';
import { type BareClient, TestGame } from '../../../../test/bareClient';
import { countSpending } from '../../events';
import { sendLetter } from '../../letters';
import { Code } from '../../refusal';
import { withTown } from '../../town/town';
import { areas } from '../all';
import { countWork } from '../progression/tasks';

const { Gold, Diamond, Water } = FixedItemId;
const HARVEST = TaskType.harvested;
const HOUR = 3_600_000;
const DAY = 24 * HOUR;

const mails = (client: BareClient) => client.ask('C_MAIL').mailList;
const mailOf = (client: BareClient, key: string) => mails(client).find(({ title1 }) => title1 === `mail_${key}`)!;

it('gives what is in a letter once, also when the answer is lost', () => {
  const game = new TestGame();
  const client = game.play(1001);
  const { mailId, rewardItems, status } = mailOf(client, 'welcome');
  expect([JSON.parse(rewardItems), status]).toEqual([{ [Gold]: 300, [Water]: 20 }, 0]);
  expect(client.refusal('C_MAIL_DEL', { mailIds: [mailId] })).toBe(Code.early);
  const before = client.player.bag.count(Gold);
  client.ask('C_MAIL_REWARD', { mailIds: [mailId] });
  // The client counts the things again, and is told how many there are.
  expect(client.ask('C_MAIL_REWARD', { mailIds: [mailId] }).mailIds).toEqual([mailId]);
  expect(client.totals).toMatchObject({ [Gold]: before + 300 });
  client.ask('C_MAIL_DEL', { mailIds: [mailId] });
  expect(client.refusal('C_MAIL_REWARD', { mailIds: [mailId] })).toBe(Code.taken);
});

it('keeps what lies behind a link until it was followed, and forgets old letters', () => {
  const game = new TestGame();
  const client = game.play(1001);
  client.change((player) => sendLetter(player, { title: 'mail_page', from: '', text: '', link: 'page.txt' }));
  const { mailId } = mailOf(client, 'page');
  expect(client.refusal('C_MAIL_REWARD', { mailIds: [mailId] })).toBe(Code.early);
  expect(client.refusal('C_MAIL_JUMP_LINK', { mailId: mailOf(client, 'welcome').mailId })).toBe(Code.locked);
  client.ask('C_MAIL_JUMP_LINK', { mailId });
  client.ask('C_MAIL_REWARD', { mailIds: [mailId] });
  expect(mailOf(client, 'page')).toMatchObject({ status: 1, isJumpLink: 1 });
  game.pass(30 * DAY);
  expect(mails(client)).toEqual([]);
});

it('has neighbours who write now and then, and send some of their flowers', () => {
  const game = new TestGame({}, { areas: withTown(areas) });
  const client = game.play(1001);
  const written = () => mails(client).filter(({ isAuto }) => !isAuto);
  for (let i = 0; i < 24 * 60; i++) game.pass(60_000);
  expect(written().length).toBeGreaterThan(0);
  expect(written().length).toBeLessThan(5);
  const [{ title2, rewardItems }] = written();
  expect([townspeople.map(({ name }) => name).includes(title2), Object.values(JSON.parse(rewardItems))]).toEqual([
    true,
    [3],
  ]);
});

it('brings the prizes of an event that is over, and what was left there', () => {
  const [EVENT, POINTS, ROSE] = [1_940_051, 20079901, 7];
  const noon = new Date(2026, 4, 20, 12).getTime() / 1000;
  const activityId = EVENT;
  const rows: Rows = {
    Activity: [
      {
        activityId,
        funId: ActAndFunType.FLOWER_GOD,
        level: 1,
        timeType: 1,
        startTime: noon - 3600,
        endTime: noon + 3600,
      },
    ],
    Item: [{ itemId: POINTS, type: ItemKind.EventPoint }],
    Task: [{ taskId: 1, activityId, taskType: HARVEST, itemId: ROSE, need: 3, rewardItems: [gold(5)] }],
    // Points are gone with their event.
    ActivityProgressReward: [3, 9].map((num) => ({
      indexId: num,
      activityId,
      num,
      rewardItems: [gold(num), item(POINTS, 1)],
    })),
    Cumulative: [{ id: 1, activityId, num: 30, rewardItems: [gold(6)] }],
    RankActivity: [{ activityId, rankItemId: POINTS, target: 2 }],
    RankActivityReward: [{ indexId: 1, activityId, min: 1, max: 1, rewardItems: [diamond(7)] }],
  };
  const plan = { functionId: ActAndFunType.FLOWER_GOD, tasks: { table: 'Task' }, points: POINTS } as const;
  const game = new TestGame(rows, { areas: [...areas, { events: [plan] }] });
  const clients = [1001, 1002, 1003].map((id) => game.play(id));
  for (const [i, client] of clients.entries()) {
    client.change((player) => {
      player.bag.add(POINTS, 4 - i);
      countWork(player, HARVEST, i ? 1 : 3, ROSE);
      countSpending(player, 15 * i);
    });
  }
  game.pass(HOUR + 60_000);
  game.pass(HOUR);
  const told = clients.map((client) =>
    mails(client)
      .filter(({ type }) => type > 0)
      .map(({ type, params, rewardItems }) => [type, JSON.parse(params), rewardItems && JSON.parse(rewardItems)]),
  );
  const left = (count: number, sum: number) => [4, [expect.stringMatching(/./), count], { [Gold]: sum }];
  const place = { activityId: nameOf(ActAndFunType.FLOWER_GOD) };
  expect(told).toEqual([
    [left(2, 8), [2, { ...place, rank: 1, score: 4 }, { [Diamond]: 7 }]],
    [left(1, 3), [3, { ...place, rank: 2, score: 3 }, '']],
    [left(1, 6), [3, { ...place, rank: 3, score: 2 }, '']],
  ]);
});
