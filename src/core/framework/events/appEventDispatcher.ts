import { Loggers } from '../log/loggers';
import { AppEvent } from './appEvent';

/** One function with its owner under an event name. */
export interface AppListener {
  listener: Function;
  thisObj: unknown;
  /** Calls left; -1 is without limit. */
  times: number;
  /** Set on removal: a delivery that is running skips the listener. */
  markDeleted: boolean;
}

/** Base of the framework's objects that raise named events. Listeners take the event and its data. */
export class AppEventDispatcher {
  /** The lists are replaced, never changed, so a delivery can walk the one that it began with. */
  private readonly eventListeners = new Map<string, readonly AppListener[]>();
  private disposed = false;

  addEventListener(type: string, listener: Function, thisObj?: unknown): AppListener {
    const list = this.eventListeners.get(type) ?? [];
    const known = list.find((item) => item.listener === listener && item.thisObj === thisObj);
    if (known) return known;
    const added = { listener, thisObj, times: -1, markDeleted: false };
    this.eventListeners.set(type, [...list, added]);
    return added;
  }

  on(type: string, listener: Function, thisObj?: unknown): AppListener {
    return this.addEventListener(type, listener, thisObj);
  }

  once(type: string, listener: Function, thisObj?: unknown): AppListener {
    const added = this.addEventListener(type, listener, thisObj);
    added.times = 1;
    return added;
  }

  removeEventListener(type: string, listener: Function, thisObj?: unknown): void {
    const rest = (this.eventListeners.get(type) ?? []).filter((item) => {
      const isMeant = item.listener === listener && item.thisObj === thisObj;
      if (isMeant) item.markDeleted = true;
      return !isMeant;
    });
    if (rest.length > 0) this.eventListeners.set(type, rest);
    else this.eventListeners.delete(type);
  }

  off(type: string, listener: Function, thisObj?: unknown): void {
    this.removeEventListener(type, listener, thisObj);
  }

  /** Drops the listeners of one name, or all. */
  removeEventListeners(type?: string): void {
    if (type === undefined) this.eventListeners.clear();
    else this.eventListeners.delete(type);
  }

  hasEventListener(type: string): boolean {
    return this.eventListeners.has(type);
  }

  has(type: string): boolean {
    return this.hasEventListener(type);
  }

  getListenerCount(): number {
    let count = 0;
    for (const list of this.eventListeners.values()) count += list.length;
    return count;
  }

  dispatchEventWith(type: string, data: unknown = null): void {
    if (this.has(type)) this.dispatchEvent(new AppEvent(type, data));
  }

  fire(type: string, data?: unknown): void {
    this.dispatchEventWith(type, data);
  }

  dispatchEvent(event: AppEvent): void {
    const list = this.eventListeners.get(event.type);
    if (!list) return;
    const earlierTarget = event.target;
    event.target = this;
    event.currentTarget = this;
    for (const item of list) {
      if (!item.markDeleted) this.invoke(item, event);
    }
    if (earlierTarget) event.target = earlierTarget;
  }

  dispose(): void {
    this.disposed = true;
    this.eventListeners.clear();
  }

  get hasDisposed(): boolean {
    return this.disposed;
  }

  private invoke(item: AppListener, event: AppEvent): void {
    // Taken off before its last call: it may fire the same event again.
    if (item.times === 1 && !this.disposed) this.off(event.type, item.listener, item.thisObj);
    try {
      item.listener.call(item.thisObj, event, event.data);
    } catch (error) {
      Loggers.error('invokeEvent error:', error);
    }
    if (item.times > 0) item.times--;
  }
}
