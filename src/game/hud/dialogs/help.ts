import type { helpView } from '../../../../interface/main';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { fitDialog } from '../../../core/ui/screen/fitDialog';
import type { Bound } from '../../../engine/toolkit/bound';

/** The rules of a screen. */
export class HelpMediator extends BaseRender<Bound<typeof helpView>, number | undefined> {
  override awake(): void {
    super.awake();
    const { ui, openData: helpId } = this;
    this.addClickEvent(ui.btn_sure, this.closeMe);
    if (!helpId) return;
    const entry = Mgr.cfg.row('Help', helpId);
    if (entry) ui.titleLab.text = clientText(entry.title);
    ui.des.desLab.text = entry ? clientText(entry.content) : `缺少帮助配置，帮助说明配置编号：${helpId}`;
    fitDialog(ui, ui.des, ui.des.desLab.height);
  }
}
