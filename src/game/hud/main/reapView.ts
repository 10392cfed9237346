import { Mgr } from '../../../core/session/locator/mgr';

/** Whatever is tapped on the main screen puts the harvest pop-up of the garden away. */
export function hideReapView(): void {
  Mgr.sceneView.hideReapView();
}
