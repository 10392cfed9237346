import { Mgr } from '../../session/locator/mgr';
import type { GComponent } from '../../toolkit/component';
import { ModuleId } from '../../ui/screen/moduleId';
import { GuildRender } from '../guildRender';

/** A house of the guild: whoever closes it stands before all of them again. */
export class HouseRender<UI extends GComponent = any> extends GuildRender<UI> {
  override closeMe(): void {
    super.closeMe();
    Mgr.module.openModule(ModuleId.GuildBuildModule);
  }
}
