import type { ttIosPayUI } from '../../../../interface/main';
import { hostExtras } from '../../../core/platform/hosts/extras';
import { Msg } from '../../../core/platform/prompt/msg';
import type { PlatformPayRequest } from '../../../core/platform/service/records';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { WxMsgPayController } from './wxMsgPayController';

/** One host takes no money on iOS: the player copies a link, and pays where he opens it. */
export class TtiospayMediator extends BaseRender<Bound<typeof ttIosPayUI>, PlatformPayRequest | undefined> {
  override awake(): void {
    super.awake();
    this.showCopied(false);
    this.addClickEvent(this.ui.btn_sure, this.copy);
    this.addClickEvent(this.ui.logClose, this.closeMe);
    // Whoever goes without the link can't pay, and may want to begin anew.
    this.onRelease(() => this.ui.btn_sure.visible && Mgr.purchase.OnPayCanel());
  }

  private async copy(): Promise<void> {
    const { openData: request } = this;
    if (!request) Msg.prompt('支付错误');
    // Where the host refuses, he can try once more.
    if (!request || !(await hostExtras().clipboard?.copy(request.payParams.code_url))) return;
    Msg.prompt('订单复制成功');
    if (Mgr.module.isOpen(this.moduleId)) this.showCopied(true);
    Object.assign(WxMsgPayController.me, { is_tt_ios_paying: true, tt_ios_payData: request });
  }

  private showCopied(isCopied: boolean): void {
    const { btn_sure, txtbg, tipTxt } = this.ui;
    btn_sure.visible = !isCopied;
    txtbg.visible = tipTxt.visible = isCopied;
  }
}
