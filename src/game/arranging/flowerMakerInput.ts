import type { flowerMakerInputView } from '../../../interface/flowermaker';
import { BaseRender } from '../../core/ui/screen/baseRender';
import type { Bound } from '../../engine/toolkit/bound';
import { isNoCount } from '../hud/dialogs/inputNum';

/** Lets the player type how many bunches to make. */
export class FlowerMakerInputMediator extends BaseRender<
  Bound<typeof flowerMakerInputView>,
  [count: number, chosen: (text: string) => void]
> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.input.text = String(this.openData[0]);
    ui.input.onInput(this.onInput, this);
    this.addClickEvent(ui.sureBtn, this.onSureClick);
    this.addClickEvent(ui.cancelBtn, this.closeMe);
  }

  private onInput(): void {
    const { input } = this.ui;
    if (isNoCount(input.text)) input.text = '1';
  }

  private onSureClick(): void {
    this.openData[1](this.ui.input.text);
    this.closeMe();
  }
}
