import { wallClock } from '../../../engine/display/clock';
import { stepped } from '../../../engine/display/loop';
import { FuncCallInfo } from '../events/funcCallInfo';
import { Loggers } from '../log/loggers';
import { SingletonUtil } from '../pools/singleton';
import { type EnterFrame, FrameListener } from './frameListener';
import { TimeMgr } from './timeMgr';
import { Timer } from './timer';

const FULL_RATE = 60;

/** Turns the engine's passes into the framework's frames, 30 a second, and tells everybody who listens. */
export class EnterFrameDispatcher {
  private static initTasks: Array<() => void> = [];

  /** The listener types that run, in this order. */
  private types: number[] = [0];
  /** The lists are replaced, never changed, so a frame can walk the one that it began with. */
  private readonly listeners = new Map<number, readonly FrameListener[]>();
  private nextCalls: FuncCallInfo[] = [];
  private frameEndCalls = new Set<{ callOnFrameEnd(): void }>();
  private timer: Timer | null = null;
  private idleTicks = 1;
  private skippedTicks = 0;
  private count = 0;
  private designRate = 30;
  private rate = 30;

  static get instance(): EnterFrameDispatcher {
    return SingletonUtil.getSingleton(EnterFrameDispatcher);
  }

  /** Runs the function once inside `init`. */
  static registerDelayInitTask(task: () => void): void {
    EnterFrameDispatcher.initTasks.push(task);
  }

  init(types: number[] = [0], frameRate = 30): void {
    this.types = types.includes(0) ? [...types] : [...types, 0];
    this.designRate = frameRate;
    this.frameRate = frameRate;
    this.timer = new Timer(1000 / FULL_RATE);
    this.timer.on(Timer.TIMER, this.onTick, this);
    this.timer.start();
    for (const task of EnterFrameDispatcher.initTasks.splice(0)) task();
    TimeMgr.me.startup(30, this);
  }

  /** The engine calls this after each of its passes, with the time at which the pass began. */
  afterRender(time: number): void {
    this.timer?.update(time);
    if (this.frameEndCalls.size === 0) return;
    const calls = this.frameEndCalls;
    this.frameEndCalls = new Set();
    for (const call of calls) call.callOnFrameEnd();
  }

  get frameRate(): number {
    return this.rate;
  }

  set frameRate(rate: number) {
    this.rate = rate;
    this.idleTicks = rate >= FULL_RATE ? 0 : 1;
    this.skippedTicks = 0;
  }

  get frameCount(): number {
    return this.count;
  }

  setFrameRateTemporary(rate = FULL_RATE): void {
    if (this.rate !== rate) this.frameRate = rate;
  }

  restoreFrameRate(): void {
    this.frameRate = this.designRate;
  }

  addEventListener(listener: EnterFrame, frameInterval = 1, type = 0): void {
    this.addFrameOrTimeListener(listener, frameInterval, -1, type);
  }

  on(listener: EnterFrame, frameInterval = 1, type = 0): void {
    this.addEventListener(listener, frameInterval, type);
  }

  addTimeListener(listener: EnterFrame, interval = 1, type = 0): void {
    this.addFrameOrTimeListener(listener, -1, interval, type);
  }

  addFrameOrTimeListener(listener: EnterFrame, frameInterval: number, timeInterval: number, type: number): void {
    const list = this.listeners.get(type) ?? [];
    if (list.some((item) => item.listener === listener)) return;
    const added = new FrameListener(listener, frameInterval, timeInterval, wallClock(), type);
    this.listeners.set(type, [...list, added]);
  }

  removeEventListener(listener: EnterFrame): void {
    for (const type of this.types) this.removeEventListenerByType(listener, type);
  }

  off(listener: EnterFrame): void {
    this.removeEventListener(listener);
  }

  removeEventListenerByType(listener: EnterFrame, type: number): void {
    const list = this.listeners.get(type);
    const removed = list?.find((item) => item.listener === listener);
    if (!list || !removed) return;
    removed.markDeleted = true;
    this.listeners.set(
      type,
      list.filter((item) => item !== removed),
    );
  }

  hasEventListener(listener: EnterFrame): boolean {
    return [...this.listeners.values()].some((list) => list.some((item) => item.listener === listener));
  }

  /** One call on the next frame. */
  registerNextFrame(callback: Function, thisObj?: unknown, params?: unknown[]): void {
    if (!callback) {
      Loggers.error('param error! null or undefined!');
    } else if (this.nextCalls.some((call) => call.isSame(callback, thisObj))) {
      Loggers.error('callback has been registered next frame!');
    } else {
      this.nextCalls.push(new FuncCallInfo(callback, thisObj, params));
    }
  }

  /** One call after the next pass of the engine. */
  registerFrameEndCall(target: { callOnFrameEnd(): void }): void {
    this.frameEndCalls.add(target);
  }

  private onTick(): void {
    if (this.skippedTicks < this.idleTicks) {
      this.skippedTicks++;
      return;
    }
    this.skippedTicks = 0;
    this.count++;
    stepped();
    this.runFrame(wallClock());
  }

  private runFrame(now: number): void {
    for (const call of this.nextCalls.splice(0)) {
      try {
        call.invoke();
      } catch (error) {
        Loggers.error('[EnterFrameDispatcher] applyListeners Error:', error);
      }
    }
    for (const type of this.types) {
      for (const item of this.listeners.get(type) ?? []) {
        if (!item.markDeleted) item.onEnterFrame(now);
      }
    }
  }
}
