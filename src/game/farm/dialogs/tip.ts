import type { tipView } from '../../../../interface/main';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';

type TipData = [title: string, text: string, button: string, callback?: () => void];

/** Says something, and goes on when the player has confirmed it. */
export class TipMediator extends BaseRender<Bound<typeof tipView>, TipData> {
  static tip(...data: TipData): void {
    Mgr.module.openModule(ModuleId.TipModule, data);
  }

  override awake(): void {
    super.awake();
    const { ui } = this;
    const [title, text, button, callback] = this.openData;
    ui.titleLab.text = title;
    ui.tipLab.text = text;
    ui.btn_sure.text = button;
    const confirm = () => {
      callback?.();
      this.closeMe();
    };
    this.addClickEvent(ui.btn_sure, confirm);
  }
}
