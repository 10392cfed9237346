import { expect, it } from 'vitest';
import { TestSession } from '../../../../test/testSession';
import { TimeMgr } from '../../framework/time/timeMgr';
import { ModuleMgr } from '../../ui/screen/moduleMgr';
import { services, setServices } from '../../ui/services';
import { Mgr } from '../locator/mgr';
import { openStep } from './popupStep';

it('waits for the connection, the end of a story and code on its way, and passes over a screen that is not there', () => {
  const session = new TestSession();
  const connection = { ...services.connection, isConnected: false };
  setServices({ connection });
  TimeMgr.me.startup();
  const there = [1];
  ModuleMgr.me.exists = (id) => there.includes(id);
  const pass = () => {
    session.now += 1000;
    TimeMgr.me.onEnterFrame();
    return [session.opened.flat(), passedOver];
  };
  let passedOver = 0;
  for (const id of [1, 2]) openStep(id, undefined, () => passedOver++);
  expect([pass(), pass()]).toEqual([
    [[], 0],
    [[], 0],
  ]);
  connection.isConnected = true;
  Object.assign(Mgr, { scene: { isStoryShowing: true } });
  expect(pass()).toEqual([[], 0]);
  Object.assign(Mgr, { scene: { isStoryShowing: false } });
  expect(pass()).toEqual([[1], 1]);

  ModuleMgr.me.askForMore = () => {};
  openStep(3, undefined, () => passedOver++);
  expect(pass()).toEqual([[1], 1]);
  there.push(3);
  expect(pass()).toEqual([[1, 3], 1]);
  setServices();
});
