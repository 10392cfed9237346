import { beforeEach, describe, expect, it } from 'vitest';
import { TestSession } from '../../../../test/testSession';
import { ActAndFunType as F } from '../../../core/config/ids';
import { features } from '../../../core/session/features';
import { Mgr } from '../../../core/session/locator/mgr';
import { progression } from '../feature';

const CARD = 31000001;
const DRESSES = [30010001, 30010002];
const GIFT = 501;
const TOUR = 502;

const fun = (funId: number, more: object = {}) => ({
  funId,
  funName: 'N',
  condtions: 1,
  minLevel: 5,
  isCommon: 1,
  ...more,
});
const button = (id: number, funId: number, posType: number, sort: number, isShowMain = 1) => ({
  id,
  funId,
  posType,
  sort,
  isShowMain,
});

let session: TestSession;
/** Activities by function: when they begin and end, in seconds from now. */
function begin(activities: [activityId: number, funId: number, from: number, to: number, more?: object][] = []): void {
  session = new TestSession(
    {
      FunOpen: [
        fun(F.Bag),
        fun(F.Shop, { condtions: 0 }),
        fun(F.Chris, { isCommon: 2 }),
        fun(F.VIP_Right),
        fun(F.SPRING, { isCommon: 2 }),
        fun(F.MULTI_TIP, { minLevel: 1 }),
        fun(F.LIMIT_GIFT),
        fun(F.New_Player),
        fun(F.WEEKEND_PK, { isCommon: 2 }),
        fun(F.Bind),
      ],
      Activity: activities.map(([activityId, funId, from, to, more]) => {
        const now = session.now / 1000;
        return {
          activityId,
          funId,
          level: 1,
          timeType: 1,
          startTime: now + from,
          endTime: now + to,
          param: 0,
          ...more,
        };
      }),
      PaymentLevel: [
        { goodId: GIFT, rewardItems: [{ entityID: CARD, value: 1 }] },
        { goodId: TOUR, rewardItems: DRESSES.map((entityID) => ({ entityID, value: 1 })) },
      ],
      Item: [
        { itemId: CARD, type: 4101 },
        { itemId: 30000001, type: 4001 },
        ...DRESSES.map((itemId) => ({ itemId, type: 3001 })),
      ],
      FunBtn: [
        button(1, F.Bag, 1, 2),
        button(2, F.VIP_Right, 1, 1),
        button(3, F.Shop, 1, 0),
        button(4, F.Bag, 2, 0),
        button(5, F.Bag, 1, 1),
        button(6, F.Bag, 1, 0, 0),
        button(7, F.WEEKEND_PK, 2, 1),
      ],
      ClientCn: [
        { id: 'CN_101', value: '{0}{1}' },
        { id: 'N', value: '包' },
      ],
    },
    {},
    progression.services,
  );
  Mgr.plat.isOpenPay = () => true;
  Mgr.data.User.level = 5;
  Mgr.way.updateActivity();
}

beforeEach(() => {
  session = { now: new Date(2025, 9, 8, 12).getTime() } as TestSession;
});

describe('a function', () => {
  it('opens at its level, with its activity, and where things are sold', () => {
    begin([[1, F.SPRING, -10, 10]]);
    const open = () => [F.Bag, F.Shop, F.Chris, F.SPRING, F.VIP_Right, 999].map((id) => Mgr.way.checkOpen(id));
    expect(open()).toEqual([true, false, false, true, true, false]);
    Mgr.plat.isOpenPay = () => false;
    Mgr.way.updateActivity();
    expect(open()).toEqual([true, false, false, false, false, false]);
    Mgr.data.User.level = 4;
    Mgr.way.updateActivity();
    expect(open()).toEqual([false, false, false, false, false, false]);
  });

  it('is asked about when it opens while the garden stands', () => {
    begin();
    const asked: number[] = [];
    const ask = (id: number) => ({ ask: () => asked.push(id) });
    features.push({ functions: { [F.Bag]: ask(F.Bag), [F.Shop]: ask(F.Shop) } });
    for (const [initComplete, level] of [
      [false, 4],
      [false, 5],
      [true, 6],
      [true, 4],
      [true, 7],
      [true, 8],
    ] as const) {
      Object.assign(Mgr, { startModule: { initComplete } });
      Mgr.data.User.level = level;
      Mgr.way.updateActivity();
    }
    expect(asked).toEqual([F.Bag]);
  });

  it('for binding an account is there until its reward was taken', () => {
    begin();
    const isOpen = () => {
      Mgr.way.updateActivity();
      return Mgr.way.checkOpen(F.Bind);
    };
    Mgr.data.User.addBind('wx', 1);
    expect(isOpen()).toBe(true);
    Mgr.data.User.addBindReward('wx');
    expect(isOpen()).toBe(false);
  });

  it('tells the level that it needs, and nothing when that is not what is missing', () => {
    begin();
    for (const id of [F.Chris, F.Bag, 999]) Mgr.way.checkOpen(id, true);
    expect(session.told).toEqual([]);
    Mgr.way.checkOpen(F.Shop, true);
    expect(session.told).toEqual(['包5']);
  });

  it('for the hints is there while a hint shows, for young players', () => {
    begin();
    const isOpenAt = (level: number, hint: boolean) => {
      Mgr.data.User.level = level;
      Mgr.way.hints.plant.isShown = hint;
      Mgr.way.updateActivity();
      return Mgr.way.checkOpen(F.MULTI_TIP);
    };
    expect([isOpenAt(4, true), isOpenAt(5, true), isOpenAt(14, true), isOpenAt(14, false), isOpenAt(15, true)]).toEqual(
      [false, true, true, false, false],
    );
  });

  it.each([
    ['a new flower', F.Flower_Gift1, GIFT, [], true],
    ['a flower that is there', F.Flower_Gift1, GIFT, [CARD], false],
    ['some new decorations', F.Dress_Gift, TOUR, DRESSES.slice(1), true],
    ['decorations that are all there', F.Dress_Gift, TOUR, DRESSES, false],
    ['an unknown gift', F.Flower_Gift2, 1, [], false],
  ])('offers the limited gifts for %s', (_name, funId, param, owned, expected) => {
    begin([[1, funId, -10, 10, { param }]]);
    for (const id of owned) Mgr.data.addItem(id, 1);
    Mgr.way.updateActivity();
    expect(Mgr.way.checkOpen(F.LIMIT_GIFT)).toBe(expected);
  });
});

describe('an activity', () => {
  it('runs from its first second to its last, and the clock wakes the game at both', () => {
    begin([
      [3, F.SPRING, 10, 20],
      [2, F.SPRING, 0, 20],
      [4, F.SPRING, -20, 0],
      [5, F.SPRING, -1, 20, { level: 6 }],
      [6, F.SPRING, -1, 20, { timeType: 2 }],
    ]);
    const running = () => Mgr.way.getActivityData(F.SPRING).map(({ activityId }) => activityId);
    expect(running()).toEqual([2]);
    const start = session.now;
    const seen: unknown[] = [];
    for (const second of [9, 10, 19, 20, 21]) {
      session.now = start + second * 1000;
      Mgr.timer.onTimerRun();
      seen.push(running());
    }
    expect(seen).toEqual([[2], [2, 3], [2, 3], [], []]);
    expect(Mgr.way.firstActivity(F.SPRING)).toBeUndefined();
  });

  it('ends when the player has finished it or bought what it sells', () => {
    begin([
      [1, F.New_Player, -10, 10],
      [2, F.Item_Gift, -10, 10, { param: GIFT }],
    ]);
    const running = () => [F.New_Player, F.Item_Gift].map((id) => Mgr.way.getActivityData(id).length);
    expect(running()).toEqual([1, 1]);
    Mgr.task.isComplete = true;
    Mgr.data.Main.Gift.addGiftBuy(GIFT);
    Mgr.way.updateActivity();
    expect(running()).toEqual([0, 0]);
  });
});

it('lists the buttons of each column in their order', () => {
  const vote = () => Math.floor(session.now / 1000) + 5;
  begin([[1, F.WEEKEND_PK, -10, 10, { param: vote() }]]);
  const ids = () => [Mgr.way.getLeftFuns(), Mgr.way.getRightFuns()].map((rows) => rows.map(({ id }) => id));
  expect(ids()).toEqual([[2, 5, 1], [4]]);
  session.now += 6000;
  expect(ids()[1]).toEqual([4, 7]);
});
