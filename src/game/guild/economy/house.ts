import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { GComponent } from '../../../engine/toolkit/component';

/** A house of the guild: whoever closes it stands before all of them again. */
export class HouseRender<UI extends GComponent = any> extends BaseRender<UI> {
  override closeMe(): void {
    super.closeMe();
    Mgr.module.openModule(ModuleId.GuildBuildModule);
  }
}
