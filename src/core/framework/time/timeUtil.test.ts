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

test('countdowns', () => {
  const day = 86400;
  const cases: [(seconds: number) => string, number, string][] = [
    [TimeUtil.SecondsToHMS, -5, '00:00:00'],
    [TimeUtil.SecondsToHMS, 3661, '01:01:01'],
    [TimeUtil.SecondsToHMS, 360000, '100:00:00'],
    [TimeUtil.SecondsToHMS, 59.9, '00:00:59'],
    [TimeUtil.SecondsToMS, 3600, '60:00'],
    [TimeUtil.SecondsToMS, -1, '00:00'],
    [TimeUtil.SecondsToDHM, day + 3600 * 2 + 60 * 3, '01:02:03'],
    [TimeUtil.SecondsToDHM, -5, '00:00:00'],
    [TimeUtil.SecondsToWordHMS, 3661, '1<HOUR>1<MIN>1<SEC>'],
    [TimeUtil.SecondsToWordDHM, 30, ''],
    [TimeUtil.SecondsToWordDHM, -5, ''],
    [TimeUtil.SecondsToWordDHM, day + 3661, '1<DAY>01<HOUR>'],
    [TimeUtil.SecondsToWordDHM, 3900, '01<HOUR>05<MIN>'],
    [TimeUtil.SecondsToPass, 0, '0<SEC><AFTER>'],
    [TimeUtil.SecondsToPass, 30 * day, '1<MONTH2><BEFORE>'],
    [TimeUtil.SecondsToPass, day - 1, '23<HOUR2><BEFORE>'],
    [TimeUtil.SecondsToPass, -120, '2<MIN2><AFTER>'],
  ];
  for (const [format, seconds, text] of cases) expect(format(seconds), `${format.name} ${seconds}`).toBe(text);
});

test('dates', () => {
  const time = local(2024, 4, 7, 9, 3, 2);
  expect(TimeUtil.format(new Date(time))).toBe('2024-05-07 09:03:02');
  expect(DateUtil.formatTime(time, 'Y-M-D h:m:s Y')).toBe('2024-05-07 09:03:02 Y');
  expect([TimeUtil.MonthDays(1900, 1), TimeUtil.MonthDays(2000, 1)]).toEqual([28, 29]);
});

test("the day is the server's", () => {
  setServerTimeSource(() => local(2024, 0, 31, 23, 59));
  expect(TimeUtil.DayZeroTime(0)).toBe(local(2024, 1, 1));
  expect(TimeUtil.DayZeroTime(1)).toBe(local(2024, 1, 2));
  expect(TimeUtil.chatFormat(local(2024, 0, 31))).toBe('00:00');
  expect(TimeUtil.chatFormat(local(2024, 0, 30, 23, 59))).toBe('2024-01-30 23:59');
});
