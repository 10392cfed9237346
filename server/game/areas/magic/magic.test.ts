import { expect, it } from 'vitest';
import { townspeople } from '../../../../content/tables/people';
import { FixedItemId } from '../../../../src/core/config/ids';
import { isOpen } from '../../../../src/core/config/timeWindow';
import { MagicItem } from '../../../../src/game/magic/rules';
import { TestGame } from '../../../../test/bareClient';
import { gameTables } from '../../../../tools/gameData';
import { Code } from '../../refusal';
import { withTown } from '../../town/town';
import { areas } from '../all';
import { plots } from '../farm/plots';
import { hasMagic, magicFlower } from './flowers';
import { needsHelp } from './magic';

const { Exp, Gold, Diamond } = FixedItemId;
const SNOW = 40011001;
/** Grows from it. */
const CORAL = 71;
const MINUTE = 60_000;
const [TICKET] = MagicItem.tickets;

/** Players of level 20, at which the magic garden is open. */
const start = (...ids: number[]) => startIn(new TestGame(), ids);
function startIn(game: TestGame, ids: number[]) {
  const clients = ids.map((id) => game.play(id));
  for (const client of clients) {
    client.change(({ bag }) => {
      bag.add(Exp, game.server.tables.row('UserLevel', 20)!.exp);
      bag.add(Gold, 10_000);
      bag.add(Diamond, 1000);
    });
  }
  return { game, clients };
}

it('finds magic flowers in the field up to the limit of the day, and thieves find them too', () => {
  const { game, clients } = start(1001, 1002);
  const [owner, thief] = clients;
  const decorIds = Object.keys(plots(owner.player).byId).map(Number).slice(0, 6);
  const newcomer = new TestGame({}, { tables: gameTables() }).play(1003).player;
  expect([owner.player, newcomer].map(hasMagic)).toEqual([true, false]);
  const grow = () => {
    owner.change(({ bag }) => bag.add(FixedItemId.Water, 100));
    owner.ask('C_PLANT', { itemId: SNOW, decorIds });
    owner.ask('C_PLANT_WATER', { decorIds });
    game.pass(1001);
  };
  let found = 0;
  let last = 0;
  for (let round = 0; round < 80; round++) {
    grow();
    const reply = owner.ask('C_PLANT_HARVEST_V2', { decorIds });
    found += reply.variationRewardList.reduce((sum, { num }) => sum + num, 0);
    last = reply.getVariationCount;
    expect(reply.canGetVariationCount).toBe(10);
  }
  expect([found, last, magicFlower(owner.player, CORAL).num]).toEqual([10, 10, 10]);

  grow();
  owner.change((player) => (plots(player).byId[decorIds[0]].magicId = CORAL));
  const theft = thief.ask('C_PLANT_STEAL_V2', { friendId: 1001, decorId: decorIds[0] });
  expect([theft.isVariation, magicFlower(thief.player, CORAL).num, thief.player.bag.count(SNOW)]).toEqual([true, 1, 0]);
  const [{ costItems }] = owner.ask('C_SOCIAL_MESSAGE', { type: 'STEAL' }).messageList;
  const { flowerId } = game.server.tables.row('GildingVariationFlower', CORAL)!;
  expect(JSON.parse(costItems)).toEqual({ [flowerId]: 1 });
  expect(thief.ask('C_PLANT_STEAL_V2', { friendId: 1001, decorId: decorIds[1] }).isVariation).toBe(false);
});

it('opens flowers of a sign with tickets, and raises them', () => {
  const { clients } = start(1001);
  const [client] = clients;
  const open = { type: 1, quality: 1, constellationId: SNOW };
  expect(client.refusal('C_GILDING_VARIATION_OPEN', open)).toBe(Code.items);
  client.change(({ bag }) => bag.add(TICKET, 5));
  expect(client.ask('C_GILDING_VARIATION_OPEN', open).info).toMatchObject({ itemId: CORAL, seed: 0, gold: 0 });
  expect(client.totals).toMatchObject({ [TICKET]: 4 });
  expect(client.refusal('C_GILDING_VARIATION_UPGRADE', { itemId: CORAL })).toBe(Code.items);
  for (const _ of [1, 2]) expect(client.ask('C_GILDING_VARIATION_OPEN', open).info?.seed).toBe(2);
  const gold = client.player.bag.count(Gold);
  expect(client.ask('C_GILDING_VARIATION_UPGRADE', { itemId: CORAL }).info).toMatchObject({ level: 2, seed: 1 });
  expect(gold - client.player.bag.count(Gold)).toBe(100);
  client.change((player) => (magicFlower(player, CORAL).level = 9));
  expect(client.ask('C_GILDING_VARIATION_OPEN', open).info).toMatchObject({ seed: 0, gold: 500 });
  expect(client.refusal('C_GILDING_VARIATION_UPGRADE', { itemId: CORAL })).toBe(Code.spent);
  expect(client.ask('C_GILDING_VARIATION_LOG').list.map(({ seed }) => seed)).toEqual([0, 2, 2, 0]);
});

it('turns flowers into coins, and coins into goods', () => {
  const { game, clients } = start(1001);
  const [client] = clients;
  client.change((player) => (magicFlower(player, CORAL).num = 12));
  const sell = (...sales: [pos: number, num: number][]) => ({
    list: sales.map(([pos, num]) => ({ pos, itemId: CORAL, num })),
  });
  expect(client.refusal('C_GILDING_PRAYER_SALE', sell([1, 10], [2, 3]))).toBe(Code.items);
  expect(client.refusal('C_GILDING_PRAYER_SALE', sell([3, 1]))).toBe(Code.locked);
  expect(client.ask('C_GILDING_PRAYER').list).toMatchObject([
    { pos: 1, itemId: 0 },
    { pos: 2, itemId: 0 },
  ]);
  client.ask('C_GILDING_PRAYER_SALE', sell([1, 10], [2, 2]));
  expect(client.refusal('C_GILDING_PRAYER_REWARD', { pos: [1] })).toBe(Code.early);
  game.pass(5 * MINUTE);
  client.ask('C_GILDING_PRAYER_SPEEDUP', { pos: 1 });
  // 25 minutes are three steps.
  expect(client.totals).toEqual({ [Diamond]: client.player.bag.count(Diamond) });
  game.pass(25 * MINUTE);
  // This flower counts double now.
  expect(client.ask('C_GILDING_PRAYER_REWARD', { pos: [1, 2] }).rewardList).toEqual(new Map([[1, 120]]));
  const { id } = game.server.tables.rows('GildingExchange').find((row) => isOpen(row, game.now))!;
  client.ask('C_GILDING_EXCHANGE', { id, num: 2 });
  expect([MagicItem.coin, TICKET].map((id) => client.player.bag.count(id))).toEqual([60, 2]);
  expect(client.refusal('C_GILDING_EXCHANGE', { id, num: 29 })).toBe(Code.spent);
  expect(client.refusal('C_GILDING_EXCHANGE', { id: id + 10, num: 1 })).toBe(Code.locked);
  expect(client.ask('C_GILDING')).toMatchObject({ points: 60, itemId1: 2, exchangeIds: new Map([[id, 2]]) });
});

it('lets friends help once they are asked', () => {
  const { game, clients } = startIn(new TestGame({}, { areas: withTown(areas) }), [1001, 1002]);
  const [client, friend] = clients;
  const help = () => friend.ask('C_GILDING_HELP', { friendId: 1001 }).status;
  expect([help(), client.refusal('C_GILDING_HELP_BONUS', {})]).toEqual([false, Code.locked]);
  client.ask('C_GILDING_HELP_OPEN');
  expect([help(), help()]).toEqual([true, false]);
  // People of the town look in as well.
  for (let second = 0; second < 200; second++) game.pass(1000);
  const helpers = client.ask('C_GILDING_HELP_INFO').userList.map(({ userId }) => userId);
  expect([helpers[0], helpers.length]).toEqual([1002, 4]);
  // It waits for him, also when he comes back only on the next day.
  game.pass(24 * 60 * MINUTE);
  const { expire } = client.ask('C_GILDING_HELP_BONUS');
  expect([expire - game.now, client.refusal('C_GILDING_HELP_BONUS', {})]).toEqual([120 * MINUTE, Code.taken]);
  game.pass(24 * 60 * MINUTE);
  expect(client.ask('C_GILDING_HELP_INFO')).toMatchObject({ status: 0, expire: 0, userList: [] });

  // Those people wait for help themselves, again and again.
  const waits = ({ id }: { id: number }) => needsHelp(game.server.player(id)!, friend.player);
  const liveUntil = (isDone: () => boolean) => {
    // They make up for such a time in many steps.
    for (let step = 0; step < 2000 && !isDone(); step++) game.pass(step % 50 ? 1000 : 360 * MINUTE);
    expect(isDone()).toBe(true);
  };
  liveUntil(() => townspeople.some(waits));
  const neighbour = townspeople.find(waits)!;
  expect(friend.ask('C_GILDING_HELP', { friendId: neighbour.id }).status).toBe(true);
  liveUntil(() => waits(neighbour));
});
