import { ActAndFunType } from '../../../core/config/ids';
import type { Feature } from '../../../core/session/feature';
import { RechargePage } from '../../../core/session/records/kinds';
import { TodayOpenType } from '../../../core/session/settings/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { purse, untilMidnight } from '../pages/dresses';
import { type Dress, exchangePage, giftPage, spendingPage, taskPage } from '../pages/lists';
import { WorkerCardMediator } from './draw';
import { WorkerMediator } from './hub';
import { WorkerItem } from './plan';

const F = ActAndFunType;

const gifts: Dress = (page, ui, activity) => {
  purse(WorkerItem.ticket, TodayOpenType.WORKER_GIFT, 'REDPOINT_WORKER')(page, ui, activity);
  untilMidnight(page, ui.desLab);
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
      mediator: exchangePage(F.WORKER, purse(WorkerItem.badge, TodayOpenType.WORKER_SHOP, 'REDPOINT_WORKER')),
    }),
    defineScreen({
      ...of(ModuleId.WorkerTaskModule, 'workerTaskView'),
      mediator: taskPage(F.WORKER, (page, ui) => untilMidnight(page, ui.desLab)),
    }),
    defineScreen({ ...of(ModuleId.WorkerRewardModule, 'workerRewardView'), mediator: spendingPage(F.ACT_Reward) }),
  ],
};
