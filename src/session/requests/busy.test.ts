/*
 * Checks how requests are held back while an earlier one waits for its reply. Time comes from the
 * test session, so moving session.now replaces real waiting. Busy is shared between tests, which
 * is why they begin with clearAll.
 */
import { expect, it } from 'vitest';
import { GameController } from '../../ui/mvc/gameController';
import { TestSession } from '../testSession';
import { Busy, CSType } from './busy';
import { request, send } from './request';

it('keeps a request busy until its reply, for three seconds at most', () => {
  const session = new TestSession();
  Busy.clearAll();
  const { type_1112: planting, type_1948: rolling } = CSType;
  expect([planting, rolling]).toEqual([25, 36]);
  const states = () => [Busy.IsWorking(planting), Busy.IsWorking(rolling)];
  expect(states()).toEqual([false, false]);
  Busy.SetWorking(planting);
  // Planting starts at 0 and rolling at 2999. One millisecond later planting reaches 3000 and is
  // free, while rolling has used 1 of its 3000.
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

it('sends one request for two quick taps, and says so', () => {
  const session = new TestSession();
  Busy.clearAll();
  const sent: number[] = [];
  const controller = Object.assign(new GameController(), { sendCmd: (_message: object, id: number) => sent.push(id) });
  const order = request('C_FLOWER_ORDER_COMMIT', undefined, { busy: 'type_1172' });
  const tap = () => send(controller, order, []);
  // The second tap returns false, sends nothing and leaves one message for the player.
  expect([tap(), tap(), sent.length, session.told.length]).toEqual([true, false, 1, 1]);
  // No reply has come, so only the elapsed time lets the third tap through.
  session.now += 3000;
  expect([tap(), sent.length]).toEqual([true, 2]);
});
