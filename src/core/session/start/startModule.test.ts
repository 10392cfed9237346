import { afterEach, expect, it, vi } from 'vitest';
import { TestController } from '../../../../test/testController';
import { way } from '../../../../test/testServices';
import { record, TestSession } from '../../../../test/testSession';
import { ActAndFunType } from '../../config/ids';
import { TimeMgr } from '../../framework/time/timeMgr';
import { PlatMgr } from '../../platform/platMgr';
import { ControllerMgr } from '../../ui/mvc/controllerMgr';
import { DataMgr } from '../../ui/mvc/dataMgr';
import { GameController } from '../../ui/mvc/gameController';
import { ModuleMgr } from '../../ui/screen/moduleMgr';
import { setServices } from '../../ui/services';
import { Mgr } from '../locator/mgr';
import { Busy } from '../requests/busy';
import { EntryAfterLogin } from './entryAfterLogin';
import { StartModule } from './startModule';

let session: TestSession;
let line: TestController;

/** A session in which some functions are open, each with an activity of the same number. */
function play(isOpen: (functionId: number) => boolean): void {
  const GetActivityData = (id: number) => [{ activityId: id }] as any;
  session = new TestSession(
    {},
    {},
    { way: () => ({ ...way, checkOpen: isOpen, getActivityData: GetActivityData }) as any },
  );
  line = new TestController();
  PlatMgr.me.create('android');
  TimeMgr.me.startup();
}
afterEach(() => setServices());

function pass(ms: number): void {
  for (const end = session.now + ms; session.now < end; ) {
    session.now += 100;
    TimeMgr.me.onEnterFrame();
  }
}

it('opens the first screens one after the other, also when the connection is away for a while', () => {
  play((id) => id !== ActAndFunType.First_Recharge);
  const opened: number[] = [];
  vi.spyOn(ModuleMgr.me, 'openNextNamed').mockImplementation((id) => void opened.push(id));
  const start = StartModule.me;
  start.onMapComplete();
  expect([start.initComplete, opened]).toEqual([false, []]);
  start.onMainComplete();
  expect([start.initComplete, opened]).toEqual([true, [148]]);
  line.connection.isConnected = false;
  start.checkNext();
  pass(5000);
  expect(opened).toEqual([148]);
  line.connection.isConnected = true;
  pass(2000);
  expect(opened).toEqual([148, 142]);
  // The next one's code is late, and the player has opened something else.
  const code = vi.spyOn(ModuleMgr.me, 'exists').mockReturnValue(false);
  const others = vi.spyOn(ModuleMgr.me, 'getOpenModules').mockReturnValue([118]);
  ModuleMgr.me.askForMore = () => {};
  start.checkNext();
  pass(2000);
  code.mockReturnValue(true);
  pass(2000);
  expect(opened).toEqual([148, 142]);
  others.mockReturnValue([]);
  pass(2000);
  expect(opened).toEqual([148, 142, 293]);
  let guides = 0;
  Object.assign(Mgr.data.guide, { checkLoginStart: () => ({}) });
  Object.assign(Mgr, { guide: { ...Mgr.guide, start: () => guides++ } });
  for (let i = 0; i < 3; i++) start.checkNext();
  expect([opened, start.isOpenComplete, guides]).toEqual([[148, 142, 293, 1014, 364], true, 0]);
  pass(1100);
  expect(guides).toBe(1);
});

it('asks for the first-recharge offer until there is an answer, and goes on without one', () => {
  play((id) => id === ActAndFunType.First_Recharge);
  const asked: number[] = [];
  class Offers extends GameController {
    getFlowerActInfo = (kind: number) => asked.push(kind);
  }
  ControllerMgr.me.register(Offers, 'CommonActivityController');
  const start = StartModule.me;
  line.connection.isConnected = false;
  start.checkNext();
  pass(31_000);
  expect([asked.length > 3, start.isOpenComplete]).toEqual([true, false]);
  line.connection.isConnected = true;
  pass(16_000);
  expect([start.isOpenComplete, Mgr.data.CommonActivity.FirstOffers.isGreeting]).toEqual([true, false]);
});

it('asks for what the main screen needs, a little apart', () => {
  const { Seven_Day_Task, Daily_Task, Road_Grown, Tree } = ActAndFunType;
  play((id) => ([Seven_Day_Task, Daily_Task, Road_Grown, Tree] as number[]).includes(id));
  StartModule.me.onMainComplete();
  expect(line.sent).toEqual([['C_TRAINING', { activityId: 0 }]]);
  pass(6000);
  expect(line.sent.map(([name, fields]) => [name, ...Object.values(fields)])).toEqual([
    ['C_TRAINING', 0],
    ['C_TASK_INFO', Seven_Day_Task],
    ['C_TASK_INFO', Daily_Task],
    ['C_TASK_INFO', Road_Grown],
    ['C_TREE_INFO', Tree],
    ['C_LIMIT_TASK'],
  ]);
});

it('waits for the line, and asks again for what had no answer', () => {
  play((id) => id === ActAndFunType.Tree);
  const start = StartModule.me;
  start.onMainComplete();
  line.connection.isConnected = false;
  pass(2000);
  expect(line.sent.length).toBe(1);
  line.connection.isConnected = true;
  Busy.clearAll();
  start.requests.askAgain();
  pass(2000);
  expect(line.sent.map(([name]) => name)).toEqual(['C_TRAINING', 'C_TRAINING', 'C_TREE_INFO', 'C_LIMIT_TASK']);
});

it('starts on a snapshot that holds hardly anything', () => {
  play(() => false);
  // The login joins the controllers itself.
  setServices();
  const userInfo = record('userInfo.UserInfo', { userId: 5, level: 3 });
  DataMgr.me.loginProtos = record('S_GAME_INFO', { userInfo });
  new EntryAfterLogin().setup();
  expect([Mgr.data.User.uid, Mgr.data.User.level, DataMgr.me.loginProtos]).toEqual([5, 3, null]);
  expect(session.opened).toEqual([[103]]);
});
