import { ActAndFunType } from '../../../core/config/ids';
import type { Feature } from '../../../core/session/feature';
import { RechargePage } from '../../../core/session/records/kinds';
import { TodayOpenType } from '../../../core/session/settings/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { screensIn } from '../../../core/ui/screen/screen';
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

const screen = screensIn({ package: 'worker', autoDispose: true });

const screens = [
  screen(ModuleId.WorkerModule, 'workerView', WorkerMediator),
  screen(ModuleId.WorkerCardModule, 'workerCardView', WorkerCardMediator),
  screen(ModuleId.WorkerGiftModule, 'workerGiftView', giftPage(F.WORKER, RechargePage.WORKER, gifts)),
  screen(
    ModuleId.WorkerShopModule,
    'workerShopView',
    exchangePage(F.WORKER, purse(WorkerItem.badge, TodayOpenType.WORKER_SHOP, 'REDPOINT_WORKER')),
  ),
  screen(ModuleId.WorkerTaskModule, 'workerTaskView', taskPage(F.WORKER, tellMidnight)),
  screen(ModuleId.WorkerRewardModule, 'workerRewardView', spendingPage(F.ACT_Reward)),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
