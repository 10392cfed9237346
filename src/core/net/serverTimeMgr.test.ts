import { afterEach, beforeEach, expect, it } from 'vitest';
import { GameLine } from '../../../test/gameLine';
import { useClock } from '../../engine/display/clock';
import { serverTime, setServerTimeSource } from '../framework/time/serverTime';
import { TimeMgr } from '../framework/time/timeMgr';
import { ProtoMsgIdMap } from './protoMsgIdMap';
import { Rpc } from './rpc';
import { ServerTimeMgr } from './serverTimeMgr';

const HOUR = 3_600_000;

let line: GameLine;

function open(): void {
  ProtoMsgIdMap.ins.register();
  ServerTimeMgr.me.startup();
  Rpc.me.connect('ws://garden', () => {});
  line.last.open();
}

const beats = () => line.last.names.filter((name) => name === 'C_WS_BASE').length;

beforeEach(() => {
  line = new GameLine();
});

afterEach(() => {
  useClock();
  setServerTimeSource();
});

it('follows the server, also with a device clock that is far off', () => {
  for (const offset of [-HOUR, 0, HOUR]) {
    line = new GameLine();
    open();
    expect(serverTime()).toBe(line.now);
    line.send(['S_WS_BASE', { gmt: line.now + offset }]);
    expect(serverTime()).toBe(line.now + offset);
    line.pass(19_000);
    expect(beats()).toBe(1);
    line.pass(2100);
    expect(beats()).toBe(2);
    expect(serverTime()).toBe(line.now + offset);
  }
});

it('stands still in a pause, and runs on from the last reply after a lost connection', () => {
  open();
  line.send(['S_WS_BASE', { gmt: line.now - HOUR }]);
  const before = serverTime();
  ServerTimeMgr.me.stop();
  TimeMgr.me.stop();
  line.pass(30_000);
  expect([serverTime(), beats()]).toEqual([before, 1]);
  TimeMgr.me.start();
  line.pass();
  ServerTimeMgr.me.start();
  expect([serverTime(), beats()]).toEqual([line.now - HOUR, 2]);

  line.last.close();
  line.pass(1100);
  line.last.open();
  expect([serverTime(), beats()]).toEqual([line.now - HOUR, 0]);
});

it('connects again in a mini-game host when a heartbeat stays without reply', () => {
  for (const [miniGameHost, wait] of [
    ['ios', 3000],
    ['other', 10_000],
    ['none', HOUR],
  ] as const) {
    line = new GameLine();
    line.host.miniGameHost = miniGameHost;
    open();
    line.pass(Math.min(wait, 60_000) - 100);
    expect(line.attempts.length).toBe(1);
    line.pass(200);
    expect(line.attempts.length).toBe(miniGameHost === 'none' ? 1 : 2);
    if (miniGameHost === 'none') continue;
    expect(line.shown).toEqual(['done', '检测到网络异常']);
    line.last.open();
    expect(beats()).toBe(1);
  }
});

it('ends the game when the time to play is over', () => {
  line.host.playEndTime = line.now + 1000;
  open();
  line.send(['S_WS_BASE', { gmt: line.now }]);
  expect(line.shown).toEqual(['done']);
  line.send(['S_WS_BASE', { gmt: line.now + 1001 }]);
  expect(line.shown.at(-1)).toBe('reconnect: 您今天试玩游戏时间已经结束');
  line.pass(60_000, 500);
  expect([beats(), line.last.isClosed]).toEqual([1, false]);
});

it('tells in words how long ago something was', () => {
  open();
  const minute = 60_000;
  const cases: [number, string][] = [
    [-5, '刚刚'],
    [0, '刚刚'],
    [minute / 2, '1分钟前'],
    [60 * minute, '1小时前'],
    [61 * minute, '2小时前'],
    [1439 * minute, '24小时前'],
    [1440 * minute, '1天前'],
    [7 * 24 * HOUR - HOUR, '6天前'],
    [30 * 24 * HOUR, '7天前'],
  ];
  for (const [ago, text] of cases) expect(ServerTimeMgr.me.getOffLineDes(serverTime() - ago), text).toBe(text);
});

it('counts weeks from the Monday of the opening on', () => {
  open();
  const { me } = ServerTimeMgr;
  const sunday = new Date(2025, 9, 12, 12).getTime();
  line.send(['S_WS_BASE', { gmt: sunday }]);
  expect([me.getOpenServerTime(), me.getNowOpenServerWeek()]).toEqual([sunday - 10_000_000, 1]);
  line.pass(13 * HOUR, HOUR);
  expect(me.getNowOpenServerWeek()).toBe(2);
});
