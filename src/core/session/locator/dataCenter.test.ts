import { expect, it, vi } from 'vitest';
import { way } from '../../../../test/testServices';
import { record, TestSession } from '../../../../test/testSession';
import type { FlowerStarInfo } from '../../../game/book/flowerStarInfo';
import { FixedItemId } from '../../config/ids';
import { Edispatch } from '../../ui/notify/edispatch';
import { MainCmd } from '../../ui/notify/names';
import { features } from '../features';
import { BagType } from '../models/bagData';
import { DataCenter } from './dataCenter';
import { Mgr } from './mgr';

const FLOWER = 30000001;
const SEED = 32000001;
const CARD = 31000001;
const VASE = 40000001;
const DRESS = 30010001;
const FRAME = 70000001;
const FRAME_FOREVER = 70000002;

const types: Record<number, number> = {
  [FLOWER]: 4001,
  [SEED]: 4201,
  [CARD]: 4101,
  [VASE]: 4002,
  [DRESS]: 3001,
  [FRAME]: 7001,
  [FRAME_FOREVER]: 7001,
  20010001: 2001,
  20030001: 2007,
  50010001: 5001,
  50010004: 2005,
  10000001: 1001,
  60010003: 1001,
};

const rows = {
  Item: Object.entries(types).map(([id, type]) => ({ itemId: Number(id), type, itemName: `N${id}` })),
  HeadFrame: [
    { headFrameId: FRAME, headFrameType: 1 },
    { headFrameId: FRAME_FOREVER, headFrameType: 3 },
  ],
  ClientCn: ['CN_2238', 'CN_391', `N${DRESS}`].map((id) => ({ id, value: id })),
};

it.each([
  // item, added, removed, left
  [FLOWER, 3, 5, 0],
  [SEED, 3, 1, 2],
  [20010001, 3, 1, 2],
  [20030001, 3, 5, 0],
  [50010004, 3, 1, 2],
  [DRESS, 1, 1, 0],
  [FixedItemId.Water, 5, 2, 3],
  [FixedItemId.GuildFunds, 5, 2, 3],
  // These are owned, or told by the server, but never counted here.
  [VASE, 1, 1, 0],
  [CARD, 1, 1, 0],
  [FixedItemId.Diamond, 5, 0, 0],
  [FixedItemId.Gold, 5, 0, 0],
  [FixedItemId.GuildMoney, 5, 0, 0],
  [FixedItemId.GuildMatchPoint, 5, 2, 0],
  [60010005, 5, 0, 0],
  [99, 5, 0, 0],
])('keeps item %i where it belongs', (id, added, removed, left) => {
  new TestSession(rows);
  const { data } = Mgr;
  data.addItem(id, added);
  data.removeItem(id, removed);
  expect(data.getItemCount(id)).toBe(left);
});

it('takes the totals of the server', () => {
  new TestSession(rows);
  const { data } = Mgr;
  const ids = [FLOWER, SEED, 20010001, 50010004, DRESS, 10000001, 60010003];
  for (const id of ids) data.setItem(id, 4);
  expect(ids.map((id) => data.getItemCount(id))).toEqual([4, 4, 4, 4, 4, 4, 4]);
  expect(data.Main.Bag.getFlower(FLOWER)).toMatchObject({ count: 4, seedCount: 4, level: 1, status: 0 });
  // The last of something often goes with an answer, before its total comes.
  for (const id of [...ids, ...ids]) data.setItem(id, 0);
  expect(ids.map((id) => data.getItemCount(id))).toEqual([0, 0, 0, 0, 0, 0, 0]);
  const { Bag } = data.Main;
  Bag.addBagData(BagType.FlowerMede, 5, 0);
  expect([Bag.getItems().length, Bag.getFlowerMades().length, Bag.getFlowers().length]).toEqual([0, 0, 1]);
  data.setItem(50010001, 7);
  expect(data.getItemCount(50010001)).toBe(0);
  data.Guild.myMoney = 0;
  data.setItem(50010001, 7);
  data.addItem(50010001, 1);
  expect(data.getItemCount(50010001)).toBe(8);
});

it('tells of every change once, whoever brings it about', () => {
  new TestSession(rows);
  const { data } = Mgr;
  const heard: number[][] = [];
  features.push({ onItem: (id, change) => heard.push([id, change]) });
  const told = vi.spyOn(Edispatch.me, 'dispatch');
  const changes: [work: () => void, ...change: number[]][] = [
    [() => data.addItem(20030001, 3), 20030001, 3],
    [() => data.setItem(20030001, 3)],
    [() => data.setItem(20030001, 8), 20030001, 5],
    [() => data.removeItem(20030001, 9), 20030001, -8],
    [() => data.removeItem(20030001, 1)],
    [() => data.setItem(FixedItemId.Diamond, 7), FixedItemId.Diamond, 7],
    [() => data.addItem(FixedItemId.Water, 2), FixedItemId.Water, 2],
    [() => data.addItem(FixedItemId.GuildFunds, 4), FixedItemId.GuildFunds, 4],
    [() => data.addItem(SEED, 1), SEED, 1],
    [() => data.addItem(CARD, 1), CARD, 1],
    [() => data.addItem(CARD, 1)],
    [() => data.Main.Bag.addBagData(BagType.FlowerMede, 5, 2), 5, 2],
  ];
  for (const [work, ...change] of changes) {
    heard.length = 0;
    told.mockClear();
    work();
    expect(heard).toEqual(change.length ? [change] : []);
    expect(told.mock.calls.some(([name]) => name === MainCmd.AMOUNT_UPDATE)).toBe(change.length > 0);
  }
  vi.restoreAllMocks();
});

it('counts a head frame until it expires', () => {
  const session = new TestSession(rows);
  const { data } = Mgr;
  const expiry = session.now + 10;
  data.addItem(FRAME, 1, expiry);
  data.addItem(FRAME_FOREVER, 1, expiry);
  expect([data.getItemCount(FRAME), data.getItemCount(FRAME_FOREVER)]).toEqual([1, 1]);
  session.now = expiry;
  expect([data.getItemCount(FRAME), data.getItemCount(FRAME_FOREVER)]).toEqual([0, 1]);
  expect([data.getItemTime(FRAME), data.getItemTime(FRAME_FOREVER), data.getItemTime(DRESS)]).toEqual([expiry, -1, 0]);
  data.addItem(DRESS, 1);
  data.setItem(FRAME, 0);
  expect([data.getItemTime(FRAME), data.getItemCount(DRESS)]).toEqual([0, 1]);
});

it('asks whether things that are owned once are there, and how many there are of the others', () => {
  const session = new TestSession(rows);
  const { data } = Mgr;
  const five = { entityID: String(DRESS), value: 5 };
  expect([data.canUnlock({ entityID: '', value: 5 }), data.canUnlock(five, true)]).toEqual([true, false]);
  for (const id of [DRESS, VASE, VASE, CARD]) data.addItem(id, 1);
  expect([DRESS, VASE, CARD, FLOWER, 99].map((id) => data.isOwned(id))).toEqual([true, true, true, false, false]);
  expect([data.canUnlock(five), data.isEnough(five, true, true)]).toEqual([true, false]);
  expect(data.canUnlock({ entityID: 99, value: 0 })).toBe(false);
  expect(session.told).toEqual(['CN_2238', 'CN_391']);
  expect(session.opened).toEqual([[213, [DRESS, 'short']]]);
  expect(data.Main.Bag.isFlowerCardUnlock(FLOWER)).toBe(true);
});

it('reports what happens to speed-ups, and ignores an amount of nothing', () => {
  const session = new TestSession(rows);
  Mgr.data.addItem(20010001, 0);
  Mgr.data.addItem(0, 5);
  expect(session.reports).toEqual([]);
  Mgr.data.addItem(20010001, 3);
  expect(session.reports[0].value).toEqual({ change_num: 3, change_after: 3, change_type: 'get' });
});

it('gives points to an open month card only', () => {
  new TestSession(rows);
  const points: number[][] = [];
  Object.assign(Mgr.data.CommonActivity, {
    BigMonthCard: { getPoint: () => 10, setPoint: (...args: number[]) => points.push(args) },
  });
  Mgr.data.addItem(FixedItemId.MonthCardPoint, 5);
  Object.assign(Mgr, { way: { ...way, getActivityData: (id: number) => (id === 141 ? [{ activityId: 7 }] : []) } });
  Mgr.data.addItem(FixedItemId.MonthCardPoint, 5);
  Mgr.data.addItem(FixedItemId.MagicCardPoint, 5);
  Object.assign(Mgr, { way });
  expect(points).toEqual([[7, 15]]);
});

it('prices flowers and arrangements with their bonuses', () => {
  const session = new TestSession(
    {
      ...rows,
      Flower: [{ flowerId: FLOWER, gold: 10, exp: 4 }],
      Ikebana: [{ id: 1, goldAdditionRatio: 150, flowerCombinationId: [{ entityID: FLOWER, value: 3 }] }],
      BonanzaLevel: [
        { level: 1, minNum: 0, maxNum: 9, type: 2, param: 5 },
        { level: 2, minNum: 10, maxNum: 99, type: 2, param: 10 },
        { level: 3, minNum: 100, maxNum: 999, type: 2, param: 50 },
      ],
    },
    { VipExp: 50, VideoFlower: 2, VideoArrangement: 2 },
  );
  const { data } = Mgr;
  const star = { addMoneyPercent: 5, addExpPercent: 25 };
  expect([data.getFlowerPrice(FLOWER), data.getFlowerExp(FLOWER), data.getIkePrice(1, 2)]).toEqual([10, 4, 90 * 1.05]);
  data.Main.Vase.getFlowerStar = () => star as FlowerStarInfo;
  data.User.isVip = true;
  data.User.addFreeVideo(1);
  expect([data.getFlowerPrice(FLOWER), data.getFlowerExp(FLOWER)]).toEqual([21, 7.5]);
  // 3 flowers at 10.5 are 31.5, rounded up to 32; half more is 48.
  expect(data.getIkePrice(1)).toBeCloseTo(48 * 2.05);
  data.User.loadDressPoint(10);
  expect(data.getIkePrice(1)).toBeCloseTo(48 * 2.15);
  session.now += 86_400_000;
  expect(data.getIkePrice(1)).toBeCloseTo(48 * 1.15);
});

it('sorts the items of the login by their kind', () => {
  new TestSession(rows);
  const { Bag } = Mgr.data.Main;
  Bag.parseItemsData([20030001, DRESS, 20010001, 99].map((itemId) => record('Item', { itemId, num: 2 })));
  expect(Bag.getItems().map((item) => item.id)).toEqual([20010001]);
  expect([Bag.getBagDataCount(BagType.Point, 20030001), Bag.getTofts().length]).toEqual([2, 1]);
});

it('finds its hubs again', () => {
  new TestSession();
  expect(DataCenter.me.Main).toBe(Mgr.data.Main);
  expect(Mgr.data.User.getProxyName()).toBe('UserData');
});
