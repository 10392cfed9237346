import type * as loading from '../../../../interface/loading';
import type { Bound } from '../../../engine/toolkit/bound';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';
import { UIRenderMediator } from '../../ui/screen/uiRenderMediator';
import { PlatMgr } from '../platMgr';

/** Says why the game can't go on; its one button starts the game again, and stays for as long as nobody answers. */
class ReconnectMediator extends UIRenderMediator<Bound<typeof loading.reconnect>, string | undefined> {
  override awake(): void {
    super.awake();
    this.addClickEvent(this.ui.btn_ok, this.onOkClick);
    this.ui.btn_ok.title.text = '重连';
    if (this.openData) this.ui.txt_des.text = this.openData;
  }

  private async onOkClick(): Promise<void> {
    const { btn_ok, txt_des } = this.ui;
    btn_ok.enabled = false;
    txt_des.text = '正在连接服务器……';
    await PlatMgr.me.reloadGame();
    btn_ok.enabled = true;
  }
}

export const reconnectScreen = defineScreen({
  id: ModuleId.ReconnectModule,
  package: 'loading',
  component: 'reconnect',
  layer: 'top',
  animation: 'none',
  isVital: true,
  mediator: ReconnectMediator,
});

declare module '../../ui/screen/screen' {
  interface OpenData extends DataOf<(typeof reconnectScreen)[]> {}
}
