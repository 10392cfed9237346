import { SingletonUtil } from '../framework/pools/singleton';

/** Numbers messages from 0 on; every loss of the connection starts it again. */
export class PbGlobalCounter {
  private _counter = -1;

  static getInstance(): PbGlobalCounter {
    return SingletonUtil.getSingleton(PbGlobalCounter);
  }

  getCounter(): number {
    return ++this._counter;
  }

  resetCounter(): void {
    this._counter = -1;
  }
}
