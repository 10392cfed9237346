import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { useClock } from '../../../engine/display/clock';
import { LogUtil } from '../log/logUtil';
import { TimeMgr } from './timeMgr';

let now = 0;
let time: TimeMgr;
let log: unknown[] = [];
const say = (word: unknown) => () => log.push(word);

/** Moves the clock on and runs one frame; gives what was said in it. */
function frame(ms = 33): unknown[] {
  now += ms;
  log = [];
  time.onEnterFrame();
  return log;
}

beforeEach(() => {
  now = 100_000;
  useClock(() => now);
  time = new TimeMgr();
  time.startup();
});

afterEach(() => {
  useClock();
  LogUtil.isLog = false;
  vi.restoreAllMocks();
});

describe('TimeMgr', () => {
  it('runs the kinds of work in their order, and work added by an earlier step in the same frame', () => {
    time.doNext(say('next'));
    time.setTimeOut(say('timeout'), null, 0);
    time.addToSecond('s', say('second'), null, 1, 10);
    time.addCallLater('later', say('later'), null, 0);
    time.addToFrame('f', say('loop'), null, 1);
    time.addRender({ onUpdate: say('render') });
    time.addEntity({ onUpdate: say('entity') });
    const first = () => {
      log.push('frame');
      time.removeFrame(first);
      time.setTimeOut(say('timeout of this frame'), null, 0);
    };
    time.addFrame(first);
    expect(frame()).toEqual([
      'frame',
      'entity',
      'render',
      'loop',
      'later',
      'second',
      'timeout',
      'timeout of this frame',
      'next',
    ]);
    expect(frame()).toEqual(['entity', 'render']);
  });

  it('orders whole-number keys first and leaves work added in its own step to the next frame', () => {
    time.addToFrame('b', say('b'), null, 1);
    time.addToFrame(10, say(10), null, 1);
    time.addToFrame(
      2,
      () => {
        log.push(2);
        time.removeFromFrame(10);
        time.addToFrame(10, say('ten again'), null, 1);
      },
      null,
      1,
    );
    expect(frame()).toEqual([2, 'b']);
    expect(frame()).toEqual(['ten again']);
  });

  it('lets nobody miss a call when another one is removed', () => {
    const second = say('second');
    const first = () => {
      log.push('first');
      time.removeFrame(first);
      time.removeFrame(second);
    };
    time.addFrame(first);
    time.addFrame(second);
    time.addFrame(say('third'));
    expect(frame()).toEqual(['first', 'third']);
  });

  it('debounces keyed calls, and a call may arm its own key again', () => {
    time.addCallLater('k', say('first'), null, 50);
    frame();
    time.addCallLater('k', say('second'), null, 50);
    expect(frame()).toEqual([]);
    expect(frame()).toEqual(['first']);

    const again = () => {
      log.push('again');
      time.addCallLater('k', again, null, 10);
    };
    time.addCallLater('k', again, null, 10);
    expect([frame(), frame()]).toEqual([['again'], ['again']]);
  });

  it('keeps per-second loops on their grid and catches up one call a frame', () => {
    const id = time.addSecond(say('tick'), null);
    expect(frame(1000)).toEqual([]);
    expect(frame(1)).toEqual(['tick']);
    expect(frame(5000)).toEqual(['tick']);
    const caughtUp = [frame(), frame(), frame(), frame(), frame()].flat();
    expect(caughtUp).toHaveLength(4);
    time.removeFromSecond(id);
    expect(frame(5000)).toEqual([]);
  });

  it('gives time-outs their arguments as one list, and runs or drops them by id', () => {
    const heard = vi.fn();
    time.setTimeOut(heard, null, 10, 1, 2);
    const early = time.setTimeOut(say('early'), null, 9999);
    time.clearTimeOut(time.setTimeOut(say('dropped'), null, 0));
    time.doTimeOut(early);
    expect(frame()).toEqual(['early']);
    expect(heard.mock.calls).toEqual([[[1, 2]]]);
    expect(frame(9999)).toEqual([]);
  });

  it('carries a pause into the first frame after it', () => {
    time.setTimeOut(say('done'), null, 3000);
    time.stop();
    const ct = time.ct;
    now += 10_000;
    expect(time.ct).toBe(ct);
    time.start();
    expect(frame(0)).toEqual(['done']);
    expect(time.ct).toBe(ct + 10_000);
  });

  it('drops errors of timed calls; with logging on they end the frame, and nothing runs twice', () => {
    const fail = () => {
      log.push('fail');
      throw new Error('broken');
    };
    const arm = () => {
      time.setTimeOut(fail, null, 3000);
      time.setTimeOut(say('after'), null, 3000);
    };
    arm();
    expect(frame(4000)).toEqual(['fail', 'after']);

    LogUtil.isLog = true;
    vi.spyOn(console, 'error').mockImplementation(() => {});
    arm();
    expect(() => frame(4000)).toThrow('broken');
    expect(log).toEqual(['fail']);
    expect(frame()).toEqual(['after']);
  });

  it('refuses frame rates that make no sense', () => {
    for (const fps of [0, -1, 61, Number.NaN]) time.fps = fps;
    expect([time.fps, time.frameTime]).toEqual([30, 33]);
  });
});
