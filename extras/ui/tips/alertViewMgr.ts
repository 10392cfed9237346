import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { GDispatcher } from '../../../src/core/ui/notify/gDispatcher';

export interface IAlertVo {
  type: unknown;
}

/** A queue of alerts, one kind at a time. How an alert is shown is for those who build on it. */
export class AlertViewMgr {
  static get me(): AlertViewMgr {
    return SingletonUtil.getSingleton(AlertViewMgr);
  }

  alertEnabled = true;
  gmIsCloseTip = false;
  isOpenModule = true;
  readonly hasOpenIds: unknown[] = [];
  protected readonly _currAlertTips: IAlertVo[] = [];
  protected readonly _curAlertOpen: IAlertVo[] = [];

  startup(): void {}
  showTip(): void {}
  showTipAgain(): void {}
  openModule(): void {}

  alertTip(record?: IAlertVo | null): void {
    if (record) this._currAlertTips.push(record);
    this.showTip();
    GDispatcher.me.on('CLOSTALERTTIP', this.showTipAgain, this);
  }

  /** Whether an alert of the kind waits. */
  getTipIsPush(type: unknown): boolean {
    return this._currAlertTips.some((record) => record.type === type);
  }

  /** Whether the alert may be shown: none of its kind is on screen. */
  getIsPush(record: IAlertVo): boolean {
    return !this._curAlertOpen.some(({ type }) => type === record.type);
  }

  curHasOpen(record: IAlertVo): unknown {
    return record.type;
  }

  removeTip(record: IAlertVo): void {
    const index = this._currAlertTips.indexOf(record);
    if (index >= 0) this._currAlertTips.splice(index, 1);
  }

  showTipOnMain(event?: { data: unknown } | null): void {
    if (event?.data === 0) this.showTipAgain();
  }
}
