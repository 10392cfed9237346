import type { tipView2 } from '../../../../interface/main';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GObject } from '../../../engine/toolkit/object';

/** What a button says, and what it does besides closing the dialog. */
interface Answer {
  readonly words: string;
  readonly act?: () => void;
}

export interface BindTip {
  readonly text: string;
  /** Without it there is only the right button. */
  readonly left?: Answer;
  readonly right: Answer;
}

/** Asks the player about the account. What an answer does comes before the dialog closes. */
export class BindTipMediator extends BaseRender<Bound<typeof tipView2>, BindTip> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const { text, left, right } = this.openData;
    ui.status.selectedIndex = left ? 1 : 0;
    ui.titleLab.text = clientText(Words.hint);
    ui.tipLab.text = text;
    this.addAnswer(ui.btn_sure, right);
    if (left) this.addAnswer(ui.btn_cancel, left);
  }

  private addAnswer(button: GObject, { words, act }: Answer): void {
    button.text = words;
    this.addClickEvent(button, () => {
      act?.();
      this.closeMe();
    });
  }
}
