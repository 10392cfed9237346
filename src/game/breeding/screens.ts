import type { Feature } from '../../core/session/feature';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { defineScreen, screensIn } from '../../core/ui/screen/screen';
import { CultivateMediator } from './cultivate';
import { CultivateShopMediator } from './cultivateShop';
import { HarvestMediator } from './harvestCard';
import { CultivateTipMediator, FlowerAlertMediator, VaseAlertMediator } from './news';
import { TechnologMediator } from './technolog';

const screen = screensIn({ package: 'cultivate' });

const screens = [
  screen(ModuleId.CultivateModule, 'cultivate', CultivateMediator, { background: 'peiyu.png', autoDispose: true }),
  screen(ModuleId.HarvestModle, 'cultivateSucess', HarvestMediator, { animation: 'none', autoDispose: true }),
  screen(ModuleId.FlowerAlertModule, 'flowerAlert', FlowerAlertMediator, {
    onClosed: () => Mgr.data.User.levelUp.showLoginReward(),
  }),
  screen(ModuleId.VaseAlertModule, 'vaseAlert', VaseAlertMediator),
  screen(ModuleId.CultivateTipModule, 'cultivateCompleteTip', CultivateTipMediator, { title: 'alert_head' }),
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
