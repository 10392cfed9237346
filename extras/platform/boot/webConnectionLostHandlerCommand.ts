import { LayerManager } from '../../../src/core/ui/layers/layerManager';
import { AppSimpleCommand } from '../../framework/commands/appSimpleCommand';
import { NetEvent, netLink } from '../../framework/services/netLink';
import { PanelManager } from '../../ui/panels/panelManager';
import type { SystemCommonPanel } from '../../ui/system/systemCommonPanel';
import { SystemPanels } from '../../ui/system/systemPanels';

/** From here on a lost connection is told to the player, in place of all panels, until it is back. */
export class WebConnectionLostHandlerCommand extends AppSimpleCommand {
  private notice: SystemCommonPanel | null = null;

  constructor(private readonly text = '网络连接断开,正在重新连接...') {
    super();
  }

  override execute(): void {
    netLink().on(NetEvent.DISCONNECTED, this.showNotice, this);
    netLink().on(NetEvent.RECONNECTED_MESSAGE, this.closeNotice, this);
    this.success();
  }

  private showNotice(): void {
    const isShowing = this.notice && !this.notice.hasDisposed();
    if (isShowing || !netLink().enableReconnect) return;
    SystemPanels._clearLoadings();
    PanelManager.instance.removeAll(0);
    const top = LayerManager.instance.get2dLayerByType('top');
    this.notice = SystemPanels.getCommonPanel(SystemPanels.SUCCESS_PANEL, null, null, null, top);
    this.notice?.setCloseFilter(() => netLink().hasLogin);
    this.notice?.show(this.text);
  }

  private closeNotice(): void {
    this.notice?.setCloseFilter(null);
    this.notice?.close();
    this.notice = null;
  }
}
