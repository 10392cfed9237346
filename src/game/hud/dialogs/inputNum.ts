import type { InputNumView } from '../../../../interface/main';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';

export type NumberData = [words: string, count: number, chosen: (count: number) => void];

/** Anything but a plain whole number. */
export const isNoCount = (text: string) => text === '' || /[eE.]/.test(text);

/** Lets the player type a count. Whoever asked keeps it within its limits. */
export class InputNumMediator extends BaseRender<Bound<typeof InputNumView>, NumberData> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const [words, count] = this.openData;
    ui.desLab.text = words;
    ui.input.text = String(count);
    ui.input.onInput(this.onInput, this);
    this.addClickEvent(ui.sureBtn, this.onSureClick);
  }

  override sleep(): void {
    this.ui.input.off('input', this.onInput, this);
    super.sleep();
  }

  private onInput(): void {
    const { input } = this.ui;
    if (isNoCount(input.text)) input.text = '1';
  }

  private onSureClick(): void {
    const count = Number.parseInt(this.ui.input.text, 10);
    this.openData[2](Number.isNaN(count) ? 1 : count);
    this.closeMe();
  }
}
