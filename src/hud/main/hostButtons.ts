import { device } from '../../engine/device';
import { PlatformEnum } from '../../platform/editions/platformEnum';
import { PlatformConfig } from '../../platform/platformConfig';
import { Msg } from '../../platform/prompt/msg';
import { Mgr } from '../../session/locator/mgr';
import type { UI_main } from './ui';

/** Calls of the one host that has a sidebar. */
interface SidebarHost {
  checkShortcut?(request: { success(result: { status: { exist: boolean } }): void }): void;
  canIUse?(name: string): boolean;
  openCustomerServiceConversation?(request: { type: number; fail(error: { errNo: number }): void }): void;
}

const host = (): SidebarHost | undefined => (globalThis as Record<string, any>).tt;
const FULL_SERVICE = 'openCustomerServiceConversation.type.3';

/** The buttons that only one host of mini-games has: its sidebar's rewards and its customer service. */
export class HostButtons {
  constructor(private readonly ui: UI_main['buttom']) {}

  get isThere(): boolean {
    return PlatformConfig.platform === PlatformEnum.PF_TT;
  }

  update(): void {
    const { btn_sidebar, btn_ttservice } = this.ui;
    btn_sidebar.visible = btn_ttservice.visible = this.isThere;
    if (!this.isThere) return;
    this.updateRed();
    if (device.isIOS) return;
    host()?.checkShortcut?.({
      success: ({ status }) => {
        if (!status.exist) btn_sidebar.redPoint.visible = true;
      },
    });
  }

  updateRed(): void {
    if (!this.isThere) return;
    const { isTTSliderBarGetted, isTTAddtodeskGetted } = Mgr.data.User;
    this.ui.btn_sidebar.redPoint.visible = !isTTSliderBarGetted || (!device.isIOS && !isTTAddtodeskGetted);
  }

  openService(): void {
    const tt = host();
    tt?.openCustomerServiceConversation?.({
      type: tt.canIUse?.(FULL_SERVICE) ? 3 : 2,
      fail: ({ errNo }) => Msg.prompt(`im客服失败:${errNo}`),
    });
  }
}
