import { ServiceBase } from './serviceBase';

/** Brings one part of a service's data, and calls back when it is there. */
export type DataLoader = (finish: () => void) => void;

/** A service whose data is loaded in parts at once, and anew after every reconnect. */
export class ServiceBaseWithReconnect extends ServiceBase {
  /** Lets the next service begin at once; the start waits for the data at its end. */
  protected _isOptimizeInit = true;
  private hasData = false;
  private hadData = false;
  /** Counts the loads: parts of an earlier one that come late don't count. */
  private load = 0;

  protected override childInit(): void {
    if (this._isOptimizeInit) this.notifyInited();
    this.tryInitService();
  }

  override hasInitSuccess(): boolean {
    return this.hasData;
  }

  override handleReconnect(): void {
    this.hasData = false;
    this.tryInitService();
  }

  tryInitService(): void {
    if (this.hasData) return;
    const load = ++this.load;
    const loaders: DataLoader[] = [];
    this.startInit((loader) => loaders.push(loader));
    let left = loaders.length;
    const check = () => {
      if (left === 0 && load === this.load) this.complete();
    };
    for (const loader of loaders) {
      let isFinished = false;
      loader(() => {
        if (isFinished) return;
        isFinished = true;
        left--;
        check();
      });
    }
    if (loaders.length === 0) check();
  }

  /** Registers what has to be loaded. */
  protected startInit(_register: (loader: DataLoader) => void): void {}

  /** The data is there for the first time. */
  protected initOKEnd(): void {}

  /** The data is there, also after a reconnect. */
  protected onGetAllData(): void {}

  private complete(): void {
    const isFirst = !this.hadData;
    this.hasData = true;
    this.hadData = true;
    if (isFirst) this.initOKEnd();
    this.onGetAllData();
    if (isFirst && !this._isOptimizeInit) this.notifyInited();
  }
}
