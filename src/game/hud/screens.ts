import type { Feature } from '../../core/session/feature';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { defineScreen } from '../../core/ui/screen/screen';
import { AlertMediator } from './dialogs/alert';
import { FlowerRewardMediator } from './dialogs/flowerReward';
import { HelpMediator } from './dialogs/help';
import { InputNumMediator } from './dialogs/inputNum';
import { ItemAlertMediator } from './dialogs/itemAlert';
import { ItemSourceMediator } from './dialogs/itemSource';
import { PayTypeSelectMediator } from './dialogs/payType';
import { RewardAlertMediator } from './dialogs/rewardAlert';
import { ShowFlowerMediator } from './dialogs/showFlower';

const alert = { package: 'common', component: 'alertView', title: 'alert_head', mediator: AlertMediator } as const;
const inMain = { package: 'main', autoDispose: true } as const;

const screens = [
  defineScreen({ id: ModuleId.AlertModule, ...alert }),
  defineScreen({ id: ModuleId.CAlertModule, ...alert }),
  defineScreen({
    id: ModuleId.RewardAlertModule,
    ...inMain,
    component: 'rewardAlertView',
    title: 'title_rob2',
    mediator: RewardAlertMediator,
  }),
  defineScreen({
    id: ModuleId.FlowerRewardModule,
    package: 'cultivate',
    component: 'flowerReward',
    title: 'title_rob2',
    autoDispose: true,
    mediator: FlowerRewardMediator,
  }),
  defineScreen({ id: ModuleId.ItemAlertModule, ...inMain, component: 'itemAlertView', mediator: ItemAlertMediator }),
  defineScreen({
    id: ModuleId.ItemSourceModule,
    ...inMain,
    component: 'sourcePathView',
    mediator: ItemSourceMediator,
  }),
  defineScreen({
    id: ModuleId.ShowFlowerModule,
    ...inMain,
    component: 'showFlowerView',
    title: 'title_dadAduror2',
    mediator: ShowFlowerMediator,
  }),
  defineScreen({
    id: ModuleId.HelpModule,
    ...inMain,
    component: 'helpView',
    title: 'title_dadAduror2',
    mediator: HelpMediator,
  }),
  defineScreen({ id: ModuleId.InputNumModule, ...inMain, component: 'InputNumView', mediator: InputNumMediator }),
  defineScreen({
    id: ModuleId.PayTypeSelectModule,
    ...inMain,
    component: 'payTypeSelectUi',
    mediator: PayTypeSelectMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
