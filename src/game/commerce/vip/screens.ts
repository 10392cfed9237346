import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { VIPMediator } from './vipCard';
import { VipPrivilegeMediator } from './vipPrivileges';
import { VIPShopBuyMediator, VIPShopMediator } from './vipShop';

const base = { autoDispose: true } as const;

const screens = [
  defineScreen({
    ...base,
    id: ModuleId.VIPModule,
    package: 'main',
    component: 'vipView',
    title: 'title_dadAduror2',
    mediator: VIPMediator,
    onClosed: () => Mgr.data.User.levelUp.showLoginReward(),
  }),
  defineScreen({
    ...base,
    id: ModuleId.VipPrivilegeModule,
    package: 'main',
    component: 'vipPrivilegeView',
    mediator: VipPrivilegeMediator,
    onClosed: () => Mgr.startModule.checkNext(),
  }),
  defineScreen({
    ...base,
    id: ModuleId.VIPShopModule,
    package: 'vipshop',
    component: 'vipShopView',
    title: 'title_cultiveShop',
    mediator: VIPShopMediator,
  }),
  defineScreen({
    ...base,
    id: ModuleId.VIPShopBuyModule,
    package: 'common',
    component: 'comBuyView',
    mediator: VIPShopBuyMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
