import type { tradeInputPasswordView } from '../../../../interface/trade';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { readPassword } from './rules';

/** Asks the owner for the password of an offer. */
export class TradeInputPassMediator extends BaseRender<
  Bound<typeof tradeInputPasswordView>,
  (password: number) => void
> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.input.prompt = clientText(Words.fourDigits);
    ui.input.text = '';
    this.addClickEvent(ui.sureBtn, this.take);
  }

  private take(): void {
    const password = readPassword(this.ui.input.text);
    if (password === undefined) {
      Msg.promptText(Words.enterFourDigitPassword);
      return;
    }
    this.openData(password);
    this.closeMe();
  }
}
