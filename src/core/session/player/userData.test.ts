import { expect, it, vi } from 'vitest';
import { TestController } from '../../../../test/testController';
import { way } from '../../../../test/testServices';
import { record, TestSession } from '../../../../test/testSession';
import { ProfileType, TaskType } from '../../config/ids';
import { Edispatch } from '../../ui/notify/edispatch';
import { Mgr } from '../locator/mgr';
import { levelFor, refilled } from './rules';

const DAY = 86_400_000;

const profile = (kinds: Record<number, string>, time = 0) =>
  Object.entries(kinds).map(([kind, info]) => record('ProfileInfo', { infoType: Number(kind), info, time }));

it('lets water come back by whole steps, until there is enough', () => {
  const rules = { limit: 10, interval: 100, step: 2 };
  for (const [amount, now, later, time] of [
    [3, 1350, 9, 1300],
    [3, 3000, 11, 3000],
    [12, 3000, 12, 3000],
    [3, 900, 3, 1000], // the server's clock was ahead
  ]) {
    expect(refilled({ amount, time: 1000 }, rules, now)).toEqual({ amount: later, time });
  }
});

it('counts levels up by the experience', () => {
  const rows: Record<number, number> = { 1: 0, 2: 10, 3: 30, 5: 50 };
  const level = (from: number, exp: number) => levelFor(from, exp, (other) => rows[other]);
  expect([level(1, 9), level(1, 10), level(1, 30), level(1, 999), level(3, 5), level(5, 999)]).toEqual([
    1, 2, 3, 3, 3, 5,
  ]);
});

it('keeps the own records while another garden is on the screen', () => {
  new TestSession();
  const { User } = Mgr.data;
  const { USER_INFO_TYPE_GUILD_ID, USER_INFO_TYPE_TRIMMING_WEAR_INFO, USER_INFO_TYPE_WATER } = ProfileType;
  User.setProfilePb(
    profile({ [USER_INFO_TYPE_GUILD_ID]: '7', [USER_INFO_TYPE_TRIMMING_WEAR_INFO]: '{"1":11}' }),
    false,
  );
  const theirs = { [USER_INFO_TYPE_GUILD_ID]: '8', [USER_INFO_TYPE_TRIMMING_WEAR_INFO]: '{"1":22}' };
  User.setProfilePb(profile({ ...theirs, [USER_INFO_TYPE_WATER]: '5' }), true);
  expect([User.guildId, User.dresses, User.water]).toEqual([7, { 1: 22 }, 0]);
  User.guildId = 9;
  expect([User.guildId, User.isJoinGuild]).toEqual([9, true]);
  User.setProfilePb([], false);
  expect([User.guildId, User.dresses, User.isJoinGuild]).toEqual([0, undefined, false]);
});

it('hands each record to the model that keeps it, and forgets what is missing', () => {
  const session = new TestSession({ Fund: [{ id: 1 }] });
  const { User, Main, CommonActivity } = Mgr.data;
  const records = {
    102: '3',
    105: '40',
    111: 'no list',
    112: '7',
    120: '[3]',
    121: '[1,2]',
    125: '{"a":1}',
    127: '1',
    128: '[4,4]',
    130: '{"wx":1,"qq":2,"ios":0}',
    139: '99',
    144: '1',
    149: 'null',
    156: '6',
    161: '2',
    163: '[5]',
  };
  User.setProfilePb(profile(records, session.now - 25 * 60_000), false);
  expect([User.water, User.waterTime]).toEqual([5, session.now + 5 * 60_000]);
  expect(User).toMatchObject({ dressPoint: 40, dressRewards: [3], wechatUpdateTime: 99, ttSliderRewardDays: 2 });
  expect([User.isSidebarTaken, User.gameClub.signInDays]).toEqual([true, 6]);
  expect(['wx', 'qq', 'ios', 'tt'].map((kind) => [User.isBind(kind), User.isBindReward(kind)])).toEqual([
    [true, false],
    [true, true],
    [false, false],
    [false, false],
  ]);
  expect([CommonActivity.FirstOffers.completed, CommonActivity.SevenDay.showSecond]).toEqual([[10008, 5], false]);
  expect([Main.isBuildingUnlock(4), Main.isGuideTaken(1)]).toEqual([true, false]);

  User.setProfilePb([], false);
  expect([Main.isBuildingUnlock(4), User.isAnyBind, User.water, User.subscribeRewardSign]).toEqual([
    false,
    false,
    5,
    1,
  ]);
});

it('prolongs VIP rights and video cards', () => {
  const session = new TestSession();
  const { User } = Mgr.data;
  User.vipTime = session.now + DAY;
  User.addVIP(3);
  expect([User.vipTime, session.opened, User.waterMax]).toEqual([session.now + 4 * DAY, [], 200]);
  session.now += 5 * DAY;
  User.updateVIP();
  expect([User.isVip, User.waterMax]).toEqual([false, 100]);
  User.addVIP(3);
  expect([User.vipTime, session.opened]).toEqual([session.now + 3 * DAY, [[146]]]);
  User.vipTime = 0;
  User.isVipReward = true;
  User.addVIP(1);
  expect(session.opened).toHaveLength(1);
  User.addFreeVideo(1);
  User.addFreeVideo(1);
  expect([User.isVideoFree, User.videoRewardTime]).toEqual([true, session.now + 2 * DAY]);
});

it('takes totals, but no experience back', () => {
  new TestSession({ UserLevel: [{ level: 1, exp: 0 }] });
  const { User } = Mgr.data;
  const checkSubscript = vi.spyOn(Mgr.subscription, 'checkSubscript').mockReturnValue();
  const dispatch = vi.spyOn(Edispatch.me, 'dispatch');
  User.exp = 50;
  User.updateCurrency(12000001, 49);
  expect([User.exp, dispatch.mock.calls]).toEqual([50, []]);
  User.updateCurrency(12000001, 50);
  expect(dispatch).toHaveBeenCalledWith('UPDATE_ASSETS');
  User.updateCurrency(60010003, 12);
  User.removeWater(1);
  expect(checkSubscript).not.toHaveBeenCalled();
  User.removeWater(1);
  expect(checkSubscript).toHaveBeenCalledWith(1);
  vi.restoreAllMocks();
});

it.each([
  // The server's clock, the total that it tells (of 40, with 2 a minute), and what there is after the next seconds.
  ['a moment behind ours', 100, 40, 42],
  ['a moment ahead of ours', -100, 42, 42],
  ['no longer the same after a pause', 150_000, 46, 46],
])('counts the water that comes back once when the clock of the server is %s', (_name, late, total, after) => {
  const session = new TestSession({}, { Water: '1,2' });
  const { User } = Mgr.data;
  Object.assign(User, { water: 40, waterTime: session.now - late });
  if (late < 60_000) User.refillWater(session.now);
  User.updateCurrency(60010003, total);
  for (let second = 0; second < 5; second++) User.refillWater((session.now += 1000));
  expect(User.water).toBe(after);
});

it('lets water run up to what a VIP has room for, until he is none, also while the device sleeps', () => {
  const session = new TestSession({}, { Water: '1,2' });
  const { User } = Mgr.data;
  User.addVIP(1);
  session.now = User.vipTime - 10 * 60_000;
  Object.assign(User, { water: 95, waterTime: session.now });
  session.now += DAY;
  User.refillWater(session.now);
  expect(User.water).toBe(117);
});

it('opens what a new level brings also when the guide closes its window', () => {
  new TestSession({ UserLevel: [1, 2].map((level) => ({ level, exp: level * 10 })) });
  new TestController();
  const { User } = Mgr.data;
  const updated = vi.spyOn(Mgr.way, 'updateActivity');
  User.updateCurrency(12000001, 25);
  expect([User.isRising, updated.mock.calls.length]).toEqual([true, 0]);
  User.levelUp.end();
  User.levelUp.end();
  expect([User.isRising, updated.mock.calls.length]).toEqual([false, 1]);
  vi.restoreAllMocks();
});

it('grants what every passed level brings, and shows the last in one screen after the other', () => {
  const session = new TestSession({
    UserLevel: [1, 2, 3].map((level) => ({ level, exp: level * 10, rewardItems: [{ entityID: 20010001, value: 1 }] })),
    Item: [
      { itemId: 20010001, type: 2001 },
      ...[30000001, 30000002, 30000003].flatMap((id) => [
        { itemId: id, type: 4001 },
        { itemId: id + 1_000_000, type: 4101 },
      ]),
    ],
    Flower: [
      { flowerId: 30000001, unlockLv: 2, displayTime: 0 },
      { flowerId: 30000002, unlockLv: 3, displayTime: 0 },
      { flowerId: 30000003, unlockLv: 3, displayTime: 9_000_000_000 },
    ],
    FlowerVase: [{ vaseId: 40000001, unlockLv: 2, displayTime: 0 }],
    PaymentLevel: [
      { goodId: 5, type: 1, level: 2, limitedTime: 60 },
      { goodId: 6, type: 1, level: 3, limitedTime: 60 },
    ],
    FunOpen: [138, 175].map((funId) => ({ funId, minLevel: 3 })),
  });
  new TestController();
  const { data } = Mgr;
  data.User.level = 1;
  const GetActivityData = (funId: number) => [{ activityId: 1000 + funId }];
  Object.assign(Mgr, { way: { ...way, getActivityData: GetActivityData, checkOpen: () => data.User.level > 1 } });
  const counted = vi.spyOn(Mgr.task, 'addTaskValue');
  // The sign-in lies open, and leads on when it closes.
  vi.spyOn(Mgr.module, 'closeModuleAll').mockImplementationOnce(() => {
    data.User.levelUp.showLoginReward();
    return [];
  });
  data.setItem(12000001, 35);
  data.User.updateCurrency(12000001, 35);
  expect([data.User.level, data.User.isRising, data.getItemCount(20010001)]).toEqual([3, true, 2]);
  const { Bag, Gift } = data.Main;
  expect([30000001, 30000002, 30000003].map((id) => Bag.isFlowerCardUnlock(id))).toEqual([true, true, false]);
  expect([Bag.isVaseUnlocked(40000001), Gift.giftEndTime(5), Gift.giftEndTime(6)]).toEqual([
    true,
    0,
    session.now + 60_000,
  ]);

  data.User.levelUp.onLevelClosed();
  expect(counted).toHaveBeenCalledExactlyOnceWith(TaskType.levelled, 2);
  data.User.levelUp.showLoginReward(); // the flower's screen closes
  data.User.levelUp.showLoginReward(); // the sign-in closes
  data.User.levelUp.showWheel(); // the gift closes
  data.User.levelUp.end(); // the wheel closes
  expect(session.opened).toEqual([[190], [164, [30000002, 1]], [142], [261, 6], [324]]);
  expect(data.User.isRising).toBe(false);
  Object.assign(Mgr, { way });
});
