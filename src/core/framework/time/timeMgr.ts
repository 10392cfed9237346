import { wallClock } from '../../../engine/display/clock';
import { Dictionary, type DictionaryKey } from '../collections/dictionary';
import { FuncCallInfo } from '../events/funcCallInfo';
import { LogUtil } from '../log/logUtil';
import { SingletonUtil } from '../pools/singleton';
import { Countdowns } from './countdowns';
import type { EnterFrameDispatcher } from './enterFrameDispatcher';
import { serverTime } from './serverTime';

export interface Updatable {
  onUpdate(): void;
}

interface Loop {
  callback: Function;
  owner: unknown;
  /** Calls left; 0 is without end. */
  left: number;
}

interface SecondLoop extends Loop {
  period: number;
  due: number;
}

/**
 * The game's scheduler and clock. Each frame runs, in this order: frame callbacks, entities, render list, frame loops,
 * delayed calls, per-second loops, time-outs, next-frame calls. What an earlier step adds takes part in the same frame.
 */
export class TimeMgr {
  /** The time at which the current frame began. The server's clock counts on from it, so a pause stops game time too. */
  ct = 0;
  isRunning = false;

  private rate = 0;
  private frameMs = 0;
  private loop: EnterFrameDispatcher | null = null;
  private frames: FuncCallInfo[] = [];
  private entities = new Set<Updatable>();
  private renders = new Set<Updatable>();
  private frameLoops = new Dictionary<Loop>();
  private delayed = new Countdowns(0);
  private seconds = new Dictionary<SecondLoop>();
  private timeOuts = new Countdowns(0);
  private nextCalls: FuncCallInfo[] = [];
  private timeOutId = 0;
  // Fractions keep these apart from the whole-number keys that callers choose.
  private secondId = 1000.1;
  private frameLoopId = 100000.1;
  private standardTime: ReturnType<typeof calendar> | null = null;

  static get me(): TimeMgr {
    return SingletonUtil.getSingleton(TimeMgr);
  }

  /** Empties the scheduler and starts it on the frame loop; without one, somebody calls `onEnterFrame` by hand. */
  startup(fps = 30, loop: EnterFrameDispatcher | null = null): void {
    this.ct = wallClock();
    this.frames = [];
    this.entities = new Set();
    this.renders = new Set();
    this.frameLoops = new Dictionary();
    this.delayed = new Countdowns(this.ct);
    this.seconds = new Dictionary();
    this.timeOuts = new Countdowns(this.ct);
    this.nextCalls = [];
    this.loop = loop;
    this.fps = fps;
    this.start();
  }

  start(): void {
    LogUtil.me.log('开启时钟', this);
    this.setListener(true);
    this.isRunning = true;
  }

  /** Nothing scheduled runs until `start`; the first frame then carries the whole pause. */
  stop(): void {
    LogUtil.me.log('停止时钟', this);
    this.setListener(false);
    this.isRunning = false;
  }

  setListener(on: boolean): void {
    if (on) this.loop?.on(this, 1, 0);
    else this.loop?.off(this);
  }

  get fps(): number {
    return this.rate;
  }

  set fps(fps: number) {
    if (!(fps > 0 && fps <= 60)) return;
    this.rate = fps;
    this.frameMs = Math.floor(1000 / fps);
  }

  get frameTime(): number {
    return this.frameMs;
  }

  /** Whether the current frame has taken longer than a frame should. */
  get needJumFrame(): boolean {
    return wallClock() - this.ct > this.frameMs;
  }

  /** The server's time as a calendar, read once a frame. */
  get standardTimeVO(): ReturnType<typeof calendar> {
    this.standardTime ??= calendar(serverTime());
    return this.standardTime;
  }

  /** Calls the function every frame. */
  addFrame(callback: Function, owner?: unknown): void {
    if (!this.frames.some((call) => call.isSame(callback, owner))) this.frames.push(new FuncCallInfo(callback, owner));
  }

  removeFrame(callback: Function, owner?: unknown): void {
    const index = this.frames.findIndex((call) => call.isSame(callback, owner));
    if (index >= 0) this.frames.splice(index, 1)[0].clear();
  }

  addEntity(entity: Updatable): void {
    this.entities.add(entity);
  }

  hasEntity(entity: Updatable): boolean {
    return this.entities.has(entity);
  }

  removeEntity(entity: Updatable): void {
    this.entities.delete(entity);
  }

  addRender(render: Updatable | null): void {
    if (render) this.renders.add(render);
  }

  removeRender(render: Updatable): void {
    this.renders.delete(render);
  }

  /** Calls the function every frame under a key, `limit` times or (0) without end. */
  addToFrame(key: DictionaryKey, callback: Function, owner?: unknown, limit = 0): void {
    if (!this.frameLoops.hasKey(key)) this.frameLoops.set(key, { callback, owner, left: limit });
  }

  /** As `addToFrame`, under a key of its own, which it returns. */
  addFrameCount(callback: Function, owner?: unknown, limit = 0): number {
    const id = this.frameLoopId++;
    this.addToFrame(id, callback, owner, limit);
    return id;
  }

  removeFromFrame(key: DictionaryKey): void {
    this.frameLoops.remove(key);
  }

  /** One call after the delay. While the key waits, another registration only starts the delay again. */
  addCallLater(key: DictionaryKey, callback: Function, owner: unknown, delay: number): void {
    if (!this.delayed.delay(key, delay)) this.delayed.set(key, callback, owner, delay);
  }

  clearCallLater(key: DictionaryKey): void {
    this.delayed.remove(key);
  }

  /** Calls the function once every period under a key, `limit` times or (0) without end. */
  addToSecond(key: DictionaryKey, callback: Function, owner?: unknown, limit = 0, period = 1000): void {
    if (this.seconds.hasKey(key)) return;
    this.seconds.set(key, { callback, owner, left: limit, period, due: this.ct + period });
  }

  /** As `addToSecond`, under a key of its own, which it returns. */
  addSecond(callback: Function, owner?: unknown, limit = 0, period = 1000): number {
    const id = this.secondId++;
    this.addToSecond(id, callback, owner, limit, period);
    return id;
  }

  removeFromSecond(key: DictionaryKey): void {
    this.seconds.remove(key);
  }

  /** One call after the delay; the further arguments reach the function as one list. */
  setTimeOut(callback: Function, owner: unknown, delay: number, ...args: unknown[]): number {
    const id = ++this.timeOutId;
    this.timeOuts.set(id, callback, owner, delay, [args]);
    return id;
  }

  clearTimeOut(id: number): void {
    this.timeOuts.remove(id);
  }

  /** Lets a waiting time-out run at once, in its own step. */
  doTimeOut(id: number): void {
    this.timeOuts.delay(id, 0);
  }

  /** One call at the end of the frame, or of the next one when this frame's last step has begun. */
  doNext(callback: Function, owner?: unknown): void {
    this.nextCalls.push(new FuncCallInfo(callback, owner));
  }

  onEnterFrame(): void {
    this.standardTime = null;
    const now = wallClock();
    this.ct = now;
    for (const call of [...this.frames]) call.invoke();
    for (const entity of [...this.entities]) if (this.entities.has(entity)) entity.onUpdate();
    for (const render of [...this.renders]) if (this.renders.has(render)) attempt(render.onUpdate, render);
    eachLoop(this.frameLoops, (key, loop) => runLoop(this.frameLoops, key, loop));
    this.delayed.advance(now, attempt);
    eachLoop(this.seconds, (key, loop) => {
      if (loop.due >= now) return;
      loop.due += loop.period;
      runLoop(this.seconds, key, loop);
    });
    this.timeOuts.advance(now, attempt);
    // Each call leaves before it is made: one that throws doesn't come again.
    for (let waiting = this.nextCalls.length; waiting > 0; waiting--) this.nextCalls.shift()?.invoke();
  }
}

/** Visits the loops that exist now; one that is removed or replaced before its turn is left out. */
function eachLoop<L extends Loop>(loops: Dictionary<L>, visit: (key: string, loop: L) => void): void {
  if (loops.count === 0) return;
  for (const [key, loop] of Object.entries(loops.get_obj)) {
    if (loops.getValue(key) === loop) visit(key, loop);
  }
}

function runLoop(loops: Dictionary<Loop>, key: string, loop: Loop): void {
  if (loop.left > 0 && --loop.left === 0) loops.remove(key);
  attempt(loop.callback, loop.owner);
}

/** Runs a call whose failure the log decides on: see `gameException`. */
function attempt(callback: Function, owner: unknown, args: unknown[] = []): void {
  try {
    callback.apply(owner, args);
  } catch (error) {
    LogUtil.me.gameException(error);
  }
}

function calendar(time: number) {
  const date = new Date(time);
  return {
    week: date.getUTCDay(),
    month: date.getUTCMonth(),
    day: date.getUTCDate(),
    hour: date.getHours(),
    minute: date.getMinutes(),
    second: date.getSeconds(),
    allMs: time,
  };
}
