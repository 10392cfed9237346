import { TimeUtil as Base } from '../../../src/core/framework/time/timeUtil';

/** Shorter spans in milliseconds, and how far the server's zone is from the player's: the calendar knows only one. */
export class TimeUtil extends Base {
  static readonly MINUTE_MICRO_SECONDS = 60_000;
  static readonly SECOND_MICRO_SECONDS = 1000;
  static readonly timeZoneOffset = 0;
  static readonly timeSummerOffset = 0;
}
