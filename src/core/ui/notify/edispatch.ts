import { SingletonUtil } from '../../framework/pools/singleton';
import { TimeMgr } from '../../framework/time/timeMgr';
import { GDispatcher } from './gDispatcher';
import type { Heard, Sent } from './notices';

interface Waiting {
  type: string | number;
  data: unknown;
}

/**
 * The game's notifications. They wait for the scheduler's next frame, and one that equals a waiting one is dropped, so a
 * burst of changes reaches each screen once, after all of them.
 */
export class Edispatch {
  private waiting: Waiting[] = [];

  static get me(): Edispatch {
    return SingletonUtil.getSingleton(Edispatch);
  }

  constructor() {
    TimeMgr.me.addEntity(this);
  }

  dispatch<Name extends string | number>(type: Name, ...[data]: Sent<Name>): void {
    if (!this.hasEvt(type, data)) this.waiting.push({ type, data });
  }

  /** The callback gets the arguments that are given here, then what comes with the notification. */
  on<Name extends string | number, Own extends readonly unknown[] = []>(
    type: Name,
    callback: (...heard: [...Own, ...Heard<Name>]) => unknown,
    owner?: unknown,
    args?: Own,
  ): void {
    if (isGiven(type) && callback) GDispatcher.me.on(type, callback, owner, args);
  }

  off(type: string | number, callback: Function, owner?: unknown): void {
    if (isGiven(type) && callback) GDispatcher.me.off(type, callback, owner);
  }

  /** Whether an equal notification waits; without data, any of that name is equal. */
  hasEvt(type: string | number, data?: unknown): boolean {
    return this.getEvtIndex(type, data) >= 0;
  }

  getEvtIndex(type: string | number, data?: unknown): number {
    // biome-ignore lint/suspicious/noDoubleEquals: a number and its text are one name, and equal as data
    return this.waiting.findIndex((entry) => entry.type == type && (!isGiven(data) || entry.data == data));
  }

  /** What listeners send meanwhile waits for the next frame, or is dropped when this batch holds its equal. */
  onUpdate(): void {
    if (this.waiting.length === 0) return;
    const batch = [...this.waiting];
    for (const entry of batch) GDispatcher.me.dispatch(entry.type, entry.data);
    this.waiting.splice(0, batch.length);
  }
}

function isGiven(value: unknown): boolean {
  return value !== null && value !== undefined;
}
