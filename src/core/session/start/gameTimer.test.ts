import { afterEach, beforeEach, expect, it } from 'vitest';
import { TestController } from '../../../../test/testController';
import { way } from '../../../../test/testServices';
import { TestSession } from '../../../../test/testSession';
import { TimeMgr } from '../../framework/time/timeMgr';
import { setServices } from '../../ui/services';
import { Mgr } from '../locator/mgr';
import { GameTimer } from './gameTimer';

const at = (day: number, hours: number, minutes = 0, seconds = 0) =>
  new Date(2025, 9, day, hours, minutes, seconds).getTime();

let session: TestSession;
let line: TestController;
/** What the tick did to the videos (1: midnight, 2: five o'clock) and how often it looked at the activities. */
let resets: number[];
let updates: number;

/** One frame at that time; missed seconds are made up in the frames that follow. */
function frame(time: number): void {
  session.now = time;
  TimeMgr.me.onEnterFrame();
}

beforeEach(() => {
  resets = [];
  updates = 0;
  session = new TestSession(
    { ClientCn: [{ id: 'CN_911', value: 'CN_911' }] },
    { Water: '10,5' },
    { way: () => ({ ...way, checkOpen: () => true, updateActivity: () => updates++ }) as any },
  );
  line = new TestController();
  Object.assign(Mgr.data.Main.Video, { clearTimes: (list: number) => resets.push(list) });
  Mgr.data.User.waterTime = at(30, 0);
  session.now = at(8, 23, 59, 58);
  TimeMgr.me.startup();
  GameTimer.me.start(session.now);
});
afterEach(() => setServices());

it('begins a new day after midnight, and counts some videos until five', () => {
  const { Order } = Mgr.data.Main;
  Order.orderCount = 7;
  frame(at(9, 0));
  expect([resets, Order.orderCount]).toEqual([[], 7]);
  frame(at(9, 0, 0, 1));
  expect([resets, Order.orderCount]).toEqual([[1], 0]);
  frame(at(9, 4, 59, 59));
  expect(resets).toEqual([1]);
  frame(at(9, 5));
  frame(at(9, 5, 0, 1));
  expect(resets).toEqual([1, 2]);
});

it('makes up for both when the app slept through the night', () => {
  frame(at(9, 6));
  frame(at(9, 6, 0, 1));
  expect(resets).toEqual([1, 2]);
});

it('ends a challenge at midnight, and gives all of them anew', () => {
  const { challenge } = Mgr.data.Main.Order;
  Object.assign(challenge, { state: 'running', endTime: at(9, 1), completeChallengeOrders: [10] });
  frame(at(9, 0, 0, 1));
  expect(session.told).toEqual(['CN_911']);
  expect([challenge.state, challenge.endTime, challenge.completeChallengeOrders]).toEqual(['none', 0, []]);
});

it('looks at the other times each second', () => {
  const { User, Main } = Mgr.data;
  session.now = at(9, 12);
  GameTimer.me.start(session.now);
  Object.assign(User, { water: 99, waterTime: at(9, 12, 0, 3) });
  GameTimer.me.addTimer(at(9, 12, 0, 5) / 1000);
  Object.assign(Main.Order, { orderShop: { nextTime: at(9, 12, 0, 2), status: 1 } });
  const asked = () => line.sent.filter(([name]) => name === 'C_FLOWER_MARKET_INFO').length;
  const states = [1, 2, 3, 4, 5].map((second) => {
    session.now = at(9, 12, 0, second);
    GameTimer.me.onTimerRun();
    return [asked(), User.water, updates];
  });
  expect(states).toEqual([
    [0, 99, 0],
    [1, 99, 0],
    [1, 104, 0],
    [1, 104, 0],
    [1, 104, 1],
  ]);
  // The answer may have been lost.
  session.now = at(9, 12, 1, 2);
  GameTimer.me.onTimerRun();
  expect(asked()).toBe(2);
});
