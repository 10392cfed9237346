import type { workerBtn, workerView } from '../../../../interface/worker';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { TodayOpenType } from '../../../core/session/settings/names';
import { MainCmd } from '../../../core/ui/notify/names';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { partOf } from '../../../widgets/rewards';
import { EventPage } from '../pages/eventPage';
import { leadOn, markNew } from '../pages/hub';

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

/** Names what leads on, and marks what is new. */
export function showEntries(screen: BaseRender, entries: Entries): void {
  for (const [page, [name, words]] of ENTRIES.entries()) {
    const button = partOf<Button>(entries, name);
    if (!button) continue;
    button.show.selectedIndex = page;
    button.nameLab.text = clientText(words);
  }
  markNew(screen, entries, {
    gift: TodayOpenType.WORKER_GIFT,
    shop: TodayOpenType.WORKER_SHOP,
    told: MainCmd.REDPOINT_WORKER,
  });
}

/** Leads to all that the festival has. */
export class WorkerMediator extends EventPage<Bound<typeof workerView>> {
  protected readonly functionId = ActAndFunType.WORKER;

  protected begin(activity: Cfg<'Activity'>): void {
    const { ui, textureMgr } = this;
    const { activityId } = activity;
    textureMgr.addPanelBg(ui.bgLoader, 'bg_worker.jpg');
    textureMgr.addGLoader(ui.nameLoader, Paths.getWordImg('logo_event_05'));
    leadOn(this, ui, ModuleId.ActGameModule2, [
      [ui.btn_gift, ModuleId.WorkerGiftModule],
      [ui.btn_shop, ModuleId.WorkerShopModule],
      [ui.btn_task, ModuleId.WorkerTaskModule],
      [ui.btn_reward, ModuleId.WorkerRewardModule],
      [ui.btn_card, ModuleId.WorkerCardModule],
    ]);
    showEntries(this, ui);
    ui.timeLab.text = clientText(Words.festivalOpenNow);
    controllers.events.getActivityItem(activityId);
  }
}
