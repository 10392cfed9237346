import { expect, it } from 'vitest';
import { Config } from '../../config/constants';
import { PlatformConfig } from '../../platform/platformConfig';
import { Mgr } from '../locator/mgr';
import { record, TestSession } from '../testSession';
import { DirectUtil } from './directUtil';
import { SFGiftInfo } from './eventRecords';
import { FriendInfo } from './friendInfo';
import { FriendShopInfo } from './friendShopInfo';
import { GuildMatchFlowerInfo, GuildMatchFlowerLogInfo, GuildMatchHireInfo } from './guildMatchRecords';
import { ChatInfo, MemberInfo } from './guildRecords';
import { IDUtil } from './idUtil';
import { ItemInfo } from './itemInfo';
import { coverWords } from './nameMask';
import { OrderShopInfo } from './orderShopInfo';
import { UserInfo } from './userInfo';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

it('makes item amounts from cells, texts and maps', () => {
  const amounts = (items: ItemInfo[]) => items.map(({ Id, Count }) => [Id, Count]);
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
  expect(ItemInfo.create()).toMatchObject({ Id: 0, Count: 0, Time: 0 });
});

it('covers banned words until none is left', () => {
  expect(coverWords('aabb', ['ab'])).toBe('a*b');
  expect(coverWords('xaabbx', ['', '*', 'ab', 'a*b'])).toBe('x*x');
  expect(coverWords('rose*', ['$&', 'rose'])).toBe('**');
});

it('gives every player a name that can be shown', () => {
  new TestSession({ ClientCn: [{ id: 'CN_317', value: '花友' }] }, { 9003: 'bad' });
  const user = UserInfo.create();
  user.setData(record('User', { userId: 5, vipValidity: 1 }));
  expect(user).toMatchObject({ Id: 5, Name: '花友', IsVip: false });
  PlatformConfig.errorWord = true;
  user.Name = 'a bad name';
  PlatformConfig.errorWord = false;
  expect(user.clone()).toMatchObject({ Id: 5, Name: 'a * name' });
});

it('turns flowers, seeds and cards into each other, and nothing else', () => {
  const types = { 30000001: 4001, 32000001: 4201, 31000001: 4101 };
  new TestSession({ Item: Object.entries(types).map(([id, type]) => ({ itemId: Number(id), type })) });
  expect([IDUtil.FlowerIdToSeedId(30000001), IDUtil.FlowerIdToCardId(30000001)]).toEqual([32000001, 31000001]);
  expect([IDUtil.SeedIdToFlowerId(32000001), IDUtil.CardIdToFlowerId(31000001)]).toEqual([30000001, 30000001]);
  expect([IDUtil.FlowerIdToCardId(32000001), IDUtil.CardIdToFlowerId(30000001), IDUtil.SeedIdToFlowerId(1)]).toEqual([
    0, 0, 0,
  ]);
  expect([DirectUtil.getDirect(5, 5, 6, 4), DirectUtil.getDirect(5, 5, 5, 5)]).toEqual([2, -1]);
});

it('finds the last summary of a player, and always the present one of the own', () => {
  new TestSession();
  Mgr.data.User.UserId = 1;
  Mgr.data.User.UserName = 'me';
  const friend = new FriendInfo();
  friend.setData(record('Friend', { userId: 5, name: 'old', isHelp: true }));
  expect(friend).toMatchObject({ canSteal: false, canHelp: true });
  new FriendInfo().setData(record('Friend', { userId: 5, name: 'new' }));
  expect(friend.User?.Name).toBe('new');
  friend.setData(record('Friend', { userId: 1, name: 'a copy' }));
  expect(friend.User?.Name).toBe('me');
});

it('shows the open stalls of a friend first', () => {
  new TestSession({ TradeIte: [{ id: 1 }, { id: 2 }, { id: 3 }] });
  const shop = new FriendShopInfo();
  shop.setData(record('User'), [record('TradeIte', { pos: 1 }), record('TradeIte', { pos: 3, itemId: 0 })]);
  expect(shop.GetShops().map((stall) => stall.Index)).toEqual([1, 3, 2]);
  expect(shop.IsEmpty()).toBe(true);
});

it('serves the next train after its pause, and none after the last of the day', () => {
  const session = new TestSession({}, { 1085: 2, 1086: 600 });
  const shop = new OrderShopInfo();
  shop.setData(record('FlowerMarket', { target: '', reward: '{"7":2}', commitCount: 1, commitTime: session.now }));
  expect([shop.Target.length, shop.Reward[0].Id, shop.CanDo]).toEqual([0, 7, false]);
  session.now += 10 * MINUTE;
  expect(shop.CanDo).toBe(true);
  shop.Times = 2;
  expect([shop.CanDo, shop.NextTime]).toEqual([false, new Date(session.now).setHours(24, 0, 0, 0)]);
});

it('counts the whole periods of a league bed', () => {
  const session = new TestSession({
    GuildCompetitionOther: [{ bedCostNum: 2, bedTime: 30 }],
    GuildCompetitionBed: [{ indexId: 1, ikebanaId: 9, num: 10 }],
    Ikebana: [{ id: 9, integral: 1.5 }],
  });
  Mgr.data.User.UserId = 5;
  const bed = new GuildMatchFlowerInfo();
  bed.setData(record('BED', { pos: 1, userId: 5 }));
  bed.Up();
  expect(bed.EndTime - session.now).toBe(9_000_000);
  session.now += 29 * MINUTE;
  expect([bed.IsMy, bed.RewardCount]).toEqual([true, 0]);
  session.now += 32 * MINUTE;
  expect(bed.RewardCount).toBe(6);
  session.now = bed.EndTime;
  expect(bed.IsMy).toBe(false);
  expect(Config.MatchOther.bedTime).toBe(30);
});

it('keeps the times of hires and gifts', () => {
  const session = new TestSession();
  const hire = new GuildMatchHireInfo();
  hire.setData(record('HIRE', { startTime: session.now, endTime: session.now + 2 }));
  const active = [0, 1, 1].map((step) => {
    session.now += step;
    return hire.IsActive;
  });
  expect(active).toEqual([false, true, false]);
  const gift = new SFGiftInfo();
  for (const [hours, isSendOver, isGetOver] of [
    [23, false, false],
    [25, true, false],
    [48, true, true],
  ] as const) {
    gift.Time = session.now - hours * HOUR;
    expect([gift.IsSendTimeOut, gift.IsGetTimeOut]).toEqual([isSendOver, isGetOver]);
  }
});

it('reads guild records as the server means them', () => {
  const member = new MemberInfo();
  member.setData(record('MEMBER', { userId: 5 }));
  expect(member.Level).toBe(4);
  const chat = new ChatInfo();
  chat.setData(record('CONTENT', { content: 'good\r\nmorning' }));
  expect(chat.Content).toBe('goodmorning');
  const log = new GuildMatchFlowerLogInfo();
  log.setData(record('BED_LOG', { params: '{"pos":"3","gold":"50"}' }));
  expect(log).toMatchObject({ Index: 3, Gold: 50, Point: 0 });
});
