import { EnterFrameDispatcher } from '../../../src/core/framework/time/enterFrameDispatcher';
import { AppSimpleCommand } from '../../framework/commands/appSimpleCommand';
import { netLink, newMessage } from '../../framework/services/netLink';

const BEAT = '0_8';
const INTERVAL = 5000;
const STEP = 100;

/** Tells the server every five seconds how long the player has been there; pauses don't count. */
export class ClientHeartBeatCommand extends AppSimpleCommand {
  private total = 0;
  private lastSent = 0;

  override execute(): void {
    this.total = this.lastSent = 0;
    EnterFrameDispatcher.instance.addTimeListener(this, STEP);
    this.success();
  }

  onEnterFrame(elapsed: number): void {
    if (!netLink().hasLogin) return;
    this.total += Math.min(elapsed, STEP);
    if (this.total < this.lastSent + INTERVAL) return;
    this.lastSent = this.total;
    const message = newMessage(BEAT);
    message.writeDouble(this.total);
    netLink().send(message);
  }

  override dispose(): void {
    EnterFrameDispatcher.instance.off(this);
    super.dispose();
  }
}
