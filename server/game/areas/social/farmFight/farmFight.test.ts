import { expect, it } from 'vitest';
import { FixedItemId, VideoEnum } from '../../../../../src/core/config/ids';
import { type BareClient, TestGame } from '../../../../../test/bareClient';
import { Code } from '../../../refusal';
import { withTown } from '../../../town/town';
import { areas } from '../../all';
import { farmFight, isLost } from './field';

const [ANN, BEA, CAT] = [1001, 1002, 1003];
/** A light cart takes this long from the middle with one worker (ms). */
const SLOW = 100_000;
const MINUTE = 60_000;

/** Players who have come far enough, with one light cart on each field. */
function start(ids: number[] = [ANN, BEA], hasTown = false): [TestGame, ...BareClient[]] {
  const rows = {
    FlowerWarBox: [
      { boxId: 99, level: 9, rewardItems: [{ entityID: FixedItemId.Gold, value: 70 }], weight: 1, growerMax: 3 },
    ],
  };
  const game = new TestGame(rows, hasTown ? { areas: withTown(areas) } : {});
  const players = ids.map((id) => {
    game.server.act(id, ({ bag }) => bag.add(FixedItemId.Exp, game.server.tables.row('UserLevel', 15)!.exp));
    const client = game.play(id);
    client.ask('C_FLOWER_WAR_V2');
    client.change((player) => {
      const { carts } = farmFight(player);
      for (const cart of Object.values(carts)) cart.kind = 99;
    });
    return client;
  });
  for (const { heard } of players) heard.length = 0;
  return [game, ...players];
}
const pass = (game: TestGame, ms: number) => {
  for (let time = 0; time < ms; time += 1000) game.pass(1000);
};
const send = (client: BareClient, friendId: number, num: number, more = {}) =>
  client.ask('C_FLOWER_WAR_FIGHT', { friendId, indexId: 1, num, physical: 0, type: 0, ...more });
const info = (client: BareClient) => client.ask('C_FLOWER_WAR_V2');
const heard = (client: BareClient, name: string) => client.heard.filter(([one]) => one === name).map(([, one]) => one);
const CART = 'S_WS_DATA_FLOWER_WAR_BOX';
const END = 'S_WS_DATA_FLOWER_WAR_SETTLEMENT';

it('is pushed to its end, and its goods are claimed once', () => {
  const [game, ann] = start();
  const gold = ann.player.bag.count(FixedItemId.Gold);
  expect(send(ann, ANN, 1).info).toMatchObject({ redNum: 1, distance: 0, time: game.now + SLOW });
  expect(info(ann).info).toMatchObject({ num: 3, usedNum: 1 });
  pass(game, SLOW / 2);
  // Halfway with power that another has: his own point makes no difference until he begins anew.
  expect(send(ann, ANN, 1, { physical: 1 }).info).toMatchObject({ distance: -5000, redPhysical: 0 });
  pass(game, SLOW / 2);
  expect(heard(ann, CART)).toEqual([expect.objectContaining({ info: expect.objectContaining({ boxId: 0 }) })]);
  const [end] = heard(ann, END);
  expect(end).toMatchObject({ success: 1, items: new Map([[FixedItemId.Gold, 70]]) });
  expect(info(ann)).toMatchObject({ info: { usedNum: 0 }, settlementList: [{ index: end.index }] });

  const claim = { index: [end.index] };
  expect(ann.ask('C_FLOWER_WAR_REWARD', claim).items.get(FixedItemId.Gold)).toBe(70);
  expect(ann.ask('C_FLOWER_WAR_REWARD', claim)).toMatchObject({ index: claim.index, items: new Map() });
  expect(ann.player.bag.count(FixedItemId.Gold)).toBe(gold + 70);
  expect(info(ann).settlementList).toEqual([]);
  expect(game.logged).toEqual([]);
});

it('goes to the robber who is stronger; both hear of it, and the loser only once', () => {
  const [game, ann, bea] = start();
  bea.ask('C_FLOWER_WAR_FRIEND', { friendId: ANN });
  expect(send(bea, ANN, 2, { physical: 1 })).toMatchObject({ physical: 9, info: { blueUserId: BEA, bluePhysical: 1 } });
  expect(heard(ann, CART)).toHaveLength(1);
  expect(heard(bea, CART)).toHaveLength(0);
  send(ann, ANN, 1, { physical: 1 });
  expect(heard(bea, CART)).toHaveLength(1);
  expect(bea.refusal('C_FLOWER_WAR_FIGHT', { friendId: ANN, indexId: 2, num: 1, physical: 0, type: 0 })).toBe(
    Code.taken,
  );
  pass(game, SLOW / 2);
  expect(heard(bea, END)[0]).toMatchObject({ success: 1, name: '' });
  expect(heard(ann, END)[0]).toMatchObject({ success: 0, items: new Map(), name: '你的花车被园丁1002' });
  // The point of the slower side did nothing.
  expect([info(ann).info?.physical, info(bea).info?.physical]).toEqual([10, 9]);
  expect(ann.ask('C_FLOWER_WAR_LOG').list).toMatchObject([{ type: 1, targetId: BEA }]);
  expect(bea.ask('C_FLOWER_WAR_LOG').list).toMatchObject([{ type: 2, targetId: 0 }]);
  pass(game, 61_000);
  expect(info(ann).settlementList).toEqual([]);
  expect(info(bea).settlementList).toHaveLength(1);
});

it('keeps its place when nobody pushes any more', () => {
  const [game, ann, bea] = start();
  send(ann, ANN, 2);
  pass(game, 20_000);
  const back = send(ann, ANN, 2, { type: 1 }).info!;
  expect(back).toMatchObject({ redNum: 0, time: 0 });
  expect(back.distance).toBeLessThan(-2000);
  pass(game, SLOW);
  expect(send(bea, ANN, 1).info?.distance).toBe(back.distance);
});

it('refuses workers that are not there, and carts of others', () => {
  const [, ann, bea, cat] = start([ANN, BEA, CAT]);
  const refused = (client: BareClient, friendId: number, num: number, type = 0) =>
    client.refusal('C_FLOWER_WAR_FIGHT', { friendId, indexId: 1, num, physical: 0, type });
  expect(refused(ann, ANN, 4)).toBe(Code.items);
  expect(refused(ann, ANN, 0)).toBe(Code.trouble);
  expect(refused(ann, ANN, -1)).toBe(Code.trouble);
  expect(refused(ann, 7, 1)).toBe(Code.nobody);
  send(bea, ANN, 1);
  expect(refused(cat, ANN, 1)).toBe(Code.taken);
  expect(refused(cat, ANN, 1, 1)).toBe(Code.taken);
  expect(refused(bea, ANN, 2, 1)).toBe(Code.items);
});

it('goes on while nobody is there', () => {
  const [game, ann, bea] = start();
  send(ann, ANN, 1);
  send(bea, BEA, 1);
  game.server.leave(ann.connection);
  pass(game, 2 * SLOW);
  const back = game.play(ANN);
  expect(info(back).settlementList).toHaveLength(1);
  expect(info(back).boxList).toHaveLength(6);
});

it('refreshes the carts that stand still, for diamonds or a video', () => {
  const [game, ann] = start();
  send(ann, ANN, 1);
  const diamonds = () => ann.player.bag.count(FixedItemId.Diamond);
  const before = diamonds();
  const { boxList } = ann.ask('C_FLOWER_WAR_REFRESH');
  expect(boxList.filter(({ boxId }) => boxId === 99).map(({ indexId }) => indexId)).toEqual([1]);
  expect(diamonds()).toBe(before - 5);
  const watch = { videoId: VideoEnum.cartRefresh };
  ann.ask('C_VIDEO_REWARD', watch);
  expect(ann.refusal('C_VIDEO_REWARD', watch)).toBe(Code.early);
  expect(info(ann).videoCd).toBe(game.now + 300_000);
});

it('lists neighbours and robbers, always with a time that lies ahead', () => {
  const [game, ann, bea] = start([ANN, BEA, CAT]);
  send(bea, ANN, 1);
  const list = ann.ask('C_FLOWER_WAR_FIGHT_LIST');
  expect([[...list.enemy.keys()], [...list.adjacent.keys()]]).toEqual([[BEA], [CAT]]);
  pass(game, 30 * 60_000);
  expect(ann.ask('C_FLOWER_WAR_FIGHT_LIST').autoRefreshTime).toBeGreaterThan(game.now);
  ann.ask('C_FLOWER_WAR_REFRESH_ADJACENT_LIST');
  expect(ann.refusal('C_FLOWER_WAR_REFRESH_ADJACENT_LIST', {})).toBe(Code.early);
});

it('is robbed by the town now and then: a new yard not as often as a large one', () => {
  const robberies = [1, 8].map((level) => {
    const [game, ann] = start([ANN], true);
    ann.change((player) => Object.assign(farmFight(player), { level }));
    for (let minute = 0; minute < 60; minute++) {
      pass(game, MINUTE);
      info(ann);
    }
    // While she doesn't look at her carts, one loss is enough to hear of.
    pass(game, 30 * MINUTE);
    const { log, settlements } = farmFight(ann.player);
    expect(settlements.filter(isLost)).toHaveLength(1);
    return log.filter(({ type }) => type === 1).length;
  });
  expect(robberies[0]).toBeGreaterThan(1);
  expect(robberies[0]).toBeLessThan(5);
  expect(robberies[1]).toBeGreaterThan(2 * robberies[0]);
});
