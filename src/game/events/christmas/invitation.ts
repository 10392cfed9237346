import type { chrisShowView } from '../../../../interface/christmas';
import { ActAndFunType } from '../../../core/config/ids';
import { Paths } from '../../../core/framework/assets/paths';
import { Mgr } from '../../../core/session/locator/mgr';
import { NotShowTodayType } from '../../../core/session/settings/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { EventPage } from '../pages/eventPage';
import { neverAgain } from '../pages/invitation';

/** Tells that Christmas has begun, until the player has had enough of it. */
export class ChrisShowMediator extends EventPage<Bound<typeof chrisShowView>> {
  protected readonly functionId = ActAndFunType.Chris;

  protected begin(): void {
    const { ui, textureMgr } = this;
    textureMgr.addPanelBg(ui.bgLoader, 'bg_chri_show.png');
    textureMgr.addGLoader(ui.desLoader, Paths.getWordImg('chris_show'));
    neverAgain(this, ui.cb, NotShowTodayType.CHRIS_SHOW);
    this.addClickEvent(ui.btn_go, () => {
      Mgr.module.openModule(ModuleId.ChrisModule);
      this.closeMe();
    });
  }
}
