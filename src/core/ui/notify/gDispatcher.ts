import { Loggers } from '../../framework/log/loggers';
import { SingletonUtil } from '../../framework/pools/singleton';

interface Listener {
  callback: Function;
  owner: unknown;
  args: readonly unknown[];
  removed: boolean;
}

/** Delivers a named notification to its listeners at once, in the order in which they registered. */
export class GDispatcher {
  /** The lists are replaced, never changed, so a delivery can walk the one that it began with. */
  private readonly listeners = new Map<string, readonly Listener[]>();

  static get me(): GDispatcher {
    return SingletonUtil.getSingleton(GDispatcher);
  }

  /** The same callback and owner registered again replace the earlier registration. */
  on(type: string | number, callback: Function, owner?: unknown, args: readonly unknown[] = []): void {
    const name = String(type);
    this.off(name, callback, owner);
    this.listeners.set(name, [...(this.listeners.get(name) ?? []), { callback, owner, args, removed: false }]);
  }

  off(type: string | number, callback: Function, owner?: unknown): void {
    const name = String(type);
    const known = this.listeners.get(name)?.find((item) => item.callback === callback && item.owner === owner);
    if (!known) return;
    known.removed = true;
    const rest = this.listeners.get(name)?.filter((item) => item !== known) ?? [];
    if (rest.length > 0) this.listeners.set(name, rest);
    else this.listeners.delete(name);
  }

  /** A listener gets its own arguments, then the data; a list as data comes as separate arguments. */
  dispatch(type: string | number, data?: unknown): void {
    const sent = Array.isArray(data) ? data : data === null || data === undefined ? [] : [data];
    for (const item of this.listeners.get(String(type)) ?? []) {
      if (item.removed) continue;
      try {
        item.callback.apply(item.owner, [...item.args, ...sent]);
      } catch (error) {
        Loggers.error(`${type} listener error:`, error);
      }
    }
  }
}
