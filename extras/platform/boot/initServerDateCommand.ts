import { AppSimpleCommandWithReconnect } from '../../framework/commands/appSimpleCommandWithReconnect';
import { netLink } from '../../framework/services/netLink';
import { askServerTime, DateUtil } from '../../framework/time/dateUtil';

/** Sets the framework's clock by the server's. The next commands may begin meanwhile. */
export class InitServerDateCommand extends AppSimpleCommandWithReconnect {
  private _hasGotData = false;

  constructor(private readonly _tips = 'initializing system time...') {
    super();
  }

  override hasSuccess(): boolean {
    return this._hasGotData;
  }

  override execute(): void {
    this.log(this._tips);
    if (!netLink().hasLogin) {
      this._hasGotData = true;
      this.fail('net not connected!');
      return;
    }
    this.addNetListener();
    askServerTime((time) => {
      if (this.hasDisposed || this._hasGotData) return;
      this.setListeners(false);
      DateUtil.init(time);
      this._hasGotData = true;
    });
    this.success();
  }

  protected override onDisconnect(): void {
    this.setListeners(false);
    this._hasGotData = true;
    this.fail('get system time failed, connection closed!');
  }
}
