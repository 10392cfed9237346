import type { springView } from '../../../../interface/spring';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { isNewToday } from '../../../core/session/dots';
import { Mgr } from '../../../core/session/locator/mgr';
import { TodayOpenType } from '../../../core/session/settings/names';
import { MainCmd } from '../../../core/ui/notify/names';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import type { Controller } from '../../../engine/toolkit/controller';
import type { GLoader } from '../../../engine/toolkit/loader';
import type { GObject } from '../../../engine/toolkit/object';
import { leadToGame } from '../../minigames/activity/entrance';
import { EventPage } from '../pages/eventPage';

type Entry = GObject & { status: Controller; nameLoader: GLoader; redPoint: GObject };

/** The gift packs and the shop are new until they have been looked at today. */
export function showNew(screen: BaseRender, { btn_gift, btn_shop }: Record<'btn_gift' | 'btn_shop', Entry>): void {
  const draw = () => {
    btn_gift.redPoint.visible = isNewToday(TodayOpenType.SPRING_GIFT);
    btn_shop.redPoint.visible = isNewToday(TodayOpenType.SPRING_SHOP);
  };
  screen.listen(MainCmd.REDPOINT_SPRING, draw);
  draw();
}

/** The name of what a button leads to is a picture. */
export function nameEntry(screen: BaseRender, { nameLoader }: { nameLoader: GLoader }, number: number): void {
  screen.textureMgr.addGLoader(nameLoader, Paths.getWordImg(`txt_newyear_0${number}`));
}

/** Leads to all that the event has. */
export class SpringMediator extends EventPage<Bound<typeof springView>> {
  protected readonly functionId = ActAndFunType.SPRING;
  override ruleID = ModuleId.SpringCardModule;

  protected begin(activity: Cfg<'Activity'>): void {
    const { ui, textureMgr } = this;
    const { activityId } = activity;
    textureMgr.addPanelBg(ui.bgLoader, 'bg_spring.jpg');
    textureMgr.addGLoader(ui.logoLoader, Paths.getWordImg('logo_event_04'));
    const leads = [
      [ui.btn_gift, ModuleId.SpringGiftModule],
      [ui.btn_reward, ModuleId.SpringRewardModule],
      [ui.btn_shop, ModuleId.SpringShopModule],
      [ui.btn_game, ModuleId.ActGameModule],
      [ui.btn_task, ModuleId.SpringTaskModule],
      [ui.btn_collect, ModuleId.SpringCollectModule],
    ] as const;
    for (const [page, [button, id]] of leads.entries()) {
      button.status.selectedIndex = page;
      button.redPoint.visible = false;
      nameEntry(this, button, page + 1);
      this.addClickEvent(button, () => Mgr.module.openModule(id));
    }
    nameEntry(this, ui.btn_card, leads.length + 1);
    this.addClickEvent(ui.btn_card, () => Mgr.module.openModule(ModuleId.SpringCardModule));
    // These two belong to events of their own.
    ui.btn_reward.visible = Mgr.way.checkOpen(ActAndFunType.ACT_Reward);
    leadToGame(this, ui.btn_game, ModuleId.ActGameModule);
    showNew(this, ui);
    this.showTime(ui.timeLab, (seconds) => clientText(Words.eventTimeLeft) + TimeUtil.secondsToWordHMS(seconds));
    controllers.events?.getActivityItem(activityId);
  }
}
