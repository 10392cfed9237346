import type { newfunView } from '../../../../interface/main';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';

/** Announces what a building of the garden is for. Its only button opens the building. */
export class NewFunMediator extends BaseRender<Bound<typeof newfunView>, Cfg<'Buildding'>> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const { indexId, funId } = this.openData;
    const row = Mgr.cfg.row('FunOpen', funId);
    textureMgr.addPanelBg(ui.img_light, 'light.png');
    textureMgr.addPanelBg(ui.img_content, 'new_1.png');
    textureMgr.addGLoader(ui.img_fun, Paths.getRoleImg(`fun_${funId}`));
    textureMgr.addGLoader(ui.img_title, Paths.getWordImg('img_newfun'));
    ui.nameLab.text = clientText(row?.funName ?? '');
    ui.desLab.text = clientText(row?.des ?? '');
    this.addClickEvent(ui.btn_sure, () => {
      controllers.main.buildingUnlock(indexId);
      this.closeMe();
    });
  }
}
