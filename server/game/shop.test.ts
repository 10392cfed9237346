import type { ServerResponse } from 'node:http';
import { expect, it } from 'vitest';
import { diamond, item } from '../../content/tables/rows';
import { ActAndFunType, FixedItemId } from '../../src/core/config/ids';
import { RechargeEnum } from '../../src/core/session/records/kinds';
import { DICE } from '../../src/game/events/dragonBoat/plan';
import { TestGame } from '../../test/bareClient';
import { assemble } from '../assembly';
import { MemoryStore } from '../store/store';
import { allProgress } from './events';
import { purchases } from './purchases';
import { Code, type Refusal } from './refusal';
import { deliver, GameShop } from './shop';

const { Diamond, SpeedUp, Exp } = FixedItemId;
const { pay_goods, pay_fixed, pay_activity, pay_train, pay_choose } = RechargeEnum;
const PLAYER = 1001;
const DAY = 86_400_000;
const [DAILY, BOATS] = [7_000_001, 7_000_002];
const HOUR = 3_600_000;
const boatsEnd = new Date(2026, 4, 20, 13).getTime() / 1000;
const price = { rechargeId: 7, limit: -1 };
const rows = {
  Activity: [
    { activityId: DAILY, funId: ActAndFunType.DAY_RECHARGE, level: 1, timeType: 1, endTime: 4e9 },
    { activityId: BOATS, funId: ActAndFunType.DRAGON_BOAT, level: 1, timeType: 1, endTime: boatsEnd },
  ],
  FunOpen: [ActAndFunType.RIGHT_CARD, ActAndFunType.MAGIC_BMC].map((funId) => ({ funId, condtions: 1, minLevel: 12 })),
  Cumulative: [{ id: 99, activityId: BOATS, num: 6 }],
  PaymentPrice: [{ id: 7, priceRMB: 6, accumulate: 6 }],
  PaymentGood: [{ ...price, goodId: 501, type: 1, rewardItems: [diamond(60)], limit: 2, limitType: 1 }],
  PaymentActivityShop: [{ ...price, goodId: 503, activityId: BOATS, endTime: boatsEnd, rewardItems: [item(DICE, 30)] }],
  OptionalGiftPackage: [{ ...price, packageId: 502, cellNum: 2 }],
  OptionalGiftPackageItem: [1, 1, 2].map((cellId, i) => ({
    indexId: i + 1,
    packageId: 502,
    cellId,
    rewardItems: [item(SpeedUp, i + 1)],
  })),
};

function open() {
  const game = new TestGame(rows);
  const client = game.play(PLAYER);
  const shop = new GameShop(game.server);
  const order = (goodType: number, goodId: number, ids: number[] = []) =>
    shop.order(PLAYER, { goodType, goodId, ids }, false).bill;
  /** What a purchase has brought, or why there was none. */
  const buy = (...good: Parameters<typeof order>): unknown => {
    try {
      const { orderNo, ticket } = order(...good);
      expect([shop.deliver(PLAYER, [{ orderNo }]), shop.pay(orderNo, 'x'), shop.pay(orderNo, ticket)]).toEqual([
        [],
        false,
        true,
      ]);
      return shop.deliver(PLAYER, [{ orderNo }])[0].rewardItems;
    } catch (refusal) {
      return (refusal as Refusal).code;
    }
  };
  return { game, client, shop, order, buy };
}

it('sells each good under its own conditions', () => {
  const { game, client, buy } = open();
  // The first pack of diamonds is doubled, and its limit counts by day.
  const packs = [1, 2, 3].map(() => buy(pay_goods, 501));
  expect(packs).toEqual([{ [Diamond]: 120 }, { [Diamond]: 60 }, Code.spent]);
  game.pass(DAY);
  expect(buy(pay_goods, 501)).toEqual({ [Diamond]: 60 });
  // One thing for each cell.
  expect([[], [1], [1, 2], [1, 3]].map((ids) => buy(pay_choose, 502, ids))).toEqual([
    Code.locked,
    Code.locked,
    Code.locked,
    { [SpeedUp]: 4 },
  ]);
  // The offers come one after the other, each once.
  const [first, second] = [10008, 10012];
  expect(buy(pay_fixed, second)).toBe(Code.locked);
  expect([buy(pay_fixed, first), buy(pay_fixed, first)]).toEqual([expect.anything(), Code.locked]);
  expect(buy(pay_fixed, second)).toEqual(expect.anything());
  // A card belongs to its garden, which has to be open.
  expect(buy(pay_fixed, 10004)).toBe(Code.locked);
  client.change(({ bag }) => bag.add(Exp, game.server.tables.row('UserLevel', 12)!.exp));
  const { otherParams } = client.ask('C_GAME_INFO');
  expect([...otherParams!.privilegeTime]).toEqual([[10011, game.now]]);
  expect([buy(pay_fixed, 10004), buy(pay_fixed, 10004)]).toEqual([expect.anything(), Code.locked]);
  // The wheel turns once a day, and gives what it stops at.
  expect([buy(pay_fixed, 10009), buy(pay_fixed, 10009)]).toEqual([{}, Code.locked]);
  expect(client.names).toContain('S_WS_DATA_TURNTABLE');
  expect([buy(pay_train, 2), buy(pay_goods, 9), buy(99, 501)]).toEqual([Code.locked, Code.locked, Code.locked]);
});

it('gives what was paid once, whoever asks, and by itself when nobody does', () => {
  const { game, client, shop, order } = open();
  const bottles = () => client.player.bag.count(SpeedUp);
  const before = bottles();
  const [asked, forgotten] = [1, 2].map(() => order(pay_choose, 502, [2, 3]));
  shop.pay(asked.orderNo, asked.ticket);
  expect(shop.deliver(PLAYER + 1, [asked])).toEqual([]);
  for (let i = 0; i < 2; i++) expect(shop.deliver(PLAYER, [asked, asked])).toHaveLength(2);
  expect(bottles()).toBe(before + 5);

  shop.pay(forgotten.orderNo, forgotten.ticket);
  game.pass(60_000);
  expect(bottles()).toBe(before + 5);
  for (let i = 0; i < 2; i++) game.pass(300_000);
  expect([bottles(), client.totals[SpeedUp]]).toEqual([before + 10, before + 10]);
});

it('counts a day on which something was paid, also when its goods come on the next', () => {
  const { game, client, shop, order } = open();
  const pay = () => {
    const bill = order(pay_choose, 502, [2, 3]);
    shop.pay(bill.orderNo, bill.ticket);
    return bill;
  };
  const evening = pay();
  game.pass(DAY);
  for (const bill of [evening, pay(), pay()]) shop.deliver(PLAYER, [bill]);
  expect(client.ask('C_DAILY_RECHARGE', { activityId: DAILY })).toMatchObject({ days: 2, money: 18 });
});

it('lets nobody pay for more than he can have, and forgets the oldest of too many orders', () => {
  const { game, client, shop, order } = open();
  const bills = [1, 2, 3, 4].map(() => order(pay_goods, 501));
  const pay = () => bills.map(({ orderNo, ticket }) => shop.pay(orderNo, ticket));
  // The limit is two, and whatever was paid stays so.
  expect([pay(), pay()]).toEqual(Array(2).fill([true, true, false, false]));
  expect(shop.deliver(PLAYER, bills)).toHaveLength(2);
  const fund = [1, 2].map(() => order(pay_fixed, 10001));
  expect(fund.map(({ orderNo, ticket }) => shop.pay(orderNo, ticket))).toEqual([true, false]);
  expect(shop.unpaid()).toEqual([]);
  // Its goods haven't come yet: whoever sees it on sale still can't order it again.
  game.pass(1000);
  expect(() => order(pay_fixed, 10001)).toThrow();

  for (let i = 0; i < 200; i++) order(pay_choose, 502, [1, 3]);
  const { orders } = purchases(client.player);
  expect(Object.values(orders).filter(({ paid }) => !paid)).toHaveLength(100);
  expect(orders).toMatchObject({ [bills[0].orderNo]: { paid: expect.anything() } });
});

it('takes no money for the things of an event that has ended meanwhile', () => {
  const { game, shop, order } = open();
  const bill = order(pay_activity, 503);
  expect(shop.unpaid()).toEqual([bill]);
  game.pass(HOUR);
  expect([shop.unpaid(), shop.pay(bill.orderNo, bill.ticket)]).toEqual([[], false]);
});

it('counts money for the event in which it was paid, though the goods come after its end', () => {
  const { game, client, shop, order } = open();
  const [old, last] = [1, 2].map(() => order(pay_goods, 501));
  // So gardens were saved when money counted only with its goods.
  client.change((player) => void (purchases(player).orders[old.orderNo].paid = game.now));
  shop.deliver(PLAYER, [old]);
  shop.pay(last.orderNo, last.ticket);
  game.pass(HOUR);
  shop.deliver(PLAYER, [last]);
  expect(allProgress(client.player)[BOATS]?.money).toBe(12);
});

it('gives what was ordered although its event has taken it off the shelves', () => {
  const { client, order } = open();
  const { orderNo } = order(pay_choose, 502, [1, 3]);
  const before = client.player.bag.count(SpeedUp);
  client.change((player) => deliver(player, { ...purchases(player).orders[orderNo], goodId: 77 }));
  expect(client.player.bag.count(SpeedUp)).toBe(before + 4);
});

it('forgets no order when the server ends, and gives nothing away but in test mode', async () => {
  const store = new MemoryStore();
  const start = async (testMode = false) => {
    const { login, game } = assemble({ signKey: 'key', store, testMode });
    const call = async (path: string, query: Record<string, string>): Promise<any> => {
      const signed = new URLSearchParams({ ...query, sign: login.sign(Object.values(query)) });
      const request = { query: signed, body: '', headers: {}, method: 'GET', address: '' };
      return login.routes[path](request, { setHeader() {} } as unknown as ServerResponse);
    };
    const me = { platformId: 'visitor_me', reqTime: '1', platform: 'local', version: '1', params: '{}' };
    const { token, userData } = (await call('api/game/login', me)).data;
    game.act(userData.userId, () => {});
    const player = () => game.player(userData.userId)!;
    const create = (payType: string) =>
      call('api/payment/create', { token, payType, paramsStr: '{"goodId":10011,"goodType":3,"isAnonymous":0}' });
    const ask = (...orders: string[]) =>
      call('api/payment/deliver', { token, payParams: JSON.stringify(orders.map((orderNo) => ({ orderNo }))) });
    return { game, call, create, ask, player };
  };
  const first = await start();
  expect((await first.create('base')).code).not.toBe(0);
  const { orderNo, payParams } = (await first.create('midasWx')).data;
  await first.call('api/payment/paid', { orderNo, ticket: payParams.ticket });

  const second = await start(true);
  // Nobody waits for so many that the others would have to wait for him.
  expect((await second.ask(...Array(100).fill('none'), orderNo)).data).toEqual([]);
  expect((await second.ask(orderNo)).data).toMatchObject([{ orderNo, rewardItems: expect.anything() }]);
  const third = await start(true);
  expect(Object.values(purchases(third.player()).orders)).toEqual([
    expect.objectContaining({ items: expect.anything() }),
  ]);
  // The card is sold once, for whatever price.
  expect((await third.create('base')).code).not.toBe(0);
});
