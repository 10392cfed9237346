import type * as loading from '../../../../interface/loading';
import { storage } from '../../../engine/display/storage';
import type { Bound } from '../../../engine/toolkit/bound';
import { ButtonUtils } from '../buttonUtils';
import { GlobalConfig } from '../globalConfig';
import { PlatformConfig } from '../platformConfig';
import { PlatMgr } from '../platMgr';
import { Msg } from '../prompt/msg';

type UI_privacyPrivacy = Bound<typeof loading.privacyPrivacy>;

/** The box that must be ticked before a login, and the two pages that it speaks of. */
export class AgreementRow {
  constructor(readonly ui: UI_privacyPrivacy) {
    ui.user_btn.onClick(() => PlatMgr.me.platform.gotoPage(PlatformConfig.userPage));
    ui.privacy_btn.onClick(() => PlatMgr.me.platform.gotoPage(PlatformConfig.privacyPage));
    ButtonUtils.addClickEvent(ui.selectBtn, this, this.onSelectClick);
  }

  set isTicked(value: boolean) {
    this.ui.selectBtn.c1.selectedIndex = value ? 1 : 0;
  }

  get isTicked(): boolean {
    return this.ui.selectBtn.c1.selectedIndex === 1;
  }

  /** Whether the player has agreed; if not, he is asked to. */
  check(): boolean {
    if (!this.isTicked) Msg.prompt('请先同意用户协议');
    return this.isTicked;
  }

  private onSelectClick(): void {
    this.isTicked = !this.isTicked;
    if (this.isTicked) storage.set(GlobalConfig.IS_AGREE_PRIVACY, '1');
  }
}
