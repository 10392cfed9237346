import type { Controllers } from '../../core/ui/mvc/controllerMgr';
import { BaseRender } from '../../core/ui/screen/baseRender';
import type { GComponent } from '../../engine/toolkit/component';

export type GuildController = Controllers['GuildController'];

/** Base of the screens whose requests go through the guild's controller. */
export class GuildRender<UI extends GComponent = any, Data = unknown> extends BaseRender<UI, Data> {
  declare controller: GuildController;

  override getControllerName(): 'GuildController' {
    return 'GuildController';
  }
}
