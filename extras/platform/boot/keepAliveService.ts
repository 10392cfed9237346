import { EnterFrameDispatcher } from '../../../src/core/framework/time/enterFrameDispatcher';
import { netLink, newMessage } from '../../framework/services/netLink';
import { ServiceBase } from '../../framework/services/serviceBase';
import { DateUtil } from '../../framework/time/dateUtil';

const ALIVE = '0_1';
const INTERVAL = 5000;
const LOOK = 1000;

/** Keeps both channels of the connection open. */
export class KeepAliveService extends ServiceBase {
  /** Server time of the last message. */
  private lastTime = -1;

  protected override childInit(): void {
    EnterFrameDispatcher.instance.addTimeListener(this, LOOK);
    this.lastTime = DateUtil.getServerTimeInMs();
    this.notifyInited();
  }

  override handleReconnect(): void {}

  onEnterFrame(): void {
    const now = DateUtil.getServerTimeInMs();
    if (now - this.lastTime < INTERVAL) return;
    this.lastTime = now;
    this.keepAlive();
  }

  keepAlive(net = netLink()): void {
    if (!net.hasLogin) return;
    net.send(newMessage(ALIVE));
    net.send(newMessage(ALIVE, true));
  }

  override dispose(): void {
    EnterFrameDispatcher.instance.off(this);
    super.dispose();
  }
}
