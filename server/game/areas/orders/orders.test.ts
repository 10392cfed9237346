import { expect, it } from 'vitest';
import { FixedItemId } from '../../../../src/core/config/ids';
import { type BareClient, TestGame } from '../../../../test/bareClient';
import { Code } from '../../refusal';
import { ordersToday } from './orders';

const { Gold, Exp, Diamond } = FixedItemId;
const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const LEVEL = 12;
const MUSIC_CARD = 34;

/** A player who has reached everything, and owns plenty. */
function start(level = LEVEL) {
  const game = new TestGame();
  const client = game.play(1001);
  client.change(({ bag, game: { tables } }) => {
    bag.add(Exp, tables.row('UserLevel', level)!.exp);
    for (const { flowerId } of tables.rows('Flower')) bag.add(flowerId, 500);
  });
  return { game, client };
}
const changes = (client: BareClient, work: () => unknown, ...ids: number[]) => {
  const counts = () => ids.map((id) => client.player.bag.count(id));
  const before = counts();
  work();
  return counts().map((count, i) => count - before[i]);
};

it('takes only orders that are paid', () => {
  const client = new TestGame().play(1001);
  expect(client.refusal('C_FLOWER_ORDER_COMMIT', {})).toBe(Code.items);
  const { flowerOrder, customerOrderList } = new TestGame().play(1001).ask('C_GAME_INFO');
  expect([JSON.parse(flowerOrder!.target), customerOrderList]).toEqual([expect.any(Object), []]);
  // Customers come later, and nobody can be asked to come earlier.
  expect(client.ask('C_CUSTOMER_ORDER_REFRESH', { indexIds: [0, 1, 2, 7] }).list).toEqual([]);
  expect(client.refusal('C_CUSTOMER_ORDER_DEAL', { indexId: 0, type: 1 })).toBe(Code.early);
});

it('lets each customer be served once, when he is there', () => {
  const { game, client } = start();
  const { list } = client.ask('C_CUSTOMER_ORDER_REFRESH', { indexIds: [0, 1] });
  const deal = { indexId: 0, type: 1 };
  expect([list.length, client.refusal('C_CUSTOMER_ORDER_DEAL', deal)]).toEqual([2, Code.items]);
  client.change(({ bag }) => bag.addArrangements(list[0].taskId, list[0].num));
  const [gold] = changes(client, () => client.ask('C_CUSTOMER_ORDER_DEAL', deal), Gold);
  expect([gold > 0, client.refusal('C_CUSTOMER_ORDER_DEAL', deal)]).toEqual([true, Code.early]);
  game.pass(MINUTE);
  expect(changes(client, () => client.ask('C_CUSTOMER_ORDER_DEAL', { ...deal, type: 0 }), Gold, Exp)).toEqual([0, 0]);
});

it('sends the next train in time, and no more than the day holds', () => {
  const { game, client } = start();
  const market = () => client.ask('C_FLOWER_MARKET_INFO').data!;
  const exchange = () => client.ask('C_FLOWER_MARKET_REFRESH', { isAuto: 2 }).data!.refreshCount;
  expect([exchange(), exchange(), client.refusal('C_FLOWER_MARKET_COMMIT', {})]).toEqual([1, 2, 0]);
  expect(client.refusal('C_FLOWER_MARKET_COMMIT', {})).toBe(Code.taken);
  expect(client.refusal('C_FLOWER_MARKET_REFRESH', { isAuto: 2 })).toBe(Code.taken);
  expect(client.ask('C_FLOWER_MARKET_REFRESH', { isAuto: 1 }).data).toMatchObject({ status: 1, refreshCount: 0 });
  for (let train = 2; train <= 8; train++) {
    game.pass(5 * MINUTE);
    expect(client.ask('C_FLOWER_MARKET_REFRESH', { isAuto: 1 }).data).toMatchObject({ status: 0, refreshCount: 0 });
    client.ask('C_FLOWER_MARKET_COMMIT');
  }
  game.pass(5 * MINUTE);
  expect(market()).toMatchObject({ status: 1, commitCount: 8 });
  game.pass(DAY);
  expect(market()).toMatchObject({ status: 0, commitCount: 0 });
});

it('opens a challenge by the orders of the day, and pays it once', () => {
  const { game, client } = start();
  const begin = () => client.refusal('C_CHALLENGE_ORDER_START_V2', {});
  expect(begin()).toBe(Code.early);
  client.change((player) => (ordersToday(player).count = 5));
  expect([begin(), begin()]).toEqual([0, Code.taken]);
  expect(client.refusal('C_CHALLENGE_ORDER_REWARD', {})).toBe(Code.early);
  const replies = Array.from({ length: 10 }, () => client.ask('C_CHALLENGE_ORDER_COMPLETE'));
  expect(replies.map(({ isFinish }) => isFinish)).toEqual([...Array(9).fill(false), true]);
  expect(client.refusal('C_CHALLENGE_ORDER_REFRESH', {})).toBe(Code.spent);
  const claim = () => client.ask('C_CHALLENGE_ORDER_REWARD').items.size;
  expect([claim(), claim()]).toEqual([2, 0]);

  client.change(({ bag }) => bag.add(Diamond, 100));
  const again = () => client.refusal('C_CHALLENGE_ORDER_AGAIN_V2', {});
  expect(changes(client, () => expect([again(), again()]).toEqual([0, Code.early]), Diamond)).toEqual([-30]);
  client.ask('C_CHALLENGE_ORDER_COMPLETE');
  game.pass(11 * MINUTE);
  // Nobody claims it: the player gets it with the next login.
  expect(again()).toBe(Code.taken);
  expect(changes(client, () => game.play(1001), Gold)[0]).toBeGreaterThan(0);
});

it('ends a challenge with its day', () => {
  const { game, client } = start();
  client.change((player) => (ordersToday(player).count = 5));
  game.pass(12 * 60 * MINUTE - 5 * MINUTE - (game.now % MINUTE));
  client.change((player) => (ordersToday(player).count = 5));
  client.ask('C_CHALLENGE_ORDER_START_V2');
  game.pass(6 * MINUTE);
  expect(client.refusal('C_CHALLENGE_ORDER_COMPLETE', {})).toBe(Code.spent);

  // Nobody pays for a second one that midnight would cut.
  game.pass(DAY - 6 * MINUTE);
  client.change((player) => (ordersToday(player).count = 5));
  client.ask('C_CHALLENGE_ORDER_START_V2');
  for (let i = 0; i < 10; i++) client.ask('C_CHALLENGE_ORDER_REFRESH');
  expect(client.refusal('C_CHALLENGE_ORDER_AGAIN_V2', {})).toBe(Code.over);
});

it('lets the collector give each rare thing once', () => {
  expect(start(6).client.refusal('C_COLLECTION_EXCHANGE', { indexId: 1 })).toBe(Code.level);
  const { client } = start();
  const exchange = (indexId: number) => client.refusal('C_COLLECTION_EXCHANGE', { indexId });
  expect([exchange(99), exchange(MUSIC_CARD)]).toEqual([Code.locked, Code.items]);
  client.change(({ bag }) => bag.add(Diamond, 1000));
  expect([exchange(1), exchange(1), exchange(MUSIC_CARD), exchange(MUSIC_CARD)]).toEqual([0, 0, 0, Code.taken]);
  expect([...client.ask('C_COLLECTION').exchangeList]).toEqual([
    [1, 2],
    [MUSIC_CARD, 1],
  ]);
});
