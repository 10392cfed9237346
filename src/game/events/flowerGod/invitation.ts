import type { fgTipView } from '../../../../interface/flowergod';
import { Config } from '../../../core/config/constants';
import { Paths } from '../../../core/framework/assets/paths';
import { Mgr } from '../../../core/session/locator/mgr';
import { NotShowTodayType } from '../../../core/session/settings/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { EventPage } from '../pages/eventPage';
import { neverAgain } from '../pages/invitation';
import { flowerGodPlan } from './plan';

/** Invites to the feast when the game begins. */
export class FlowerGodTipMediator extends EventPage<Bound<typeof fgTipView>> {
  protected readonly functionId = flowerGodPlan.functionId;

  protected begin(): void {
    const { ui, textureMgr } = this;
    textureMgr.addPanelBg(ui.bgLoader, Config.FlowerGod?.img_bg ?? '');
    textureMgr.addGLoader(ui.wordLoader, Paths.getWordImg('huashen_1'));
    neverAgain(this, ui.cb, NotShowTodayType.FLOWER_GOD);
    this.addClickEvent(ui.btn_go, () => {
      Mgr.module.openModule(ModuleId.FlowerGodModule);
      this.closeMe();
    });
  }
}
