import type { GComponent } from '../../../engine/toolkit/component';
import { BaseRender } from '../../ui/screen/baseRender';
import type { MainController } from './mainController';

/** Base of the screens whose requests go through the main controller. */
export class MainRender<UI extends GComponent = any, Data = unknown> extends BaseRender<UI, Data> {
  declare controller: MainController;

  override getControllerName(): 'MainController' {
    return 'MainController';
  }
}
