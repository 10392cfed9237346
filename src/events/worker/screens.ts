import { ActAndFunType } from '../../config/ids';
import { clientText } from '../../framework/text/clientTexts';
import { TimeUtil } from '../../framework/time/timeUtil';
import { CommonUtil } from '../../hud/render/commonUtil';
import { countDown } from '../../hud/widgets/countDown';
import type { Feature } from '../../session/feature';
import { Mgr } from '../../session/locator/mgr';
import { RechargePage } from '../../session/records/kinds';
import { TodayOpenType } from '../../session/settings/names';
import { ActivityCmd, MainCmd } from '../../ui/notify/names';
import type { BaseRender } from '../../ui/screen/baseRender';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';
import { type Dress, exchangePage, giftPage, spendingPage, taskPage } from '../pages/lists';
import { WorkerCardMediator } from './draw';
import { WorkerMediator } from './hub';
import { WorkerItem } from './plan';

const F = ActAndFunType;

/** Shows how much the player has of what counts on a page, which he has seen for today. */
const purse =
  (itemId: number, flag: string): Dress =>
  (page, ui) => {
    CommonUtil.renderLoader(page.textureMgr, ui.iconLoader, itemId, false);
    const draw = () => {
      ui.countLab.text = String(Mgr.data.GetItemCount(itemId));
    };
    for (const told of [MainCmd.EXCHANGE_UPDATE, ActivityCmd.CARD_UPDATE]) page.listen(told, draw);
    draw();
    Mgr.local.AddTodayOpen(flag);
    page.dispatch(MainCmd.REDPOINT_WORKER);
  };

/** Tells when the day's things begin anew. */
function tellMidnight(page: BaseRender, label: { text: string }): void {
  const words = (seconds: number) => clientText('CN_386', TimeUtil.SecondsToHMS(seconds));
  countDown(page, label, TimeUtil.DayZeroTime(0), words, () => tellMidnight(page, label));
}

const gifts: Dress = (page, ui, activity) => {
  purse(WorkerItem.ticket, TodayOpenType.WORKER_GIFT)(page, ui, activity);
  tellMidnight(page, ui.desLab);
};

const of = (id: number, component: string) => ({ id, package: 'worker', component, autoDispose: true });

export const later: Feature = {
  screens: [
    defineScreen({ ...of(ModuleId.WorkerModule, 'workerView'), mediator: WorkerMediator }),
    defineScreen({ ...of(ModuleId.WorkerCardModule, 'workerCardView'), mediator: WorkerCardMediator }),
    defineScreen({
      ...of(ModuleId.WorkerGiftModule, 'workerGiftView'),
      mediator: giftPage(F.WORKER, RechargePage.WORKER, gifts),
    }),
    defineScreen({
      ...of(ModuleId.WorkerShopModule, 'workerShopView'),
      mediator: exchangePage(F.WORKER, purse(WorkerItem.badge, TodayOpenType.WORKER_SHOP)),
    }),
    defineScreen({
      ...of(ModuleId.WorkerTaskModule, 'workerTaskView'),
      mediator: taskPage(F.WORKER, (page, ui) => tellMidnight(page, ui.desLab)),
    }),
    defineScreen({ ...of(ModuleId.WorkerRewardModule, 'workerRewardView'), mediator: spendingPage(F.ACT_Reward) }),
  ],
};
