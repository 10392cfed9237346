import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { SingletonUtil } from '../../framework/pools/singleton';
import { TimeMgr } from '../../framework/time/timeMgr';
import { Edispatch } from './edispatch';
import { MainCmd } from './names';

let bus: Edispatch;
let heard: unknown[][] = [];
/** These names stand for any with data. */
const send = (name: string, data?: unknown) => bus.dispatch(name as 'VIDEO_FAIL', data as number);
const listen = (name: string | number, args?: unknown[]) =>
  bus.on(name, (...data: unknown[]) => heard.push([name, ...data]), null, args);

beforeEach(() => {
  SingletonUtil.clear();
  TimeMgr.me.startup();
  bus = Edispatch.me;
  heard = [];
});
afterEach(() => {
  SingletonUtil.clear();
  vi.restoreAllMocks();
});

describe('Edispatch', () => {
  const list = [1, 2];
  it.each<[string, unknown[][], unknown[][]]>([
    ['the same name twice', [['A'], ['A']], [['A']]],
    [
      'two values',
      [
        ['A', 1],
        ['A', 2],
      ],
      [
        ['A', 1],
        ['A', 2],
      ],
    ],
    ['data, then none', [['A', 1], ['A']], [['A', 1]]],
    ['none, then data', [['A'], ['A', 1]], [['A'], ['A', 1]]],
    ['a number and its text', [[5], ['5']], [[5]]],
    [
      'a list and a wrapped list',
      [
        ['A', list],
        ['A', [list]],
      ],
      [
        ['A', 1, 2],
        ['A', list],
      ],
    ],
    ['names in the order of sending', [['B'], ['A']], [['B'], ['A']]],
  ])('delivers %s', (_title, sent, expected) => {
    for (const name of ['A', 'B', 5]) listen(name);
    for (const [name, data] of sent) send(name as string, data);
    expect(heard).toEqual([]);
    TimeMgr.me.onEnterFrame();
    expect(heard).toEqual(expected);
    TimeMgr.me.onEnterFrame();
    expect(heard).toEqual(expected);
  });

  it('holds back what listeners send, and drops what equals the running batch', () => {
    bus.on('A', () => {
      send('A', 1);
      bus.dispatch('B');
    });
    listen('A');
    listen('B');
    send('A', 1);
    TimeMgr.me.onEnterFrame();
    expect(heard).toEqual([['A', 1]]);
    TimeMgr.me.onEnterFrame();
    expect(heard).toEqual([['A', 1], ['B']]);
  });

  it('delivers in the same frame what a frame callback sends, later what a time-out sends', () => {
    listen('early', ['own']);
    listen('late');
    const once = () => {
      TimeMgr.me.removeFrame(once);
      send('early', 1);
    };
    TimeMgr.me.addFrame(once);
    TimeMgr.me.setTimeOut(() => bus.dispatch('late'), null, 0);
    TimeMgr.me.onEnterFrame();
    expect(heard).toEqual([['early', 'own', 1]]);
    TimeMgr.me.onEnterFrame();
    expect(heard).toHaveLength(2);
  });

  it('calls a listener once, none that left meanwhile, and the others when one fails', () => {
    vi.spyOn(console, 'log').mockImplementation(() => {});
    const log: string[] = [];
    const gone = () => log.push('gone');
    const first = () => {
      log.push('first');
      bus.off('A', gone);
      throw new Error('broken');
    };
    bus.on('A', first);
    bus.on('A', first);
    bus.on('A', gone);
    bus.on('A', () => log.push('last'));
    bus.dispatch('A');
    TimeMgr.me.onEnterFrame();
    expect(log).toEqual(['first', 'last']);
  });

  it('keeps the names that differ from their keys', () => {
    expect([MainCmd.HAPPY_GAME_EXIT, MainCmd.UPDATE_EXP]).toEqual(['HAPPY_FIND_EXIT', 'UPDATE_EXP']);
  });
});
