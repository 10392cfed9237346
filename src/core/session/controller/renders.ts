import type { GComponent } from '../../../engine/toolkit/component';
import type { Controllers } from '../../ui/mvc/controllerMgr';
import { BaseRender } from '../../ui/screen/baseRender';

/** Base of the screens of the recurring offers and the farm fight. */
export class OfferRender<UI extends GComponent = any, Data = unknown> extends BaseRender<UI, Data> {
  declare controller: Controllers['CommonActivityController'];

  override getControllerName(): 'CommonActivityController' {
    return 'CommonActivityController';
  }
}

/** Base of the screens of the events. */
export class EventRender<UI extends GComponent = any, Data = unknown> extends BaseRender<UI, Data> {
  declare controller: Controllers['ActivityController'];

  override getControllerName(): 'ActivityController' {
    return 'ActivityController';
  }
}
