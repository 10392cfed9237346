import { AppSimpleCommand } from '../../framework/commands/appSimpleCommand';
import { NetEvent, netLink } from '../../framework/services/netLink';

export class WaitChatLoginCommand extends AppSimpleCommand {
  override execute(): void {
    if (netLink().hasChatLogin) this.success();
    else netLink().on(NetEvent.CHAT_LOGIN_SUCC, this.onLogin, this);
  }

  override dispose(): void {
    this.stopWaiting();
    super.dispose();
  }

  private onLogin(): void {
    this.stopWaiting();
    this.success();
  }

  private stopWaiting(): void {
    netLink().off(NetEvent.CHAT_LOGIN_SUCC, this.onLogin, this);
  }
}
