import { guarded } from '../../../src/engine/display/guard';
import { Callbacker } from './callbacker';

/** Listeners by key, called at once. */
export class CallbackMgr {
  private readonly lists = new Map<unknown, Callbacker[]>();

  on(key: unknown, callback: Function, caller?: unknown, once = false): void {
    if (this.getCallback(key, callback, caller) >= 0) return;
    const record = Callbacker.create(callback, caller, key);
    record.once = once;
    this.getDataList(key).push(record);
  }

  once(key: unknown, callback: Function, caller?: unknown): void {
    this.on(key, callback, caller, true);
  }

  off(key: unknown, callback: Function, caller?: unknown): void {
    const index = this.getCallback(key, callback, caller);
    if (index >= 0) this.getDataList(key).splice(index, 1)[0].clear();
  }

  /** The last listener comes first. Those that join meanwhile wait for the next time. */
  dispatch(key: unknown, ...args: unknown[]): void {
    const list = this.lists.get(key);
    for (const record of [...(list ?? [])].reverse()) {
      const index = list!.indexOf(record);
      if (index < 0) continue;
      // Taken off before its only call: it may send the same key again.
      if (record.once) list!.splice(index, 1);
      guarded(`callback ${key}`, record.run, record, args);
    }
  }

  clear(key: unknown): void {
    for (const record of this.getDataList(key).splice(0)) record.clear();
  }

  clearAll(): void {
    for (const key of this.lists.keys()) this.clear(key);
  }

  getCallback(key: unknown, callback: Function, caller?: unknown): number {
    return this.getDataList(key).findIndex((record) => record.isSame(callback, caller));
  }

  getDataList(key: unknown): Callbacker[] {
    let list = this.lists.get(key);
    if (!list) this.lists.set(key, (list = []));
    return list;
  }
}
