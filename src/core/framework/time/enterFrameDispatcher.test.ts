import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { useClock } from '../../../engine/display/clock';
import { SingletonUtil } from '../pools/singleton';
import { EnterFrameDispatcher } from './enterFrameDispatcher';
import { TimeMgr } from './timeMgr';
import { Timer } from './timer';

let now = 0;
let loop: EnterFrameDispatcher;

/** Passes of the engine, 60 a second. */
function passes(count: number, ms = 1000 / 60): void {
  for (let i = 0; i < count; i++) {
    now += ms;
    loop.afterRender(now);
  }
}

beforeEach(() => {
  now = 50_000;
  useClock(() => now);
  SingletonUtil.clear();
  loop = EnterFrameDispatcher.instance;
  loop.init([2, 0, 1]);
});

afterEach(() => {
  useClock();
  SingletonUtil.clear();
  vi.restoreAllMocks();
});

describe('EnterFrameDispatcher', () => {
  it('runs 30 frames a second, 60 for a while, and the scheduler with them', () => {
    passes(60);
    expect(loop.frameCount).toBe(30);
    expect(TimeMgr.me.ct).toBeGreaterThan(50_900);
    loop.setFrameRateTemporary();
    passes(60);
    expect(loop.frameCount).toBe(90);
    loop.restoreFrameRate();
    passes(30, 1000 / 30);
    expect(loop.frameCount).toBe(105);
  });

  it('makes next-frame calls, then calls listeners by type, each safe from the others', () => {
    vi.spyOn(console, 'log').mockImplementation(() => {});
    const log: string[] = [];
    const late = { onEnterFrame: () => log.push('late') };
    const removed = { onEnterFrame: () => log.push('removed') };
    const early = {
      onEnterFrame: () => {
        log.push('early');
        loop.off(removed);
        throw new Error('broken');
      },
    };
    loop.on(late, 1, 1);
    loop.on(early, 1, 2);
    loop.on(removed, 1, 2);
    loop.registerNextFrame(() => {
      log.push('next');
      loop.registerNextFrame(() => log.push('the frame after'));
    });
    passes(2);
    expect(log).toEqual(['next', 'early', 'late']);
    passes(2);
    expect(log.slice(3)).toEqual(['the frame after', 'early', 'late']);
  });

  it('takes a next-frame call once for each owner', () => {
    vi.spyOn(console, 'log').mockImplementation(() => {});
    const seen: string[] = [];
    function call(this: { name: string }) {
      seen.push(this.name);
    }
    const [a, b] = [{ name: 'a' }, { name: 'b' }];
    for (const owner of [a, b, a]) loop.registerNextFrame(call, owner);
    passes(2);
    expect(seen).toEqual(['a', 'b']);
  });

  it('tells listeners how much time and how many frames passed', () => {
    const tenth = { onEnterFrame: vi.fn() };
    const timed = { onEnterFrame: vi.fn() };
    loop.on(tenth, 10);
    loop.addTimeListener(timed, 500);
    passes(40);
    expect(tenth.onEnterFrame).toHaveBeenCalledTimes(2);
    expect(tenth.onEnterFrame.mock.lastCall?.slice(1)).toEqual([20, 0]);
    expect(timed.onEnterFrame).toHaveBeenCalledTimes(1);
    expect(timed.onEnterFrame.mock.lastCall?.[0]).toBeGreaterThanOrEqual(500);
  });

  it('calls once after the pass whoever asked for it', () => {
    const panel = { callOnFrameEnd: vi.fn() };
    loop.registerFrameEndCall(panel);
    loop.registerFrameEndCall(panel);
    passes(2);
    expect(panel.callOnFrameEnd).toHaveBeenCalledTimes(1);
  });
});

it('a timer with a repeat count ends with its last tick', () => {
  const log: string[] = [];
  const timer = new Timer(10, 3);
  for (const name of [Timer.TIMER, Timer.TIMER_COMPLETE]) timer.on(name, () => log.push(name));
  timer.start();
  for (let i = 0; i < 5; i++) timer.update((now += 10));
  expect(log).toEqual(['TIMER', 'TIMER', 'TIMER', 'TIMER_COMPLETE']);
});
