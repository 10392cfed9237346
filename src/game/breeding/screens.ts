import type { Feature } from '../../core/session/feature';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { defineScreen } from '../../core/ui/screen/screen';
import { CultivateMediator } from './cultivate';
import { CultivateShopMediator } from './cultivateShop';
import { HarvestMediator } from './harvestCard';
import { CultivateTipMediator, FlowerAlertMediator, VaseAlertMediator } from './news';
import { TechnologMediator } from './technolog';

const inHouse = { package: 'cultivate' } as const;

const screens = [
  defineScreen({
    id: ModuleId.CultivateModule,
    ...inHouse,
    component: 'cultivate',
    background: 'peiyu.png',
    autoDispose: true,
    mediator: CultivateMediator,
  }),
  defineScreen({
    id: ModuleId.HarvestModle,
    ...inHouse,
    component: 'cultivateSucess',
    animation: 'none',
    autoDispose: true,
    mediator: HarvestMediator,
  }),
  defineScreen({
    id: ModuleId.FlowerAlertModule,
    ...inHouse,
    component: 'flowerAlert',
    mediator: FlowerAlertMediator,
    onClosed: () => Mgr.data.User.checkFunOpen(),
  }),
  defineScreen({ id: ModuleId.VaseAlertModule, ...inHouse, component: 'vaseAlert', mediator: VaseAlertMediator }),
  defineScreen({
    id: ModuleId.CultivateTipModule,
    ...inHouse,
    component: 'cultivateCompleteTip',
    title: 'alert_head',
    mediator: CultivateTipMediator,
  }),
  defineScreen({
    id: ModuleId.CultivateShopModule,
    package: 'plantshop',
    component: 'plantShopView',
    title: 'title_cultiveShop',
    autoDispose: true,
    mediator: CultivateShopMediator,
  }),
  defineScreen({
    id: ModuleId.TechnologModule,
    package: 'technolog',
    component: 'technolog',
    title: 'title_rob',
    autoDispose: true,
    mediator: TechnologMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
