import type { fgTipView } from '../../../interface/flowergod';
import { Config } from '../../config/constants';
import { PathCenter } from '../../framework/assets/paths';
import { Mgr } from '../../session/locator/mgr';
import { NotShowTodayType } from '../../session/settings/names';
import type { Bound } from '../../toolkit/bound';
import { ModuleId } from '../../ui/screen/moduleId';
import { EventPage } from '../pages/eventPage';
import { neverAgain } from '../pages/invitation';
import { flowerGodPlan } from './plan';

/** Invites to the feast when the game begins. */
export class FlowerGodTipMediator extends EventPage<Bound<typeof fgTipView>> {
  protected readonly functionId = flowerGodPlan.functionId;

  protected begin(): void {
    const { ui, textureMgr } = this;
    textureMgr.addPanelBg(ui.bgLoader, Config.FlowerGod?.img_bg ?? '');
    textureMgr.addGLoader(ui.wordLoader, PathCenter.me.getWordImg('huashen_1'));
    this.showTime(ui.timeLab);
    neverAgain(this, ui.cb, NotShowTodayType.FLOWER_GOD);
    this.addClickEvent(ui.btn_go, () => {
      Mgr.module.openModule(ModuleId.FlowerGodModule);
      this.closeMe();
    });
  }
}
