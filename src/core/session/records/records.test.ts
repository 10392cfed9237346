import { expect, it, vi } from 'vitest';
import { record, TestSession } from '../../../../test/testSession';
import { ItemInfo } from '../../config/itemInfo';
import { PlatformConfig } from '../../platform/platformConfig';
import { IDUtil } from './idUtil';
import { ExchangeLimitType } from './kinds';
import { coverWords } from './nameMask';
import { periodStart } from './periods';
import { UserInfo } from './userInfo';

it('makes item amounts from cells, texts and maps', () => {
  const amounts = (items: ItemInfo[]) => items.map(({ id, count }) => [id, count]);
  const cells = [
    { entityID: '0', value: 5 },
    { entityID: 20010001, value: 3 },
    { entityID: 20010001, value: 0 },
    { entityID: '', value: 1 },
  ];
  expect(amounts(ItemInfo.createItemsC(cells, 10))).toEqual([
    [0, 50],
    [20010001, 30],
  ]);
  expect(amounts(ItemInfo.createItemsM('{"11000001":2,"10000001":0}'))).toEqual([
    [10000001, 0],
    [11000001, 2],
  ]);
  for (const text of ['', 'gold', 'null', '"gold"', '[7]']) expect(ItemInfo.createItemsM(text)).toEqual([]);
  expect(amounts(ItemInfo.createItemsI(new Map([[7, 2]]), 3))).toEqual([[7, 6]]);
  const item = ItemInfo.create(7, 2, 9);
  item.recover();
  expect(ItemInfo.create()).toMatchObject({ id: 0, count: 0, time: 0 });
});

it('begins weeks and months at midnight, also on a day that has none itself', () => {
  vi.stubEnv('TZ', 'America/Santiago');
  const sunday = new Date(2026, 8, 6, 12).getTime();
  const starts = [ExchangeLimitType.WEEK, ExchangeLimitType.MONTH].map((type) => periodStart(sunday, type));
  const days = [new Date(2026, 7, 31), new Date(2026, 8, 1)].map(Number);
  vi.unstubAllEnvs();
  expect(starts).toEqual(days);
});

it('covers banned words until none is left', () => {
  expect(coverWords('aabb', ['ab'])).toBe('a*b');
  expect(coverWords('xaabbx', ['', '*', 'ab', 'a*b'])).toBe('x*x');
  expect(coverWords('rose*', ['$&', 'rose'])).toBe('**');
});

it('gives every player a name that can be shown', () => {
  new TestSession({ ClientCn: [{ id: 'CN_317', value: '花友' }] }, { CoveredWords: 'bad' });
  const user = UserInfo.create();
  user.setData(record('User', { userId: 5, vipValidity: 1 }));
  expect(user).toMatchObject({ id: 5, name: '花友', isVip: false });
  PlatformConfig.errorWord = true;
  user.name = 'a bad name';
  PlatformConfig.errorWord = false;
  expect(user.clone()).toMatchObject({ id: 5, name: 'a * name' });
});

it('turns flowers, seeds and cards into each other, and nothing else', () => {
  const types = { 30000001: 4001, 32000001: 4201, 31000001: 4101 };
  new TestSession({ Item: Object.entries(types).map(([id, type]) => ({ itemId: Number(id), type })) });
  expect([IDUtil.flowerToSeed(30000001), IDUtil.flowerToCard(30000001)]).toEqual([32000001, 31000001]);
  expect([IDUtil.seedToFlower(32000001), IDUtil.cardToFlower(31000001)]).toEqual([30000001, 30000001]);
  expect([IDUtil.flowerToCard(32000001), IDUtil.cardToFlower(30000001), IDUtil.seedToFlower(1)]).toEqual([0, 0, 0]);
});
