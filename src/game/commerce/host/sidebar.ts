import type { ttSiderbar } from '../../../../interface/ttview';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { hostExtras } from '../../../core/platform/hosts/extras';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { settingItems } from '../../../core/session/records/setting';
import { TodayOpenType } from '../../../core/session/settings/names';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { fitDialog } from '../../../core/ui/screen/fitDialog';
import type { Bound } from '../../../engine/toolkit/bound';
import { rewardList, showReward } from '../../../widgets/rewards';
import { sidebarDay } from './rules';

const [SIDEBAR, DESKTOP] = [0, 1];
const TAKE = Words.claim;
const TAKEN = Words.claimed;

/** The rewards for coming in by the host's sidebar, and for the game's icon on the desktop. */
export class TtSliderBarMediator extends BaseRender<Bound<typeof ttSiderbar>> {
  private rewards!: ItemListRender<any>;
  private page = SIDEBAR;

  override awake(): void {
    super.awake();
    const { ui } = this;
    const { sidebar, shortcut } = hostExtras();
    this.page = SIDEBAR;
    this.textureMgr.addPanelBg(ui.imgLoader, 'tt_sbarbg.png');
    ui.tab_desk.txt_tab.text = '添加桌面';
    ui.tab_slider.txt_tab.text = '侧边栏';
    const { iconImg, rewardLab } = ui;
    showReward(this, { iconImg, rewardLab }, settingItems('DesktopReward')[0]);
    ui.btn_get2.visible = false;
    this.rewards = rewardList(this, ui.rewardList);
    this.addClickEvent(ui.btn_look, () => sidebar?.open());
    this.addClickEvent(ui.btn_get, () => controllers.main.getTTSliderBarRewardRequest2());
    this.addClickEvent(
      ui.btn_add,
      () => void shortcut?.add().then(() => Mgr.module.isOpen(this.moduleId) && this.draw()),
    );
    this.addClickEvent(ui.btn_get2, () => {
      if (!Mgr.data.User.isDesktopTaken) controllers.main.getTTCollectRewardRequest();
    });
    this.addClickEvent(ui.tab_slider, () => this.turn(SIDEBAR));
    this.addClickEvent(ui.tab_desk, () => this.turn(DESKTOP));
    this.listen(MainCmd.GET_TT_REWARD, this.draw);
    this.listen(MainCmd.GET_TT_REWARD2, this.onDesktopReward);
    this.listen(MainCmd.UPDATE_TT_VIEW, this.draw);
    // Phones of this kind have no such icons.
    const hasTabs = shortcut !== undefined && !Mgr.plat.platform.isIos;
    for (const part of [ui.tab_desk, ui.tab_slider, ui.tab_track]) part.visible = hasTabs;
    fitDialog(ui, ui.tabs, hasTabs ? ui.tabs.height : 0, 0);
    this.turn(SIDEBAR);
    Mgr.local.addTodayOpen(TodayOpenType.TT_SLIDER);
  }

  private turn(page: number): void {
    const { tab_slider, tab_desk, show } = this.ui;
    this.page = page;
    show.selectedIndex = page;
    tab_slider.c1.selectedIndex = page === SIDEBAR ? 0 : 1;
    tab_desk.c1.selectedIndex = page === DESKTOP ? 0 : 1;
    this.draw();
  }

  private draw(): void {
    if (this.page === SIDEBAR) this.drawSidebar();
    else this.drawDesktop();
  }

  private drawSidebar(): void {
    const { btn_get, btn_look, des3Lab } = this.ui;
    const { isSidebarTaken: isTaken, ttSliderRewardDays } = Mgr.data.User;
    const canTake = !isTaken && hostExtras().sidebar?.isOrigin === true;
    btn_get.text = clientText(isTaken ? TAKEN : TAKE);
    btn_get.visible = isTaken || canTake;
    btn_get.enabled = canTake;
    btn_look.visible = !btn_get.visible;
    des3Lab.text = isTaken ? '明日可领取' : '今日可领取';
    this.rewards.render(Mgr.cfg.row('TtSidebarReward', sidebarDay(ttSliderRewardDays))?.rewardItems ?? []);
  }

  private drawDesktop(): void {
    const { btn_add, btn_get2 } = this.ui;
    btn_get2.text = clientText(Mgr.data.User.isDesktopTaken ? TAKEN : TAKE);
    // The latest answer counts. Without one it goes by the reward.
    void hostExtras()
      .shortcut?.exists()
      .then((exists) => {
        if (!Mgr.module.isOpen(this.moduleId)) return;
        btn_get2.visible = exists ?? Mgr.data.User.isDesktopTaken;
        btn_add.visible = !btn_get2.visible;
      });
  }

  private onDesktopReward(): void {
    Mgr.startModule.mainMediator?.updateTTRedpoint();
    this.draw();
  }
}
