import { SingletonUtil } from '../../framework/pools/singleton';
import { serverTime } from '../../framework/time/serverTime';
import { TimeMgr } from '../../framework/time/timeMgr';
import { TimeUtil } from '../../framework/time/timeUtil';
import { Rpc } from '../../net/rpc';
import { ServerTimeMgr } from '../../net/serverTimeMgr';
import { services } from '../../ui/services';
import { type Feature, MIDNIGHT, SECOND } from '../feature';
import { features } from '../features';

const NEVER = TimeUtil.maxTime;

/** Looks once a second at all the times by which something ends or begins. */
export class GameTimer {
  /** The start and end times of activities that are still ahead (ms). */
  private times: number[] = [];
  private zeroTime = NEVER;
  private fiveTime = NEVER;
  /** The first midnight after the login. */
  private firstMidnight = NEVER;

  static get me(): GameTimer {
    return SingletonUtil.getSingleton(GameTimer);
  }

  /** The player's state is that of his login (server ms). */
  start(loginTime: number): void {
    this.firstMidnight = new Date(loginTime).setHours(24, 0, 0, 0);
    this.zeroTime = this.firstMidnight;
    this.fiveTime = nextFive(loginTime);
    TimeMgr.me.addSecond(this.onTimerRun, this);
  }

  /** Takes seconds. */
  addTimer(seconds: number): void {
    const time = seconds * 1000;
    if (this.times.includes(time)) return;
    this.times.push(time);
    this.times.sort((a, b) => a - b);
  }

  clearTimer(): void {
    this.times = [];
  }

  /** An activity begins or ends. */
  isActivityDue(now: number): boolean {
    return this.times.length > 0 && now >= this.times[0];
  }

  onTimerRun(): void {
    if (isUnsure()) return;
    const now = serverTime();
    for (const step of SECOND) for (const feature of features) feature.onSecond?.[step]?.(now);
  }

  /** An answer is about to be heard. What was asked for on a new day counts for that, which begins first. */
  onAnswer(): void {
    if (isUnsure()) return;
    const { askedAt } = Rpc.me.unanswered;
    if (askedAt > this.zeroTime) this.checkMidnight(serverTime());
    if (askedAt > this.fiveTime) this.checkFive(serverTime());
  }

  checkMidnight(now: number): void {
    const since = this.zeroTime;
    if (now <= since || !isAnswered(since)) return;
    this.zeroTime = TimeUtil.dayZeroTime(0);
    for (const step of MIDNIGHT) for (const feature of features) feature.onMidnight?.[step]?.(now, since);
  }

  /** A feature whose code has come after that midnight knows only of the day before. */
  catchUp({ onMidnight = {} }: Feature): void {
    const since = this.firstMidnight;
    if (this.zeroTime > since) for (const step of MIDNIGHT) onMidnight[step]?.(serverTime(), since);
  }

  checkFive(now: number): void {
    if (now < this.fiveTime || !isAnswered(this.fiveTime)) return;
    this.fiveTime = nextFive(now);
    for (const feature of features) feature.onFive?.();
  }
}

/** Nobody knows what time it is until the server tells it. */
const isUnsure = (): boolean => services.connection.isConnected && ServerTimeMgr.me.isUnsure;

/** What was done before a time counts for the day that ends then, also when its answer comes later. */
const isAnswered = (time: number): boolean => !Rpc.me.unanswered.isOwedSince(time);

/** The five o'clock that follows a time, on the device's calendar. */
function nextFive(time: number): number {
  const date = new Date(time);
  if (date.getHours() >= 5) date.setDate(date.getDate() + 1);
  return date.setHours(5, 0, 0, 0);
}
