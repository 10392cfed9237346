import { afterEach, expect, it } from 'vitest';
import { EnterFrameDispatcher } from '../../../src/core/framework/time/enterFrameDispatcher';
import { useClock } from '../../../src/engine/display/clock';
import { ClockTimeDispatcher } from './clockTimeDispatcher';
import { DateUtil } from './dateUtil';
import { EntityMgr } from './entityMgr';

const at = (text: string) => Number(DateUtil.parse(text));
const text = (time: number) => DateUtil.format('yyyy-MM-dd HH:mm:ss', DateUtil.getGMT8Date(time));

afterEach(() => useClock());

it('fills the letters of a pattern', () => {
  const date = DateUtil.getGMT8Date(at('2024-5-7 0:30:09'));
  const patterns = ['yy/M/d h:m:s', 'yyyy-MM-dd hh:mm:ss', 'H q yyyyy', 'M M'];
  expect(patterns.map((pattern) => DateUtil.format(pattern, date))).toEqual([
    '24/5/7 12:30:9',
    '2024-05-07 12:30:09',
    '0 2 2024',
    '5 M',
  ]);
});

it('writes durations', () => {
  const ms = ((4 * 24 + 5) * 60 + 6) * 60_000 + 7008;
  expect(DateUtil.formatDeltaTime('d HH:mm:ss S', ms)).toBe('4 05:06:07 8');
  expect(DateUtil.formatDeltaTime('HH:mm', -ms, null, true)).toBe('-101:06');
  expect(DateUtil.formatDeltaTime('s', 3_661_000, null, true, true, true)).toBe('3661');
});

it('keeps the calendar of UTC+8', () => {
  // A Thursday, and in a leap year.
  const time = at('2024-02-29 15:00:00');
  expect(time).toBe(Date.UTC(2024, 1, 29, 7));
  const { getLocalDayStartTime, getCurWeekZeroTime, getCurWeekEndZeroTime, getNextWeekZeroTime } = DateUtil;
  const { getLastWeekZeroTime, getCurMonthZeroTime, getLastMonthZeroTime, getNextMonthZeroTime } = DateUtil;
  const starts = [getLocalDayStartTime, getCurWeekZeroTime, getCurWeekEndZeroTime, getNextWeekZeroTime];
  const others = [getLastWeekZeroTime, getCurMonthZeroTime, getLastMonthZeroTime, getNextMonthZeroTime];
  expect([...starts, ...others].map((start) => text(start(time)).replace(' 00:00:00', ''))).toEqual([
    '2024-02-29',
    '2024-02-26',
    '2024-03-03',
    '2024-03-04',
    '2024-02-19',
    '2024-02-01',
    '2024-01-01',
    '2024-03-01',
  ]);
  expect(text(getCurWeekZeroTime(at('2024-03-03 23:59:59')))).toBe('2024-02-26 00:00:00');
  expect([at('2024-1-1 0:0:0'), at('2024-1-8')].map((each) => DateUtil.getWeekNumber(each))).toEqual([1, 2]);
  expect([DateUtil.getMonthDays(2024, -1), DateUtil.getMonthDays(2024, 1), DateUtil.getMonthDays(2024, 12)]).toEqual([
    31, 29, 31,
  ]);
  expect([DateUtil.getAstro(1, 19), DateUtil.getAstro(1, 20), DateUtil.getAstro(12, 31)]).toEqual([
    '摩羯',
    '水瓶',
    '摩羯',
  ]);
  expect(DateUtil.checkSameDay(at('2024-5-7 7:59:59'), at('2024-5-7 8:00:00'), 0)).toBe(false);
});

it('tells of new half-hours, hours and days on the server clock', () => {
  let now = 1000;
  useClock(() => now);
  const start = at('2024-5-7 23:20:00');
  DateUtil.init(start);
  const clock = new ClockTimeDispatcher();
  EnterFrameDispatcher.instance.off(clock);
  const told: string[] = [];
  for (const name of ['nextHalfHour', 'nextHour', 'nextDayUTC', 'nextDayGMT8']) clock.on(name, () => told.push(name));
  const seen = [5, 10, 40, 520].map((minutes) => {
    now = 1000 + minutes * 60_000;
    clock.onEnterFrame();
    return told.splice(0).join();
  });
  expect(seen).toEqual(['', 'nextHalfHour', 'nextHalfHour,nextHour,nextDayGMT8', 'nextHalfHour,nextHour,nextDayUTC']);
});

it('updates entities in order, also while they remove each other', () => {
  const log: string[] = [];
  class Bees extends EntityMgr<{ id: number }, number> {
    getEntityKey = (bee: { id: number }) => bee.id;
    disposeEntity = (bee: { id: number }) => void log.push(`-${bee.id}`);
    updateEntity(bee: { id: number }): void {
      log.push(String(bee.id));
      if (bee.id === 1) this.removeEntity(2);
      if (bee.id === 4) this.removeAll();
    }
  }
  const bees = new Bees();
  bees.sort((a, b) => a.id - b.id);
  for (const id of [3, 1, 2, 2]) bees.addEntity({ id });
  bees.onUpdate(33, 100);
  bees.enable = true;
  bees.onUpdate(33, 133);
  expect([log.join(' '), bees.len, bees.dt]).toEqual(['1 -2 3', 2, 33]);
  for (const id of [4, 5]) bees.addEntity({ id });
  bees.onUpdate(33, 166);
  expect(log.slice(3)).toEqual(['1', '3', '4', '-1', '-3', '-4', '-5']);
});
