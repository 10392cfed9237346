import type { Feature } from '../../core/session/feature';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { defineScreen } from '../../core/ui/screen/screen';
import { leaveDressPreview } from '../hud/dialogs/leaveDressPreview';
import { DressMediator } from './dress';
import { DressAlertMediator } from './dressAlert';
import { DressView } from './dressView';
import { DressHelpMediator, DressUpgradeMediator } from './levels';
import { SuitPreviewMediator } from './suitPreview';
import { ToftBuyMediator } from './toftBuy';
import { ToftSuitMediator } from './toftSuit';

const inShop = { package: 'shopdress' } as const;

/** While the garden is tried on, it stands there alone, and its taps do nothing. */
const whilePreviewing = {
  onOpened() {
    Mgr.startModule.mainView?.hideButtonsTop();
    Mgr.actor.hideNpc();
    Mgr.scene.isPreviewSuit = true;
  },
  onClosed() {
    leaveDressPreview();
    Mgr.scene.isPreviewSuit = false;
  },
};

const screens = [
  defineScreen({
    id: ModuleId.DressModule,
    ...inShop,
    component: 'dressSelectView',
    mask: false,
    animation: 'none',
    view: DressView,
    mediator: DressMediator,
    ...whilePreviewing,
  }),
  defineScreen({
    id: ModuleId.SuitPreviewModule,
    ...inShop,
    component: 'suitPreviewView',
    mask: false,
    mediator: SuitPreviewMediator,
    ...whilePreviewing,
  }),
  defineScreen({
    id: ModuleId.ToftSuitModule,
    ...inShop,
    component: 'toftSuitView',
    title: 'title_suit',
    mediator: ToftSuitMediator,
  }),
  defineScreen({
    id: ModuleId.ToftBuyModule,
    ...inShop,
    component: 'toftBuyAlertView',
    title: 'title_dadAduror2',
    autoDispose: true,
    mediator: ToftBuyMediator,
  }),
  defineScreen({
    id: ModuleId.DressHelpModule,
    ...inShop,
    component: 'shopDressHelpView',
    mediator: DressHelpMediator,
  }),
  defineScreen({
    id: ModuleId.DressUpgradeModule,
    ...inShop,
    component: 'dressUpgradeView',
    title: 'title_dadAduror2',
    mediator: DressUpgradeMediator,
  }),
  defineScreen({
    id: ModuleId.DressAlertModule,
    ...inShop,
    component: 'dressAlertView',
    title: 'title_rob3',
    mediator: DressAlertMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
