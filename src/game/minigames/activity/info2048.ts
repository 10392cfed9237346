import type { happyGame2048InfoView } from '../../../../interface/happygame';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';

const STEPS = 10;

/** What the tiles of the growing flowers turn into, from the first to the last. */
export class HappyGame2048InfoMediator extends BaseRender<Bound<typeof happyGame2048InfoView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    this.textureMgr.addPanelBg(ui.bgLoader, 'bg_worker1.png');
    for (let step = 0; step < STEPS; step++) ui[`item${step as 0}`].show.selectedIndex = step;
  }
}
