import type { newroleView } from '../../../../interface/main';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';

/** Introduces somebody whom the player meets for the first time. */
export class NewRoleMediator extends BaseRender<Bound<typeof newroleView>, string> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr, openData: avatarId } = this;
    const row = Mgr.cfg.row('NpcDes', avatarId);
    textureMgr.addPanelBg(ui.img_light, 'light.png');
    textureMgr.addPanelBg(ui.img_content, 'new_2.png');
    textureMgr.addGLoader(ui.img_role, Paths.getRoleImg(avatarId));
    textureMgr.addGLoader(ui.loader_title, Paths.getWordImg('img_newrole'));
    ui.nameLab.text = clientText(row?.npcName ?? '');
    ui.desLab.text = clientText(row?.npcDes ?? '');
    this.addClickEvent(ui.btn_sure, () => {
      controllers.main.unlockNPC(avatarId);
      this.closeMe();
    });
  }
}
