import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { coverWindow } from '../../../widgets/render/fit';
import type { FriendInfo } from './friendInfo';
import type { FriendMediator } from './friendScreen';

/** The small box beside a friend: it puts him on top, or ends the friendship. */
export class FriendSettings {
  private friend: FriendInfo | null = null;

  constructor(private readonly screen: FriendMediator) {
    const { settingBox, settingRect } = screen.ui;
    coverWindow(settingRect, screen.ui);
    screen.addClickEvent(settingRect, () => this.hide(), false);
    screen.addClickEvent(settingBox.btn_left, () => this.friend && controllers.main.deleteFriend(this.friend.id));
    screen.addClickEvent(settingBox.btn_right, () => this.friend && controllers.main.markFriend(this.friend.id));
    this.hide();
  }

  /** Where the finger is. */
  show(friend: FriendInfo, { stageX, stageY }: { stageX: number; stageY: number }): void {
    const { settingBox, settingRect } = this.screen.ui;
    this.friend = friend;
    settingBox.btn_right.text = clientText(friend.isMarking ? Words.unpin : Words.pinToTop);
    const { x, y } = this.screen.ui.globalToLocal(stageX, stageY);
    settingBox.setXY(x, y);
    settingBox.visible = settingRect.visible = true;
  }

  hide(): void {
    const { settingBox, settingRect } = this.screen.ui;
    this.friend = null;
    settingBox.visible = settingRect.visible = false;
  }
}
