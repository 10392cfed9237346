import { expect, it } from 'vitest';
import { TimeMgr } from '../../framework/time/timeMgr';
import { ModuleMgr } from '../../ui/screen/moduleMgr';
import { services, setServices } from '../../ui/services';
import { TestSession } from '../testSession';
import { openStep } from './popupStep';

it('waits for the connection, and passes over a screen that is not there', () => {
  const session = new TestSession();
  const connection = { ...services.connection, isConnected: false };
  setServices({ connection });
  TimeMgr.me.startup();
  const asked: number[] = [];
  ModuleMgr.me.openModule = (id) => {
    asked.push(id);
    return connection.isConnected ? id === 1 : undefined;
  };
  const pass = () => {
    session.now += 1000;
    TimeMgr.me.onEnterFrame();
  };
  let passedOver = 0;
  openStep(1, undefined, () => passedOver++);
  openStep(2, undefined, () => passedOver++);
  pass();
  pass();
  expect([asked, passedOver]).toEqual([[1, 2], 0]);
  connection.isConnected = true;
  pass();
  pass();
  expect([asked, passedOver]).toEqual([[1, 2, 1, 2], 1]);
  setServices();
});
