import type { happyGame2048InfoView } from '../../../../interface/happygame';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';

const STEPS = 10;

/** What the tiles of the growing flowers turn into, from the first to the last. */
export class HappyGame2048InfoMediator extends BaseRender<Bound<typeof happyGame2048InfoView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    this.textureMgr.addPanelBg(ui.bgLoader, 'bg_worker1.png');
    ui.titleLab.text = clientText(Words.CN_2377);
    for (let step = 0; step < STEPS; step++) ui[`item${step as 0}`].show.selectedIndex = step;
  }
}
