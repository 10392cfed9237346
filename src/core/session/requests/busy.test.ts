import { expect, it } from 'vitest';
import { TestSession } from '../../../../test/testSession';
import { Busy, CSType } from './busy';

it('keeps a request busy until its reply, for three seconds at most', () => {
  const session = new TestSession();
  Busy.clearAll();
  const { type_1112: planting, type_1948: rolling } = CSType;
  expect([planting, rolling]).toEqual([25, 36]);
  const states = () => [Busy.IsWorking(planting), Busy.IsWorking(rolling)];
  expect(states()).toEqual([false, false]);
  Busy.SetWorking(planting);
  session.now += 2999;
  Busy.SetWorking(rolling);
  expect(states()).toEqual([true, true]);
  session.now += 1;
  expect(states()).toEqual([false, true]);
  Busy.clearWorking(rolling);
  expect(states()).toEqual([false, false]);
  for (const kind of [planting, rolling]) Busy.SetWorking(kind);
  Busy.clearAll();
  expect(states()).toEqual([false, false]);
});
