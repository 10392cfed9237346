import { Mgr } from '../../../core/session/locator/mgr';

/** The garden shows again what it wears, with its people and the buttons over it. */
export function leaveDressPreview(): void {
  Mgr.data.Scene.resetAllDress();
  Mgr.sceneView.updateDresses();
  Mgr.startModule.mainView?.showButtonsTop();
  Mgr.actor.showNpc();
}
