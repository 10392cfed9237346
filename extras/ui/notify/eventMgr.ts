import { PoolUtil } from '../../../src/core/framework/pools/poolUtil';

export interface EventRecord {
  type: string;
  callback: Function;
  thisObj: unknown;
}

/** What an object listens to, noted so that it can undo all of it in one call. */
export class EventMgr {
  private records: EventRecord[] = [];

  static create(): EventMgr {
    return PoolUtil.pop(EventMgr);
  }

  get count(): number {
    return this.records.length;
  }

  /** Lets the callback undo each registration, and gives the list back. */
  destroy(callback?: (record: EventRecord) => void, owner?: unknown): void {
    this.removeAll(callback, owner);
    PoolUtil.push(this);
  }

  forEachEvts(callback: (record: EventRecord) => void, owner?: unknown): void {
    for (const record of [...this.records]) callback.call(owner, record);
  }

  addEvt(type: string, callback: Function, thisObj?: unknown): void {
    if (!this.hasEvt(type, callback, thisObj)) this.records.push({ type, callback, thisObj });
  }

  removeEvt(type: string, callback: Function, thisObj?: unknown): void {
    const index = this.getEvtIndex(type, callback, thisObj);
    if (index >= 0) this.records.splice(index, 1);
  }

  hasEvt(type: string, callback: Function, thisObj?: unknown): boolean {
    return this.getEvtIndex(type, callback, thisObj) >= 0;
  }

  getEvtIndex(type: string, callback: Function, thisObj?: unknown): number {
    return this.records.findIndex(
      (record) => record.type === type && record.callback === callback && record.thisObj === thisObj,
    );
  }

  removeAll(callback?: (record: EventRecord) => void, owner?: unknown): void {
    if (callback) this.forEachEvts(callback, owner);
    this.clear();
  }

  clear(): void {
    this.records = [];
  }
}
