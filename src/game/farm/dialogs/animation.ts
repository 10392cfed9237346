import type { aniView } from '../../../../interface/main';
import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { Paths } from '../../../core/framework/assets/paths';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';

/** Two of the films have a frame of their own. */
const BREEDING = 'peiyushouce';
const ARRANGING = 'chahuashipin';

/** Shows a film that explains something. It can be closed when it has played. */
export class AnimationMediator extends BaseRender<Bound<typeof aniView>, string> {
  override awake(): void {
    super.awake();
    const { ui, openData: name } = this;
    this.textureMgr.addGLoader(ui.glass, Paths.getMainPath('glass'));
    ui.status.selectedIndex = name === BREEDING ? 1 : 0;
    this.textureMgr.addPanelBg(ui.bgLoader, name === ARRANGING ? 'ani_bg2.png' : 'ani_bg1.png');
    const goOn = () => Mgr.guide.show();
    Mgr.guide.hide();
    const player = BaseAnimation.create('skel');
    this.onRelease(() => {
      player.recover();
      goOn();
    });
    ui.btn_close.visible = false;
    player.play('animation', 1, () => {
      goOn();
      ui.btn_close.visible = true;
    });
    player.load(name);
    ui.show.addSprite(player, 0, 0);
  }
}
