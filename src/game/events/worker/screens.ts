import { ActAndFunType } from '../../../core/config/ids';
import type { Feature } from '../../../core/session/feature';
import { RechargePage } from '../../../core/session/records/kinds';
import { TodayOpenType } from '../../../core/session/settings/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { type Label, type Purse, purse, tellMidnight, untilMidnight } from '../pages/dresses';
import { type Dress, exchangePage, giftPage, spendingPage, taskPage } from '../pages/lists';
import { WorkerCardMediator } from './draw';
import { WorkerMediator } from './hub';
import { WorkerItem } from './plan';

const F = ActAndFunType;

const gifts: Dress<Purse & { desLab: Label }> = (page, ui, activity) => {
  purse(WorkerItem.ticket, TodayOpenType.WORKER_GIFT, 'REDPOINT_WORKER')(page, ui, activity);
  untilMidnight(page, ui.desLab);
};

const inWorkshop = { package: 'worker', autoDispose: true } as const;

const screens = [
  defineScreen({ ...inWorkshop, id: ModuleId.WorkerModule, component: 'workerView', mediator: WorkerMediator }),
  defineScreen({
    ...inWorkshop,
    id: ModuleId.WorkerCardModule,
    component: 'workerCardView',
    mediator: WorkerCardMediator,
  }),
  defineScreen({
    ...inWorkshop,
    id: ModuleId.WorkerGiftModule,
    component: 'workerGiftView',
    mediator: giftPage(F.WORKER, RechargePage.WORKER, gifts),
  }),
  defineScreen({
    ...inWorkshop,
    id: ModuleId.WorkerShopModule,
    component: 'workerShopView',
    mediator: exchangePage(F.WORKER, purse(WorkerItem.badge, TodayOpenType.WORKER_SHOP, 'REDPOINT_WORKER')),
  }),
  defineScreen({
    ...inWorkshop,
    id: ModuleId.WorkerTaskModule,
    component: 'workerTaskView',
    mediator: taskPage(F.WORKER, tellMidnight),
  }),
  defineScreen({
    ...inWorkshop,
    id: ModuleId.WorkerRewardModule,
    component: 'workerRewardView',
    mediator: spendingPage(F.ACT_Reward),
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
