import type { workerBtn, workerView } from '../../../../interface/worker';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { isNewToday } from '../../../core/session/dots';
import { Mgr } from '../../../core/session/locator/mgr';
import { TodayOpenType } from '../../../core/session/settings/names';
import { MainCmd } from '../../../core/ui/notify/names';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { partOf } from '../../../widgets/rewards';
import { leadToGame } from '../../minigames/activity/entrance';
import { EventPage } from '../pages/eventPage';

type Button = Bound<typeof workerBtn>;

/** What leads on, with its words: in the order of the buttons' pages. */
const ENTRIES = [
  ['btn_gift', Words.festivalPacks],
  ['btn_shop', Words.badgeMarket],
  ['btn_task', Words.festivalTasks],
  ['btn_reward', Words.rechargeGifts],
  ['btn_game', Words.growingFlowers],
] as const;
type Entries = Record<'btn_gift' | 'btn_shop', Button> & { [N in (typeof ENTRIES)[number][0]]?: Button };

/** The gift packs and the shop are new until they have been looked at today. */
export function showEntries(screen: BaseRender, entries: Entries): void {
  for (const [page, [name, words]] of ENTRIES.entries()) {
    const button = partOf<Button>(entries, name);
    if (!button) continue;
    button.show.selectedIndex = page;
    button.nameLab.text = clientText(words);
  }
  const draw = () => {
    entries.btn_gift.redPoint.visible = isNewToday(TodayOpenType.WORKER_GIFT);
    entries.btn_shop.redPoint.visible = isNewToday(TodayOpenType.WORKER_SHOP);
  };
  screen.listen(MainCmd.REDPOINT_WORKER, draw);
  draw();
}

/** Leads to all that the festival has. */
export class WorkerMediator extends EventPage<Bound<typeof workerView>> {
  protected readonly functionId = ActAndFunType.WORKER;

  protected begin(activity: Cfg<'Activity'>): void {
    const { ui, textureMgr } = this;
    const { activityId } = activity;
    textureMgr.addPanelBg(ui.bgLoader, 'bg_worker.jpg');
    textureMgr.addGLoader(ui.nameLoader, Paths.getWordImg('logo_event_05'));
    const leads = [
      [ui.btn_gift, ModuleId.WorkerGiftModule],
      [ui.btn_shop, ModuleId.WorkerShopModule],
      [ui.btn_task, ModuleId.WorkerTaskModule],
      [ui.btn_reward, ModuleId.WorkerRewardModule],
      [ui.btn_card, ModuleId.WorkerCardModule],
    ] as const;
    for (const [button, id] of leads) this.addClickEvent(button, () => Mgr.module.openModule(id));
    // These two belong to events of their own.
    ui.btn_reward.visible = Mgr.way.checkOpen(ActAndFunType.ACT_Reward);
    leadToGame(this, ui.btn_game, ModuleId.ActGameModule2);
    showEntries(this, ui);
    this.showTime(ui.timeLab, () => clientText(Words.festivalOpenNow));
    controllers.events?.getActivityItem(activityId);
  }
}
