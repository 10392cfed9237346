import type { eternalFlowerTipView } from '../../../../interface/eternalflower';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Mgr } from '../../../core/session/locator/mgr';
import { NotShowTodayType } from '../../../core/session/settings/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { EventPage } from '../pages/eventPage';
import { neverAgain } from '../pages/invitation';

/** Tells of the flowers when the game begins. */
export class EternalFlowerTipMediator extends EventPage<Bound<typeof eternalFlowerTipView>> {
  protected readonly functionId = ActAndFunType.ETERNAL_FLOWER;

  protected begin({ actName }: Cfg<'Activity'>): void {
    const { ui } = this;
    this.textureMgr.addPanelBg(ui.bgLoader, 'bg_ef.png');
    ui.titleLab.text = clientText(actName);
    neverAgain(this, ui.cb, NotShowTodayType.AC_EFLOWER);
    this.addClickEvent(ui.btn_go, () => {
      this.closeMe();
      Mgr.module.openModule(ModuleId.EternalFlowerModule);
    });
  }
}
