import { PoolUtil } from '../../../src/core/framework/pools/poolUtil';

/** A function with its owner, noted under a key. Cleared records are used again. */
export class Callbacker {
  callback: Function | null = null;
  caller: unknown = null;
  key: unknown = null;
  value: unknown = null;
  /** Serves for one call. */
  once = false;

  static create(callback: Function, caller?: unknown, key?: unknown, value?: unknown): Callbacker {
    return PoolUtil.pop(Callbacker).init(callback, caller, key, value);
  }

  init(callback: Function | null, caller: unknown = null, key: unknown = null, value: unknown = null): this {
    return Object.assign(this, { callback, caller, key, value, once: false });
  }

  isSame(callback: Function, caller: unknown = null): boolean {
    return this.callback === callback && this.caller === caller;
  }

  run(...args: unknown[]): void {
    this.callback?.apply(this.caller, args);
    if (this.once) this.clear();
  }

  clear(): void {
    this.init(null);
    PoolUtil.push(this);
  }
}
