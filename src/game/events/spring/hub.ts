import type { springView } from '../../../../interface/spring';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { TodayOpenType } from '../../../core/session/settings/names';
import { MainCmd } from '../../../core/ui/notify/names';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GLoader } from '../../../engine/toolkit/loader';
import { EventPage } from '../pages/eventPage';
import { leadOn, markNew, type News } from '../pages/hub';

export const news: News = {
  gift: TodayOpenType.SPRING_GIFT,
  shop: TodayOpenType.SPRING_SHOP,
  told: MainCmd.REDPOINT_SPRING,
};

/** The name of what a button leads to is a picture. */
export function nameEntry(screen: BaseRender, { nameLoader }: { nameLoader: GLoader }, number: number): void {
  screen.textureMgr.addGLoader(nameLoader, Paths.getWordImg(`txt_newyear_0${number}`));
}

const GAME = ModuleId.ActGameModule;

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
      [ui.btn_game, GAME],
      [ui.btn_task, ModuleId.SpringTaskModule],
      [ui.btn_collect, ModuleId.SpringCollectModule],
    ] as const;
    for (const [page, [button]] of leads.entries()) {
      button.status.selectedIndex = page;
      button.redPoint.visible = false;
      nameEntry(this, button, page + 1);
    }
    nameEntry(this, ui.btn_card, leads.length + 1);
    leadOn(this, ui, GAME, [...leads, [ui.btn_card, ModuleId.SpringCardModule]]);
    markNew(this, ui, news);
    this.showTime(ui.timeLab, (seconds) => clientText(Words.eventTimeLeft) + TimeUtil.secondsToWordHMS(seconds));
    controllers.events.getActivityItem(activityId);
  }
}
