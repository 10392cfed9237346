/*
 * Checks the time limit of the error log and the switch of the game log, on a clock that the tests
 * set by hand.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { useClock } from '../../../engine/display/clock';
import { Loggers } from './loggers';
import { LogUtil } from './logUtil';

let now = 9_000_000;
beforeEach(() => useClock(() => now));
afterEach(() => {
  useClock();
  // The switch is static and would stay on for the next test.
  LogUtil.isLog = false;
  vi.restoreAllMocks();
});

it('writes an error that keeps coming once a second, whatever line it comes from', () => {
  const lines = vi.spyOn(console, 'log').mockImplementation(() => {});
  for (const [ms, text] of [
    [0, 'no picture (a.ts:1)'],
    [500, 'no picture (a.ts:2)'],
    [600, 'no sound'],
    [1200, 'no picture (a.ts:1)'],
  ] as const) {
    now = 9_000_000 + ms;
    Loggers.error('load', text);
  }
  // Text in brackets is cut before comparing, so the line at 500 repeats the one at 0 and is
  // dropped. At 1200 more than 1000 ms have passed, and it is written again.
  expect(lines.mock.calls.flat()).toEqual(['load|no picture (a.ts:1)', 'load|no sound', 'load|no picture (a.ts:1)']);
});

it('keeps the game log silent until logging is on', () => {
  const info = vi.spyOn(console, 'info').mockImplementation(() => {});
  class Garden {}
  const write = () => {
    LogUtil.me.log('ready', new Garden());
    LogUtil.me.trace('a', 1, 'b');
  };
  write();
  // With logging on, the same call would throw the error again.
  expect(() => LogUtil.me.gameException(new Error('quiet'))).not.toThrow();
  expect(info).not.toHaveBeenCalled();
  LogUtil.isLog = true;
  write();
  expect(info.mock.calls.flat()).toEqual([`ready  =>[Garden][${now}]`, 'a1b']);
});
