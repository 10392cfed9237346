import { AppSimpleCommand } from '../../framework/commands/appSimpleCommand';
import { NetEvent, netLink } from '../../framework/services/netLink';
import { SystemPanels } from '../../ui/system/systemPanels';

type Handler = (() => void) | null;

/** From here on the player hears when his account is used elsewhere, and when the connection is lost. */
export class InitConnectLostHandlerCommand extends AppSimpleCommand {
  static readonly KICK_OUT_HANDLE = '0_4';

  constructor(
    private readonly onKickOut: Handler = null,
    private readonly onConnectionLost: Handler = null,
    private readonly owner: unknown = null,
    private readonly kickOutText = 'user login on other place!',
    private readonly lostText = 'connection lost!',
  ) {
    super();
  }

  override execute(): void {
    const { owner } = this;
    const { KICK_OUT_HANDLE } = InitConnectLostHandlerCommand;
    netLink().on(KICK_OUT_HANDLE, () => tell(this.onKickOut, owner, this.kickOutText));
    netLink().on(NetEvent.DISCONNECTED, () => tell(this.onConnectionLost, owner, this.lostText));
    this.success();
  }
}

/** Without a handler the player is told, and then begins anew. */
function tell(handler: Handler, owner: unknown, text: string): void {
  if (handler) handler.call(owner);
  else SystemPanels.showSuccessPanel(text, () => location.reload());
}
