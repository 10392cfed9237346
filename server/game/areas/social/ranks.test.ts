import { expect, it } from 'vitest';
import { FixedItemId, TaskType } from '../../../../src/core/config/ids';
import { RankType } from '../../../../src/game/social/ranks/measures';
import { type BareClient, TestGame } from '../../../../test/bareClient';
import { Code } from '../../refusal';
import { countWork } from '../progression/tasks';

const DAY = 86_400_000;
const { Flower, Cultivate, Water } = RankType;
const { Diamond, Gold } = FixedItemId;

it('ranks the work of a week, and gives the prizes of the last one once', () => {
  const game = new TestGame();
  const [first, second, idle] = [1001, 1002, 1003].map((id) => game.play(id));
  const harvest = (client: BareClient, count: number) =>
    client.change((player) => countWork(player, TaskType.harvested, count));
  const rank = (client: BareClient, rankType: string = Flower) => {
    const { rank, lastRank, currentRank, score, isReward } = client.ask('C_RANK_CYCLE', {
      rankType,
      page: 1,
      rows: 100,
    });
    return [rank.map(({ userId }) => userId), lastRank, currentRank, score, isReward];
  };
  const claim = (client: BareClient) => Object.fromEntries(client.ask('C_RANK_CYCLE_LAST_WEEK_INFO').list);
  harvest(first, 5);
  harvest(second, 3);
  expect([first, second, idle].map((client) => rank(client))).toEqual([
    [[1001, 1002], -1, 1, 5, 0],
    [[1001, 1002], -1, 2, 3, 0],
    [[1001, 1002], -1, -1, 0, 0],
  ]);
  expect([rank(first, Water)[0], first.refusal('C_RANK_CYCLE', { rankType: 'x' })]).toEqual([[], Code.trouble]);
  first.change((player) => countWork(player, TaskType.researched, 1));
  expect(rank(second, Cultivate)[0]).toEqual([1001]);
  // Nobody was here last week.
  expect(claim(first)).toEqual({});

  game.pass(7 * DAY);
  harvest(second, 1);
  expect([rank(first), rank(second)]).toEqual([
    [[1002], 1, -1, 0, 0],
    [[1002], 2, 1, 1, 0],
  ]);
  const { bag } = second.player;
  const before = [bag.count(Diamond), bag.count(Gold)];
  expect([claim(second), claim(second), rank(second)[4]]).toEqual([{ [Flower]: 2 }, {}, 1]);
  expect([second.player.bag.count(Diamond), second.player.bag.count(Gold)]).toEqual([before[0] + 30, before[1]]);
  expect(claim(idle)).toEqual({});

  // Whoever does nothing for a week isn't ranked in it.
  game.pass(7 * DAY);
  expect([rank(first)[1], rank(second)[1]]).toEqual([-1, 1]);
});
