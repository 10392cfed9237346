import type { Feature } from '../../core/session/feature';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { defineScreen } from '../../core/ui/screen/screen';
import { CollectMediator } from './collector/collect';
import { SuperOrderMediator, SuperOrderRewardMediator, SuperOrderTipMediator } from './screens/challenge';
import { OrderNPCMediator } from './screens/customerOrder';
import { OrderShopMediator } from './screens/flowerMarket';
import { OrderMediator } from './screens/flowerOrder';
import { NewRoleMediator } from './unlocks/newFace';
import { NewFunMediator } from './unlocks/newPlace';

const order = { package: 'order', autoDispose: true } as const;
const news = { package: 'main', autoDispose: true, openSound: 'Sound_Upgrade_02' } as const;

const screens = [
  defineScreen({
    id: ModuleId.OrderModule,
    ...order,
    component: 'orderView',
    title: 'title_dadAduror2',
    mediator: OrderMediator,
  }),
  defineScreen({
    id: ModuleId.OrderNPCModule,
    ...order,
    component: 'orderNpcView',
    title: 'title_order',
    mediator: OrderNPCMediator,
  }),
  defineScreen({
    id: ModuleId.OrderShopModule,
    ...order,
    component: 'orderShopView',
    title: 'title_order',
    mediator: OrderShopMediator,
  }),
  defineScreen({
    id: ModuleId.SuperOrderModule,
    ...order,
    component: 'superOrderView',
    title: 'title_blue',
    mediator: SuperOrderMediator,
  }),
  defineScreen({
    id: ModuleId.SuperOrderRewardModule,
    ...order,
    component: 'superOrderRewardView',
    title: 'title_rob2',
    mediator: SuperOrderRewardMediator,
  }),
  defineScreen({
    id: ModuleId.SuperOrderTipModule,
    ...order,
    component: 'superOrderTipView',
    mediator: SuperOrderTipMediator,
  }),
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
