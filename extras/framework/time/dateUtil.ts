import type { ByteArray } from '../../../src/core/framework/bytes/byteArray';
import { serverTime } from '../../../src/core/framework/time/serverTime';
import { TimeUtil } from '../../../src/core/framework/time/timeUtil';
import { wallClock } from '../../../src/engine/display/clock';
import { timers } from '../../../src/engine/display/timers';
import { netLink, newMessage } from '../services/netLink';

type Time = number | Date;

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const WEEK = 7 * DAY;
/** The calendar is that of UTC+8, wherever the player is. */
const ZONE = 8 * HOUR;
const SYNC_PAUSE = 60_000;
const RETRY_PAUSE = 10_000;

/** Each sign's first day, from January on. */
const SIGN_DAYS = [20, 19, 21, 21, 21, 22, 23, 23, 23, 23, 22, 22];
const SIGNS = '摩羯 水瓶 双鱼 牧羊 金牛 双子 巨蟹 狮子 处女 天秤 天蝎 射手 摩羯'.split(' ');

let synced: { server: number; client: number } | null = null;
let isSyncing = false;
/** Asks the server for its time. */
const QUESTION = '0_0';

/**
 * The framework's own clock, set by the framework's own connection, and a calendar at UTC+8. Where a time is asked for,
 * none, or one that isn't above 0, is the server's current one.
 */
export class DateUtil {
  /** Takes the server's time. From the first call on it is asked for again every minute. */
  static init(time: number): void {
    synced = { server: time, client: wallClock() };
    if (isSyncing) return;
    isSyncing = true;
    sync();
  }

  /** The game's own server clock until the framework's is set. */
  static getServerTimeInMs(): number {
    return synced ? synced.server + wallClock() - synced.client : serverTime();
  }

  /** A date whose local fields read the wall time at UTC+8. */
  static getGMT8Date(time?: Time, date = new Date()): Date {
    const there = calendarOf(time);
    date.setFullYear(there.getUTCFullYear(), there.getUTCMonth(), there.getUTCDate());
    date.setHours(there.getUTCHours(), there.getUTCMinutes(), there.getUTCSeconds(), there.getUTCMilliseconds());
    return date;
  }

  static getServerTime(date?: Date): Date {
    return DateUtil.getGMT8Date(DateUtil.getServerTimeInMs(), date);
  }

  /**
   * Fills the first run of each letter: y year, M month, d day, h hour of 12, H hour of 24, m minute, s second,
   * q quarter, S milliseconds. Two letters ask for two digits.
   */
  static format(pattern: string, date = DateUtil.getServerTime()): string {
    const year = String(date.getFullYear());
    const month = date.getMonth();
    const hour = date.getHours();
    return fill(
      pattern.replace(/y+/, (run) => (run.length > 4 ? year : year.slice(-run.length))),
      {
        M: month + 1,
        d: date.getDate(),
        h: hour % 12 || 12,
        H: hour,
        m: date.getMinutes(),
        s: date.getSeconds(),
        q: Math.floor(month / 3) + 1,
        S: date.getMilliseconds(),
      },
    );
  }

  /**
   * A duration by the letters d, H, m, s and S; `parts` receives the numbers. A folded unit is counted in the next
   * smaller one.
   */
  static formatDeltaTime(
    pattern: string | null,
    ms: number,
    parts?: ((days: number, hours: number, minutes: number, seconds: number, ms: number) => void) | null,
    foldDays = false,
    foldHours = false,
    foldMinutes = false,
  ): string {
    const left = Math.abs(Math.trunc(ms));
    const whole = (unit: number, count = Number.POSITIVE_INFINITY) => Math.floor(left / unit) % count;
    let [d, H, m, s] = [Math.floor(left / DAY), whole(HOUR, 24), whole(60_000, 60), whole(1000, 60)];
    parts?.(d, H, m, s, left % 1000);
    if (foldDays) [d, H] = [0, H + 24 * d];
    if (foldHours) [H, m] = [0, m + 60 * H];
    if (foldMinutes) [m, s] = [0, s + 60 * m];
    return (ms <= -1 ? '-' : '') + fill(pattern ?? '', { d, H, m, s, S: left % 1000 });
  }

  /** Months count from 0. */
  static isToday(year: number, month: number, day: number): boolean {
    const today = calendarOf();
    const fields = [today.getUTCFullYear(), today.getUTCMonth(), today.getUTCDate()];
    return [year, month, day].every((value, i) => Math.trunc(value) === fields[i]);
  }

  static checkSameDay(a: Time, b: Time, zoneHours = 8): boolean {
    const day = (time: Time) => Math.floor((Number(time) + zoneHours * HOUR) / DAY);
    return day(a) === day(b);
  }

  /** The sign of the zodiac; months count from 1. */
  static getAstro(month: number, day: number): string {
    return SIGNS[day < SIGN_DAYS[month - 1] ? month - 1 : month];
  }

  /** Reads "2024-5-7" or "2024-5-7 9:03:02" as the wall time of a zone. */
  static parse(text?: string | null, zoneHours = 8): Date | null {
    if (!text) return null;
    const [date, time = ''] = text.split(' ');
    const [year, month, day] = date.split('-').map(whole);
    const [hour = 0, minute = 0, second = 0] = time ? time.split(':').map(whole) : [];
    return new Date(Date.UTC(year, month - 1, day, hour, minute, second) - zoneHours * HOUR);
  }

  /** Months count from 1. */
  static getGMT8Timestamp(year: number, month: number, day: number, hour = 0, minute = 0, second = 0, ms = 0): number {
    return Date.UTC(year, month - 1, day, hour, minute, second, ms) - ZONE;
  }

  static getOffsetDate(date: Date | null, offset: number): Date {
    return new Date(Number(date ?? DateUtil.getServerTime()) + offset);
  }

  static getLocalDayStartTime(time?: number): number {
    return DAY * Math.floor(Number(calendarOf(time)) / DAY) - ZONE;
  }

  static isLeapYear(year: number): boolean {
    return TimeUtil.isLeapYear(year);
  }

  /** Months count from 0; -1 is the last month of the year before, 12 the first one of the next. */
  static getMonthDays(year: number, month: number): number {
    return TimeUtil.monthDays(year, (month + 12) % 12);
  }

  static getCurrentMonthDays(): number {
    return monthDays(calendarOf());
  }

  /** Weeks count from the first of January, which begins week 1. */
  static getWeekNumber(time?: number): number {
    const date = calendarOf(time);
    return Math.floor((Number(date) - Date.UTC(date.getUTCFullYear(), 0, 1)) / WEEK) + 1;
  }

  /** The Monday on which the week began. */
  static getCurWeekZeroTime(time?: number): number {
    return DateUtil.getLocalDayStartTime(time) - ((calendarOf(time).getUTCDay() + 6) % 7) * DAY;
  }

  /** The Sunday of the week. */
  static getCurWeekEndZeroTime(time?: number): number {
    return DateUtil.getCurWeekZeroTime(time) + 6 * DAY;
  }

  static getLastWeekZeroTime(time?: number): number {
    return DateUtil.getCurWeekZeroTime(time) - WEEK;
  }

  static getNextWeekZeroTime(time?: number): number {
    return DateUtil.getCurWeekZeroTime(time) + WEEK;
  }

  static getCurMonthZeroTime(time?: number): number {
    return monthStart(time, 0);
  }

  static getLastMonthZeroTime(time?: number): number {
    return monthStart(time, -1);
  }

  static getNextMonthZeroTime(time?: number): number {
    return monthStart(time, 1);
  }
}

function sync(): void {
  const net = netLink();
  timers.once(net.hasLogin ? SYNC_PAUSE : RETRY_PAUSE, sync);
  if (net.hasLogin) askServerTime((time) => DateUtil.init(time));
}

export function askServerTime(answer: (time: number) => void): void {
  netLink().send(newMessage(QUESTION), (message: ByteArray) => answer(message.readDouble()));
}

/** A date whose fields of UTC read the wall time at UTC+8: so the device's own summer time can't come in. */
function calendarOf(time?: Time): Date {
  const ms = Number(time ?? 0);
  return new Date((ms > 0 ? ms : DateUtil.getServerTimeInMs()) + ZONE);
}

const whole = (text: string) => Number.parseInt(text, 10);
const monthDays = (date: Date) => DateUtil.getMonthDays(date.getUTCFullYear(), date.getUTCMonth());

function monthStart(time: number | undefined, months: number): number {
  const date = calendarOf(time);
  return Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + months, 1) - ZONE;
}

function fill(pattern: string, values: Record<string, number>): string {
  return Object.entries(values).reduce(
    (text, [letter, value]) =>
      text.replace(new RegExp(`${letter}+`), (run) => String(value).padStart(Math.min(run.length, 2), '0')),
    pattern,
  );
}
