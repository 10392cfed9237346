import type { alertView } from '../../../../interface/common';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { AlertOptions } from '../../../core/ui/screen/coreFunction';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLabelCenter } from '../../../widgets/render/fit';
import { renderCostBtn } from '../../../widgets/render/prices';

const NOTICE = 1;

/** The question before an action. The answer is carried out first, then the dialog closes. */
export class AlertMediator extends BaseRender<Bound<typeof alertView>, AlertOptions> {
  override awake(): void {
    super.awake();
    const { ui, openData: options } = this;
    this.addClickEvent(ui.btn_canel, this.cancelClick);
    this.addClickEvent(ui.btn_sure, this.okClick);
    ui.status.selectedIndex = options.type === NOTICE ? 0 : 1;
    ui.txt_tip.text = options.content;
    ui.btn_sure.sure.text = options.sureText || clientText(Words.okay);
    ui.btn_canel.text = options.cancelText || clientText(Words.cancel);
    renderCostBtn(ui.btn_sure.video, clientText(Words.okay));
    ui.btn_sure.isVideo.selectedIndex = options.isVideo ? 1 : 0;
    renderLabelCenter(ui.txt_tip, ui);
  }

  okClick(): void {
    this.answer(this.openData.okFunc);
  }

  cancelClick(): void {
    this.answer(this.openData.cancelFun);
  }

  private answer(action: Function | undefined): void {
    const { callThis, callParams } = this.openData;
    action?.call(callThis, callParams);
    this.closeMe();
  }
}
