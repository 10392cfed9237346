import type { Feature } from '../../core/session/feature';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { screensIn } from '../../core/ui/screen/screen';
import { leaveDressPreview } from '../hud/dialogs/leaveDressPreview';
import { DressMediator } from './dress';
import { DressAlertMediator } from './dressAlert';
import { DressView } from './dressView';
import { DressHelpMediator, DressUpgradeMediator } from './levels';
import { SuitPreviewMediator } from './suitPreview';
import { ToftBuyMediator } from './toftBuy';
import { ToftSuitMediator } from './toftSuit';

const screen = screensIn({ package: 'shopdress' });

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
  screen(ModuleId.DressModule, 'dressSelectView', DressMediator, {
    mask: false,
    animation: 'none',
    view: DressView,
    ...whilePreviewing,
  }),
  screen(ModuleId.SuitPreviewModule, 'suitPreviewView', SuitPreviewMediator, { mask: false, ...whilePreviewing }),
  screen(ModuleId.ToftSuitModule, 'toftSuitView', ToftSuitMediator, { title: 'title_suit' }),
  screen(ModuleId.ToftBuyModule, 'toftBuyAlertView', ToftBuyMediator, { title: 'title_dadAduror2', autoDispose: true }),
  screen(ModuleId.DressHelpModule, 'shopDressHelpView', DressHelpMediator),
  screen(ModuleId.DressUpgradeModule, 'dressUpgradeView', DressUpgradeMediator, { title: 'title_dadAduror2' }),
  screen(ModuleId.DressAlertModule, 'dressAlertView', DressAlertMediator, { title: 'title_rob3' }),
];

export const later: Feature = { screens };

declare module '../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
