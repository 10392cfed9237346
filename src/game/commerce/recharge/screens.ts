import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { ChooseGiftMediator } from './chooseGift';
import { RechargeMediator } from './rechargeList';

const screens = [
  defineScreen({
    id: ModuleId.RechargeModule,
    package: 'recharge',
    component: 'rechargeView',
    title: 'title_cultiveShop',
    autoDispose: true,
    mediator: RechargeMediator,
  }),
  defineScreen({
    id: ModuleId.ChooseGiftModule,
    package: 'recharge',
    component: 'rechargeChooseView',
    title: 'title_dadAduror2',
    autoDispose: true,
    mediator: ChooseGiftMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
