import { clientText, language } from '../text/clientTexts';
import { StringUtil } from '../text/stringUtil';
import { Words } from '../text/words';
import { serverTime } from './serverTime';
import type { Ms, Seconds } from './units';

const MINUTE = 60;
const HOUR = 3600;
const DAY = 86400;
const MONTH = 30 * DAY;

const two = (value: number) => StringUtil.fixedNumber(Math.floor(value));

/** Days, hours, minutes and seconds of a time that is left; nothing is left of a time that has passed. */
function parts(seconds: Seconds) {
  const left = Math.max(0, seconds);
  return {
    days: Math.floor(left / DAY),
    hours: Math.floor((left % DAY) / HOUR),
    minutes: Math.floor((left % HOUR) / MINUTE),
    seconds: Math.floor(left % MINUTE),
  };
}

const dayOf = (ms: Ms) => new Date(ms).setHours(0, 0, 0, 0);

/** Times as texts, and the calendar: the server's clock read in the device's time zone. */
export class TimeUtil {
  static readonly DAY_MS = 86_400_000;
  static readonly HOUR_MS = 3_600_000;
  /** Stands for "never" in timers and expiry times. */
  static readonly maxTime = 4_102_416_000_000;

  /** "01:01:01"; more than 99 hours show in full. */
  static secondsToHMS(seconds: Seconds): string {
    const left = parts(seconds);
    return `${two(left.days * 24 + left.hours)}:${two(left.minutes)}:${two(left.seconds)}`;
  }

  static getTimeBySecond(seconds: Seconds): string {
    return TimeUtil.secondsToHMS(seconds);
  }

  /** "60:00" */
  static secondsToMS(seconds: Seconds): string {
    const left = Math.max(0, seconds);
    return `${two(left / MINUTE)}:${two(left % MINUTE)}`;
  }

  /** Days, hours and minutes. */
  static secondsToDHM(seconds: Seconds): string {
    const left = parts(seconds);
    return `${two(left.days)}:${two(left.hours)}:${two(left.minutes)}`;
  }

  static secondsToD(seconds: Seconds): string {
    return Math.floor(Math.abs(seconds) / DAY) + clientText(Words.days);
  }

  static secondsToWordHMS(seconds: Seconds): string {
    if (language.code !== 'zh') return TimeUtil.secondsToHMS(seconds);
    const left = parts(seconds);
    const hours = left.days * 24 + left.hours;
    return (
      hours +
      clientText(Words.hours) +
      left.minutes +
      clientText(Words.minutes) +
      left.seconds +
      clientText(Words.seconds)
    );
  }

  /** Days and hours, or hours and minutes on the last day; '' in the last minute. */
  static secondsToWordDHM(seconds: Seconds): string {
    const left = parts(seconds);
    if (language.code !== 'zh') return left.days ? TimeUtil.secondsToD(seconds) : TimeUtil.secondsToHMS(seconds);
    let text = left.days ? left.days + clientText(Words.days) : '';
    if (left.hours) text += two(left.hours) + clientText(Words.hours);
    if (!left.days && left.minutes) text += two(left.minutes) + clientText(Words.minutes);
    return text;
  }

  /** "3 hours ago" for a time that has passed, "3 hours later" for one to come, in the largest unit alone. */
  static secondsToPass(seconds: Seconds): string {
    const distance = Math.abs(seconds);
    const units: [number, string][] = [
      [MONTH, Words.months],
      [DAY, Words.days],
      [HOUR, Words.hourUnit],
      [MINUTE, Words.minuteUnit],
      [1, Words.seconds],
    ];
    const [length, word] = units.find(([unit]) => distance >= unit) ?? units[4];
    return Math.floor(distance / length) + clientText(word) + clientText(seconds > 0 ? Words.ago : Words.later);
  }

  /** How long ago something was. The server's clock may be a moment ahead of what is known of it here. */
  static ago(time: Ms): string {
    return TimeUtil.secondsToPass(Math.max(1, (serverTime() - time) / 1000));
  }

  /** Fills {0} to {5} with year, month, day, hour, minute and second. */
  static format(date: Date, pattern = '{0}-{1}-{2} {3}:{4}:{5}'): string {
    const fields = [date.getMonth() + 1, date.getDate(), date.getHours(), date.getMinutes(), date.getSeconds()];
    return StringUtil.substitute(pattern, date.getFullYear(), ...fields.map(two));
  }

  static formatTime(ms: Ms): string {
    return TimeUtil.format(new Date(ms), '{0}-{1}-{2} {3}:{4}');
  }

  /** Hour and minute of a time today, the whole date of any other. */
  static chatFormat(ms: Ms): string {
    return TimeUtil.isTheSameDay(ms) ? TimeUtil.format(new Date(ms), '{3}:{4}') : TimeUtil.formatTime(ms);
  }

  /** Whether the time lies on the server's current day. */
  static isTheSameDay(ms: Ms): boolean {
    return TimeUtil.areOnSameDay(ms, serverTime());
  }

  static areOnSameDay(a: Ms, b: Ms): boolean {
    return dayOf(a) === dayOf(b);
  }

  static isLeapYear(year: number): boolean {
    return year % 400 === 0 || (year % 4 === 0 && year % 100 !== 0);
  }

  /** Days of a month, counted from 0. */
  static monthDays(year: number, month: number): number {
    return [31, TimeUtil.isLeapYear(year) ? 29 : 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31][month];
  }

  /** The midnight that ends the day `days` after today. */
  static dayZeroTime(days = 0): number {
    return new Date(serverTime()).setHours(24 * (days + 1), 0, 0, 0);
  }
}

/** Dates in the form that analytics takes. */
export class DateUtil {
  /** Replaces the first Y, M, D, h, m and s of the pattern. */
  static formatTime(ms: Ms, pattern: string): string {
    const date = new Date(ms);
    return pattern
      .replace('Y', String(date.getFullYear()))
      .replace('M', two(date.getMonth() + 1))
      .replace('D', two(date.getDate()))
      .replace('h', two(date.getHours()))
      .replace('m', two(date.getMinutes()))
      .replace('s', two(date.getSeconds()));
  }
}
