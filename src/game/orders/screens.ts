import type { Feature } from '../../core/session/feature';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { defineScreen, screensIn } from '../../core/ui/screen/screen';
import { CollectMediator } from './collector/collect';
import { SuperOrderMediator, SuperOrderRewardMediator, SuperOrderTipMediator } from './screens/challenge';
import { OrderNPCMediator } from './screens/customerOrder';
import { OrderShopMediator } from './screens/flowerMarket';
import { OrderMediator } from './screens/flowerOrder';
import { NewRoleMediator } from './unlocks/newFace';
import { NewFunMediator } from './unlocks/newPlace';

const screen = screensIn({ package: 'order', autoDispose: true });
const news = { package: 'main', autoDispose: true, openSound: 'Sound_Upgrade_02' } as const;

const screens = [
  screen(ModuleId.OrderModule, 'orderView', OrderMediator, { title: 'title_dadAduror2' }),
  screen(ModuleId.OrderNPCModule, 'orderNpcView', OrderNPCMediator, { title: 'title_order' }),
  screen(ModuleId.OrderShopModule, 'orderShopView', OrderShopMediator, { title: 'title_order' }),
  screen(ModuleId.SuperOrderModule, 'superOrderView', SuperOrderMediator, { title: 'title_blue' }),
  screen(ModuleId.SuperOrderRewardModule, 'superOrderRewardView', SuperOrderRewardMediator, { title: 'title_rob2' }),
  screen(ModuleId.SuperOrderTipModule, 'superOrderTipView', SuperOrderTipMediator),
  defineScreen({
    id: ModuleId.CollectModule,
    package: 'collect',
    component: 'collectView',
    title: 'title_collect',
    autoDispose: true,
    mediator: CollectMediator,
  }),
  defineScreen({ id: ModuleId.NewFunModule, ...news, component: 'newfunView', mediator: NewFunMediator }),
  defineScreen({
    id: ModuleId.NewRoleModule,
    ...news,
    component: 'newroleView',
    title: 'title_red2',
    mediator: NewRoleMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
