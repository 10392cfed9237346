import type { eternalFlowerTipView } from '../../../interface/eternalflower';
import { ActAndFunType } from '../../config/ids';
import type { Cfg } from '../../config/tables';
import { clientText } from '../../framework/text/clientTexts';
import { Mgr } from '../../session/locator/mgr';
import { NotShowTodayType } from '../../session/settings/names';
import type { Bound } from '../../toolkit/bound';
import { ModuleId } from '../../ui/screen/moduleId';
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
