import { PlatformEnum } from '../../../core/platform/editions/platformEnum';
import { hostExtras } from '../../../core/platform/hosts/extras';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { Msg } from '../../../core/platform/prompt/msg';
import { Mgr } from '../../../core/session/locator/mgr';
import type { UI_main } from './ui';

/** The customer service of one host. */
interface ServiceHost {
  canIUse?(name: string): boolean;
  openCustomerServiceConversation?(request: { type: number; fail(error: { errNo: number }): void }): void;
}

const host = (): ServiceHost | undefined => (globalThis as Record<string, any>).tt;
const FULL_SERVICE = 'openCustomerServiceConversation.type.3';

/** The buttons that only one host of mini-games has: its sidebar's rewards and its customer service. */
export class HostButtons {
  constructor(private readonly ui: UI_main['buttom']) {}

  get hasSidebar(): boolean {
    return hostExtras().sidebar !== undefined;
  }

  /** The club is a screen, a page, or where the game is rated. */
  get hasClub(): boolean {
    const { platform, gameCirclePage } = PlatformConfig;
    const isPage = platform === PlatformEnum.PF_PAZU && gameCirclePage !== '';
    return hostExtras().club !== undefined || isPage || platform === PlatformEnum.PF_TT;
  }

  update(): void {
    const { btn_sidebar, btn_ttservice } = this.ui;
    btn_sidebar.visible = this.hasSidebar;
    btn_ttservice.visible = host()?.openCustomerServiceConversation !== undefined;
    this.updateRed();
    if (!this.hasSidebar || Mgr.plat.platform.isIos) return;
    void hostExtras()
      .shortcut?.exists()
      .then((isThere) => {
        if (isThere === false) btn_sidebar.redPoint.visible = true;
      });
  }

  updateRed(): void {
    const { isSidebarTaken, isDesktopTaken } = Mgr.data.User;
    this.ui.btn_sidebar.redPoint.visible = !isSidebarTaken || (!Mgr.plat.platform.isIos && !isDesktopTaken);
  }

  openService(): void {
    const tt = host();
    tt?.openCustomerServiceConversation?.({
      type: tt.canIUse?.(FULL_SERVICE) ? 3 : 2,
      fail: ({ errNo }) => Msg.prompt(`im客服失败:${errNo}`),
    });
  }
}
