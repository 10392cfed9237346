import { expect, it } from 'vitest';
import { sampleRows } from '../../../../content/tables/all';
import { FixedItemId } from '../../../../src/core/config/ids';
import { mostPoints } from '../../../../src/game/minigames/activity/growing';
import { ActGameItem, GROWING } from '../../../../src/game/minigames/activity/plan';
import { TestGame } from '../../../../test/bareClient';
import { gameTables } from '../../../../tools/gameData';
import { inScenario } from '../../../scenario';
import { gainedIn } from '../../events';
import { Code } from '../../refusal';

const { ticket, score, best } = ActGameItem;
const TILES = 101;
const SHUFFLE = 1;
const now = new Date(2026, 4, 20, 12).getTime();
const tables = inScenario(gameTables([...sampleRows]), 'all', now);

function begin() {
  const game = new TestGame({}, { tables });
  const client = game.play(1001);
  client.change(({ bag }) => bag.add(FixedItemId.Diamond, 1000));
  const rowOf = (gameId: number) => game.server.tables.row('ActivityGame', gameId)!;
  const count = (id: number) => client.player.bag.count(id);
  return { game, client, rowOf, count };
}

it('counts each round once, and only what can be reached', () => {
  const { game, client, rowOf, count } = begin();
  const { activityId } = rowOf(GROWING);
  expect(client.refusal('C_ACTIVITY_GAME_START', { gameId: GROWING })).toBe(Code.items);
  // The first visit of a day brings tickets.
  for (let i = 0; i < 2; i++) client.ask('C_ACTIVITY_GAME', { activityId });
  expect(count(ticket)).toBe(3);

  const gold = count(FixedItemId.Gold);
  const play = (points: number, ms = 60_000) => {
    const { gameKey } = client.ask('C_ACTIVITY_GAME_START', { gameId: GROWING });
    const end = { gameId: GROWING, gameKey, score: points };
    game.pass(ms);
    expect(client.refusal('C_ACTIVITY_GAME_END', { ...end, score: mostPoints + 1 })).toBe(Code.trouble);
    expect(client.refusal('C_ACTIVITY_GAME_END', { ...end, gameId: TILES })).toBe(Code.taken);
    const { status } = client.ask('C_ACTIVITY_GAME_END', end);
    expect(client.ask('C_ACTIVITY_GAME_END', end)).toEqual({ gameId: 0 });
    return status;
  };
  expect([play(700), play(0), play(300), count(ticket)]).toEqual([true, false, false, 0]);
  expect([score, best].map((id) => gainedIn(client.player, activityId, id))).toEqual([1000, 700]);
  expect(client.ask('C_WAY_DAY', { activityId }).info).toMatchObject({ total: 1000, score: 700 });
  expect(count(FixedItemId.Gold)).toBe(gold + 3000);
  client.change(({ bag }) => bag.add(ticket, 1));
  // Whoever starts twice, because the answer takes long, plays one round.
  client.ask('C_ACTIVITY_GAME_START', { gameId: GROWING });
  game.pass(4000);
  expect(play(mostPoints, 0)).toBe(false);
  expect(gainedIn(client.player, activityId, best)).toBe(700);
});

it('sells so many tickets a day, and so many uses of a tool a round', () => {
  const { game, client, rowOf, count } = begin();
  const { spendMax } = rowOf(GROWING);
  const buy = (num: number) => client.refusal('C_ACTIVITY_GAME_BUY', { gameId: GROWING, num });
  expect([buy(0), buy(spendMax + 1), buy(spendMax), buy(1), buy(-1)]).toEqual([
    Code.trouble,
    Code.spent,
    0,
    Code.spent,
    Code.trouble,
  ]);
  expect(client.refusal('C_ACTIVITY_GAME_BUY', { gameId: TILES, num: 1 })).toBe(Code.spent);
  game.pass(86_400_000);
  expect([buy(1), count(ticket)]).toEqual([0, spendMax + 1]);

  const { gameKey } = client.ask('C_ACTIVITY_GAME_START', { gameId: TILES });
  const { maxFresh, freshTimes } = rowOf(TILES);
  const pay = (type: number, key = gameKey) =>
    client.refusal('C_ACTIVITY_GAME_COST', { gameId: TILES, gameKey: key, type });
  for (let i = freshTimes; i < maxFresh; i++) expect(pay(SHUFFLE)).toBe(0);
  expect([pay(SHUFFLE), pay(4), pay(2, 'another')]).toEqual([Code.spent, Code.trouble, Code.taken]);
});
