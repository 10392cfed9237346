import { LayerManager } from '../../../src/core/ui/layers/layerManager';
import { Sprite } from '../../../src/engine/display/sprite';
import { stage } from '../../../src/engine/display/stage';

/** How far it reaches over the edges, for panels that move or shake. */
const [BESIDE, ABOVE] = [100, 400];

/** Darkens all that lies below a panel and takes its touches. */
export class PanelMaskBackground extends Sprite {
  constructor(alpha = 0.7) {
    super();
    this.touchEnabled = true;
    this.touchChildren = false;
    this.setGrayMaskAlpha(alpha);
    stage.on('resize', this.resizeBackground, this);
    this.resizeBackground();
  }

  setGrayMaskAlpha(alpha = 0.7): void {
    this.alpha = alpha;
  }

  resizeBackground(): void {
    const { stageLogicWidth: width, logicHeight: height, stageLeftBorder } = LayerManager.instance;
    this.graphics
      .clear()
      .drawRect(-stageLeftBorder - BESIDE, -ABOVE, width + 4 * BESIDE, height + 2 * ABOVE, '#000000');
    this.size(width, height);
  }

  override destroy(withChildren = true): void {
    stage.off('resize', this.resizeBackground, this);
    super.destroy(withChildren);
  }
}
