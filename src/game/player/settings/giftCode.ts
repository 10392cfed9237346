import type { codeExchangeView } from '../../../../interface/main';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { unlockAllFlowers } from '../../../widgets/render/debug';

/** What makers of the game can do from here, by the first letter of what they type. */
const shortcuts: Record<string, ((rest: string) => void) | undefined> = {
  '?'(wayId) {
    Mgr.way.goto(Number(wayId));
    Mgr.module.closeModule(ModuleId.CodeModule);
    Mgr.module.closeModule(ModuleId.PersonalInfoModule);
  },
  '!': (animation) => Mgr.module.openModule(ModuleId.AnimationModule, animation),
  '#': (moduleId) => Mgr.module.openModule(Number(moduleId)),
  _: () => unlockAllFlowers(),
};

/** Takes a code and sends it in. What it stands for flies to the player when the answer comes. */
export class CodeMediator extends BaseRender<Bound<typeof codeExchangeView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    this.addClickEvent(ui.btn_sure, this.onSureClick);
  }

  private onSureClick(): void {
    const { codeInput } = this.ui;
    const code = codeInput.text;
    const shortcut = PlatformConfig.isOpenGM && shortcuts[code[0]];
    if (shortcut) shortcut(code.slice(1));
    else if (code) {
      controllers.main.codeExchange(code);
      codeInput.text = '';
    }
  }
}
