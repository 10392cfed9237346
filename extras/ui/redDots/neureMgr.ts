import { LogUtil } from '../../../src/core/framework/log/logUtil';
import { CallbackMgr } from '../notify/callbackMgr';
import { NeureData } from './neureData';

type Listener = (value: unknown, key: string) => void;

/**
 * Red dots as a graph of keys. A key's value is set, or follows from the keys below it. Changes gather during a frame,
 * and listeners hear of a key when its value differs from what they heard last.
 */
export abstract class NeureMgr {
  private readonly datas = new Map<string, NeureData>();
  private readonly callbackMgr = new CallbackMgr();
  private changes = new Set<string>();

  /** Makes the value of a key from what `updateValue` is given. */
  protected abstract countResult(key: string, value: unknown): unknown;

  on(key: string, callback: Listener, owner?: unknown): void {
    this.callbackMgr.on(key, callback, owner);
  }

  off(key: string, callback: Listener, owner?: unknown): void {
    this.callbackMgr.off(key, callback, owner);
  }

  createNeureData(key: string): NeureData {
    return new NeureData(key);
  }

  /** Works out what has changed since the last frame, and tells it. */
  onUpdate(): void {
    const changed = this.takeChanges();
    for (const key of changed) {
      const data = this.datas.get(key);
      if (data) this.checkNeureData(data);
    }
    // What a listener changes is told in the next frame.
    for (const key of changed.size > 0 ? this.takeChanges() : []) {
      const data = this.datas.get(key);
      if (!data || data.result === data.reported) continue;
      data.reported = data.result;
      this.dispatch(key, data.result);
    }
  }

  binding(parentKey: string, childKey: string): void {
    this.getNeureData(parentKey).addChild(childKey);
    this.getNeureData(childKey).parentKeys.add(parentKey);
    this.addChangeData(parentKey);
  }

  unBinding(parentKey: string, childKey: string): void {
    this.datas.get(parentKey)?.childKeys.delete(childKey);
    this.datas.get(childKey)?.parentKeys.delete(parentKey);
    this.addChangeData(parentKey);
  }

  remove(key: string): void {
    const data = this.datas.get(key);
    if (!data) return;
    for (const parentKey of data.parentKeys) this.unBinding(parentKey, key);
    for (const childKey of data.childKeys) this.unBinding(key, childKey);
    this.datas.delete(key);
  }

  getValue(key: string): unknown {
    return this.datas.get(key)?.result ?? false;
  }

  getRedValue(key: string): unknown {
    return this.getValue(key);
  }

  updateValue(key: string, value: unknown): void {
    if (!key) {
      LogUtil.me.log(`更新红点值错误:${key}`, this);
      return;
    }
    const data = this.getNeureData(key);
    const result = this.countResult(key, value);
    if (result === data.result) return;
    data.result = result;
    this.addChangeData(key);
  }

  /** Brings a key up to date, and those above it if that changed something. */
  protected checkNeureData(data: NeureData): void {
    if (data.hasChild) {
      const result = this.checkNeureDataChild(data);
      if (result === data.result) return;
      data.result = result;
    }
    this.addChangeData(data.key);
    this.checkNeureDataParent(data);
  }

  protected checkNeureDataParent(data: NeureData): void {
    for (const key of data.parentKeys) this.checkNeureData(this.getNeureData(key));
  }

  /** Value of a key that has others below it. */
  protected checkNeureDataChild(data: NeureData): boolean {
    return [...data.childKeys].every((key) => this.getValue(key));
  }

  /** The key's node, made on first use. */
  protected getNeureData(key: string): NeureData {
    let data = this.datas.get(key);
    if (!data) {
      data = this.createNeureData(key);
      this.datas.set(key, data);
    }
    return data;
  }

  protected addChangeData(key: string): void {
    this.changes.add(key);
  }

  protected dispatch(key: string, value: unknown): void {
    this.callbackMgr.dispatch(key, value, key);
  }

  /** Writes all values to the console, or those that are set. */
  tempLog(all = false): void {
    for (const { key, result } of this.datas.values()) {
      if (all || result === true) console.log(`redPoindId:${key}:${result}`);
    }
  }

  private takeChanges(): Set<string> {
    const { changes } = this;
    this.changes = new Set();
    return changes;
  }
}
