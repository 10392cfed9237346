import { timers } from '../../engine/display/timers';
import { SingletonUtil } from '../framework/pools/singleton';
import { setServerTimeSource } from '../framework/time/serverTime';
import { TimeMgr } from '../framework/time/timeMgr';
import { MessageID, type S_WS_BASE } from './messages';
import { netHost } from './netHost';

/** The connection, as far as the heartbeat needs it. */
export interface HeartbeatLine {
  addCmdRegister(id: number, callBack: Function, thisObject: unknown): void;
  removeCmdRegister(id: number, callBack: Function, thisObject: unknown): void;
  sendHeartCmd(): void;
  reStart(): void;
}

const MINUTE = 60000;
const WEEK = 7 * 24 * 60 * MINUTE;
const OPEN_SERVER_AGO = 10000000;
/** A heartbeat's answer is hardly ever on its way for so long. */
const LONGEST_WAY = 10000;

/** The server's clock, and the heartbeat that keeps it right and the connection in use. */
export class ServerTimeMgr {
  line: HeartbeatLine | null = null;

  private isSetUp = false;
  private syncTime = 0;
  private syncedAt = 0;
  private openServerTime: number | undefined;
  /** The next heartbeat leaves when the server's clock has passed this; 0 is at once. */
  private deadline = 0;
  private interval = 20000;
  private speed = 1;
  private replyTimeOut = 10000;
  private checksReplies = false;
  private loop: number | null = null;

  static get me(): ServerTimeMgr {
    return SingletonUtil.getSingleton(ServerTimeMgr);
  }

  /** Once, before the first connection. */
  startup(): void {
    const { miniGameHost, clockSpeed } = netHost();
    this.isSetUp = true;
    this.syncTime = 0;
    this.syncedAt = 0;
    this.openServerTime = undefined;
    this.deadline = 0;
    this.checksReplies = miniGameHost !== 'none';
    this.speed = clockSpeed;
    this.interval = (miniGameHost === 'ios' ? 5000 : 20000) * clockSpeed;
    this.replyTimeOut = miniGameHost === 'ios' ? 3000 : 10000;
    setServerTimeSource(() => this.getServerTime(), clockSpeed);
  }

  /** The same throughout a frame. */
  getServerTime(): number {
    return this.syncTime + (TimeMgr.me.ct - this.syncedAt) * this.speed;
  }

  /** The device has slept, or its clock was set: what time it is, only the server knows. */
  get isUnsure(): boolean {
    return this.isSetUp && TimeMgr.me.ct - this.syncedAt > this.interval / this.speed + LONGEST_WAY;
  }

  start(): void {
    if (!this.isSetUp) return;
    this.stopLoop();
    this.line?.addCmdRegister(MessageID.S_WS_BASE, this.onTimeSynResponse, this);
    this.loop = TimeMgr.me.addSecond(this.onTimeRun, this);
    this.onTimeRun();
  }

  stop(): void {
    if (!this.isSetUp) return;
    this.line?.removeCmdRegister(MessageID.S_WS_BASE, this.onTimeSynResponse, this);
    this.stopLoop();
  }

  /** Stops, and lets the next start send a heartbeat at once. */
  clear(): void {
    this.deadline = 0;
    this.stop();
  }

  onTimeRun(): void {
    const now = this.getServerTime();
    if (this.deadline >= now) return;
    this.deadline = now + this.interval;
    this.line?.sendHeartCmd();
    // The game's scheduler may stand still when this is due.
    if (this.checksReplies) timers.once(this.replyTimeOut, () => this.line?.reStart(), this);
  }

  onTimeSynResponse({ gmt }: S_WS_BASE): void {
    this.syncedAt = TimeMgr.me.ct;
    this.syncTime = gmt;
    this.openServerTime = gmt - OPEN_SERVER_AGO;
    // The old deadline was counted on a clock that may have been far off.
    this.deadline = gmt + this.interval;
    timers.clearAll(this);
    const host = netHost();
    if (host.playEndTime > 0 && host.playEndTime < gmt) {
      this.clear();
      host.showReconnect('您今天试玩游戏时间已经结束');
    }
  }

  /** How long ago a server time was, in words. */
  getOffLineDes(time: number): string {
    const minutes = Math.ceil((this.getServerTime() - time) / MINUTE);
    if (minutes <= 0) return '刚刚';
    if (minutes < 60) return `${minutes}分钟前`;
    if (minutes < 24 * 60) return `${Math.ceil(minutes / 60)}小时前`;
    return `${Math.min(Math.floor(minutes / (24 * 60)), 7)}天前`;
  }

  getOpenServerTime(): number | undefined {
    return this.openServerTime;
  }

  /** The week of the server's opening is 1; weeks begin on Monday. */
  getNowOpenServerWeek(): number {
    const opening = weekStart(this.openServerTime ?? this.getServerTime());
    return Math.round((weekStart(this.getServerTime()) - opening) / WEEK) + 1;
  }

  private stopLoop(): void {
    if (this.loop !== null) TimeMgr.me.removeFromSecond(this.loop);
    this.loop = null;
    timers.clearAll(this);
  }
}

/** Local midnight of the Sunday before the week that holds the time. */
function weekStart(time: number): number {
  const day = new Date(time);
  day.setHours(0, 0, 0, 0);
  return day.setDate(day.getDate() - (day.getDay() || 7));
}
