import type { Feature } from '../../core/session/feature';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { defineScreen, screensIn } from '../../core/ui/screen/screen';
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
const screen = screensIn({ package: 'main', autoDispose: true });

const screens = [
  defineScreen({ id: ModuleId.AlertModule, ...alert }),
  defineScreen({ id: ModuleId.CAlertModule, ...alert }),
  screen(ModuleId.RewardAlertModule, 'rewardAlertView', RewardAlertMediator, { title: 'title_rob2' }),
  defineScreen({
    id: ModuleId.FlowerRewardModule,
    package: 'cultivate',
    component: 'flowerReward',
    title: 'title_rob2',
    autoDispose: true,
    mediator: FlowerRewardMediator,
  }),
  screen(ModuleId.ItemAlertModule, 'itemAlertView', ItemAlertMediator),
  screen(ModuleId.ItemSourceModule, 'sourcePathView', ItemSourceMediator),
  screen(ModuleId.ShowFlowerModule, 'showFlowerView', ShowFlowerMediator, { title: 'title_dadAduror2' }),
  screen(ModuleId.HelpModule, 'helpView', HelpMediator, { title: 'title_dadAduror2' }),
  screen(ModuleId.InputNumModule, 'InputNumView', InputNumMediator),
  screen(ModuleId.PayTypeSelectModule, 'payTypeSelectUi', PayTypeSelectMediator),
];

export const later: Feature = { screens };

declare module '../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
