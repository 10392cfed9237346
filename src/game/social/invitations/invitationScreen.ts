import type { iFriendView } from '../../../../interface/ifriend';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { Tabs } from '../../../widgets/tabs';
import { InvitedFriends } from './invitedFriends';
import { OwnInviter } from './ownInviter';

/** Invitations, in both directions. */
export class IFriendMediator extends BaseRender<Bound<typeof iFriendView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const pages = [new InvitedFriends(this), new OwnInviter(this)];
    const tabs = new Tabs(this, [ui.tab1, ui.tab2], (page) => {
      ui.status.selectedIndex = page;
      pages[page].show();
    });
    // Nothing is known before the first answer.
    this.showWith(MainCmd.IFRIEND_UPDATE, ui.btn_get);
    this.listen(MainCmd.IFRIEND_UPDATE, () => {
      // It stands below both pages.
      ui.idLab.text = clientText(Words.ownInvitationCode) + Mgr.data.Main.Invitation.code;
      tabs.select(Math.max(0, tabs.page));
    });
    controllers.main.getIFriendInfo();
  }
}
