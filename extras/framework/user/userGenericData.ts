/*
 * Keeps entries as JSON texts and parses them only when they are asked for. A full message
 * replaces all data and calls the reset listeners; a single change updates one entry and calls the
 * change listeners that fit it. In both cases the data is already new when listeners run, so they
 * can read it from here.
 */
import type { ByteArray } from '../../../src/core/framework/bytes/byteArray';
import { FuncCallInfo } from '../../../src/core/framework/events/funcCallInfo';
import { Loggers } from '../../../src/core/framework/log/loggers';
import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { unpackText } from '../bytes/gzipUtils';
import { attempt } from '../log/attempt';
import { readBlock } from './gZipInfoData';

type Key = string | number;
type DataMap = Record<string, Record<string, string>>;
type Changed = (type: Key, id: Key, oldText: string | undefined) => void;

interface ChangeListener {
  call: FuncCallInfo;
  type: string;
  /** Hears of this entry alone. */
  id?: string;
}

/** JSON texts that the server keeps for the player, by type and id. */
export class UserGenericData {
  static get instance(): UserGenericData {
    return SingletonUtil.getSingleton(UserGenericData);
  }

  private data: DataMap = {};
  private resetListeners: FuncCallInfo[] = [];
  private changeListeners: ChangeListener[] = [];

  /**
   * Keeps the given object itself, which later changes write into, and tells no listener;
   * notifyDataReset does that.
   */
  initData(data: DataMap): void {
    this.data = data;
  }

  getDataIds(type: Key): number[] {
    const entries = Object.entries(this.data[type] ?? {});
    return entries.filter(([, text]) => text).map(([id]) => Number(id));
  }

  /**
   * Missing, empty and unreadable texts all give undefined. Each call parses anew, so changing the
   * result doesn't change the stored entry.
   */
  getData(type: Key, id: Key): any {
    const text = this.data[type]?.[id];
    if (!text) return undefined;
    try {
      return JSON.parse(text);
    } catch {
      Loggers.error(`parse json fail!${type}_${id}, data:${text}`);
      return undefined;
    }
  }

  /** Takes over what the server has changed; no text deletes the entry. */
  _syncSevData(type: Key, id: Key, text: string): void {
    const entries = (this.data[type] ??= {});
    const oldText = entries[id];
    if (text) entries[id] = text;
    else delete entries[id];
    // Goes through a copy, so listeners may be added or cleared during the calls; those of this
    // round are still called.
    for (const listener of [...this.changeListeners]) {
      // A listener without an id takes the changed one as its own and so hears of the whole type.
      // Comparing as texts makes 3 and "3" equal.
      if (listener.type !== String(type) || (listener.id ?? String(id)) !== String(id)) continue;
      listener.call.params = [type, id, oldText];
      attempt(`call gen data change fun fail!${type},${id}`, () => listener.call.invoke());
    }
  }

  onGenDataReset(callback: () => void, owner?: unknown): void {
    // The same callback with the same owner is registered once, so repeated calls don't make it
    // run twice.
    if (this.resetListeners.some((call) => call.isSame(callback, owner))) return;
    this.resetListeners.push(new FuncCallInfo(callback, owner));
  }

  onGenDataChange(type: Key, callback: Changed, owner?: unknown, id?: Key): void {
    const isKnown = (one: ChangeListener) => one.type === String(type) && one.call.isSame(callback, owner);
    if (this.changeListeners.some(isKnown)) return;
    const call = new FuncCallInfo(callback, owner);
    this.changeListeners.push({ call, type: String(type), id: id === undefined ? undefined : String(id) });
  }

  clearAllListeners(): void {
    this.resetListeners = [];
    this.changeListeners = [];
  }

  readFromBytes(message: ByteArray): this {
    // If unpacking or parsing throws, the old data stays and nobody is told of a reset.
    this.initData(JSON.parse(unpackText(readBlock(message))));
    this.notifyDataReset();
    return this;
  }

  notifyDataReset(): void {
    for (const call of [...this.resetListeners]) attempt('call gen data reset fun fail!', () => call.invoke());
  }
}
