import type { flowerMakerInputView } from '../../interface/flowermaker';
import { clientText } from '../framework/text/clientTexts';
import type { Bound } from '../toolkit/bound';
import { BaseRender } from '../ui/screen/baseRender';

/** Anything but a plain whole number. */
const isWrong = (text: string) => text === '' || /[eE.]/.test(text);

/** Lets the player type how many bunches to make. */
export class FlowerMakerInputMediator extends BaseRender<
  Bound<typeof flowerMakerInputView>,
  [count: number, chosen: (text: string) => void]
> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.titleLab.text = clientText('CN_117');
    ui.noticeLab.text = clientText('CN_118');
    ui.sureBtn.text = clientText('CN_119');
    ui.cancelBtn.text = clientText('CN_120');
    ui.input.text = String(this.openData[0]);
    ui.input.onInput(this.onInput, this);
    this.addClickEvent(ui.sureBtn, this.onSureClick);
    this.addClickEvent(ui.cancelBtn, this.closeMe);
  }

  override sleep(): void {
    this.ui.input.off('input', this.onInput, this);
    super.sleep();
  }

  private onInput(): void {
    const { input } = this.ui;
    if (isWrong(input.text)) input.text = '1';
  }

  private onSureClick(): void {
    this.openData[1](this.ui.input.text);
    this.closeMe();
  }
}
