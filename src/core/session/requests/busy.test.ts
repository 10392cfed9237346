import { expect, it } from 'vitest';
import { TestSession } from '../../../../test/testSession';
import { Busy } from './busy';

it('keeps a request busy until its reply, for three seconds at most', () => {
  const session = new TestSession();
  Busy.clearAll();
  const [planting, rolling] = [1112, 'dice'] as const;
  const states = () => [Busy.isWorking(planting), Busy.isWorking(rolling)];
  expect(states()).toEqual([false, false]);
  Busy.setWorking(planting);
  session.now += 2999;
  Busy.setWorking(rolling);
  expect(states()).toEqual([true, true]);
  session.now += 1;
  expect(states()).toEqual([false, true]);
  Busy.clearWorking(rolling);
  expect(states()).toEqual([false, false]);
  for (const kind of [planting, rolling]) Busy.setWorking(kind);
  Busy.clearAll();
  expect(states()).toEqual([false, false]);
});
