import { afterEach, beforeEach, expect, test } from 'vitest';
import { setClientTexts } from '../text/clientTexts';
import { setServerTimeSource } from './serverTime';
import { DateUtil, TimeUtil } from './timeUtil';

const local = (...fields: [number, number, number, number?, number?, number?]) => new Date(...fields).getTime();

beforeEach(() => setClientTexts({ text: (key) => `<${key.slice(3)}>`, itemName: () => '' }));
afterEach(() => {
  setServerTimeSource();
  setClientTexts({ text: () => '', itemName: () => '' });
});

test('a time is told as a clock or in words, and nothing is left of one that has passed', () => {
  const day = 86400;
  const cases: [(seconds: number) => string, number, string][] = [
    [TimeUtil.secondsToHMS, -5, '00:00:00'],
    [TimeUtil.secondsToHMS, 3661, '01:01:01'],
    [TimeUtil.secondsToHMS, 360000, '100:00:00'],
    [TimeUtil.secondsToHMS, 59.9, '00:00:59'],
    [TimeUtil.secondsToMS, 3600, '60:00'],
    [TimeUtil.secondsToMS, -1, '00:00'],
    [TimeUtil.secondsToDHM, day + 3600 * 2 + 60 * 3, '01:02:03'],
    [TimeUtil.secondsToDHM, -5, '00:00:00'],
    [TimeUtil.secondsToWordHMS, 3661, '1<HOUR>1<MIN>1<SEC>'],
    [TimeUtil.secondsToWordDHM, 30, ''],
    [TimeUtil.secondsToWordDHM, -5, ''],
    [TimeUtil.secondsToWordDHM, day + 3661, '1<DAY>01<HOUR>'],
    [TimeUtil.secondsToWordDHM, 3900, '01<HOUR>05<MIN>'],
    [TimeUtil.secondsToPass, 0, '0<SEC><AFTER>'],
    [TimeUtil.secondsToPass, 30 * day, '1<MONTH2><BEFORE>'],
    [TimeUtil.secondsToPass, day - 1, '23<HOUR2><BEFORE>'],
    [TimeUtil.secondsToPass, -120, '2<MIN2><AFTER>'],
  ];
  for (const [format, seconds, text] of cases) expect(format(seconds), `${format.name} ${seconds}`).toBe(text);
  setServerTimeSource(() => 0);
  expect(TimeUtil.ago(300)).toBe('1<SEC><BEFORE>');
});

test('dates are written in full, and February knows its leap years', () => {
  const time = local(2024, 4, 7, 9, 3, 2);
  expect(TimeUtil.format(new Date(time))).toBe('2024-05-07 09:03:02');
  expect(DateUtil.formatTime(time, 'Y-M-D h:m:s Y')).toBe('2024-05-07 09:03:02 Y');
  expect([TimeUtil.monthDays(1900, 1), TimeUtil.monthDays(2000, 1)]).toEqual([28, 29]);
});

test("the day is the server's", () => {
  setServerTimeSource(() => local(2024, 0, 31, 23, 59));
  expect(TimeUtil.dayZeroTime(0)).toBe(local(2024, 1, 1));
  expect(TimeUtil.dayZeroTime(1)).toBe(local(2024, 1, 2));
  expect(TimeUtil.chatFormat(local(2024, 0, 31))).toBe('00:00');
  expect(TimeUtil.chatFormat(local(2024, 0, 30, 23, 59))).toBe('2024-01-30 23:59');
});
