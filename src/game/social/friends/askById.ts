import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { coverWindow } from '../../../widgets/render/fit';
import type { FriendMediator } from './friendScreen';

/** The box in which the number of a player is typed. */
export class AskById {
  constructor(private readonly screen: FriendMediator) {
    const { sureBtn, cancelBtn, closeBtn, rect } = this.ui;
    this.ui.visible = false;
    coverWindow(rect, this.ui);
    screen.addClickEvent(sureBtn, () => this.ask());
    for (const button of [cancelBtn, closeBtn]) screen.addClickEvent(button, () => this.hide());
  }

  private get ui() {
    return this.screen.ui.friendApplyBox;
  }

  show(): void {
    this.ui.input.text = '';
    this.ui.visible = true;
  }

  private hide(): void {
    this.ui.input.text = '';
    this.ui.visible = false;
  }

  private ask(): void {
    const text = this.ui.input.text.trim();
    const id = Number(text);
    if (!/^\d+$/.test(text) || !Number.isSafeInteger(id)) Msg.promptText(Words.enterCorrectNumber);
    else if (id === Mgr.data.User.userId) Msg.promptText(Words.cannotAddYourself);
    else {
      controllers.main.applyFriend([id]);
      this.hide();
    }
  }
}
