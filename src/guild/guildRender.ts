import type { GComponent } from '../toolkit/component';
import type { Controllers } from '../ui/mvc/controllerMgr';
import { BaseRender } from '../ui/screen/baseRender';

export type GuildController = Controllers['GuildController'];

/** Base of the screens whose requests go through the guild's controller. */
export class GuildRender<UI extends GComponent = any, Data = any> extends BaseRender<UI, Data> {
  declare controller: GuildController;

  override getControllerName(): 'GuildController' {
    return 'GuildController';
  }
}
