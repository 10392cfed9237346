import { stage } from '../../../engine/display/stage';
import type { GComponent } from '../../../engine/toolkit/component';
import { keepFromMap } from '../input/keepFromMap';
import { SimpleView } from './simpleView';

/**
 * A pop-up over a unit of the map: placed in map pixels, and moving with the map. Presses and taps on it don't reach the
 * map, and the next tap on the map closes it.
 */
export class ScenePopupMediator<UI extends GComponent = any, Data = unknown> extends SimpleView<UI, Data> {
  isShown = false;

  constructor(packageName: string, component: string) {
    super(packageName, component, 'map');
  }

  override onCreated(): void {
    keepFromMap(this.disObj);
  }

  override showView(data?: Data): void {
    this.isShown = true;
    stage.turnPage(true);
    super.showView(data);
  }

  override hideView(): void {
    this.isShown = false;
    super.hideView();
  }
}
