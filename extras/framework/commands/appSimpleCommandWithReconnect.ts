import { NetEvent, netLink } from '../services/netLink';
import { AppSimpleCommand } from './appSimpleCommand';

/** A command that follows the connection while it works. */
export class AppSimpleCommandWithReconnect extends AppSimpleCommand {
  addNetListener(): void {
    this.setListeners(true);
  }

  setListeners(on: boolean): void {
    const change = on ? 'on' : 'off';
    netLink()[change](NetEvent.DISCONNECTED, this.onDisconnect, this);
    netLink()[change](NetEvent.RECONNECTED_MESSAGE, this.onReconnected, this);
  }

  protected onDisconnect(): void {}
  protected onReconnected(): void {}

  override dispose(): void {
    this.setListeners(false);
    super.dispose();
  }
}
