import { halve } from '../../core/ui/layers/layerFit';
import { StageUtil } from '../../core/ui/layers/stageUtil';
import { FguiView } from '../../core/ui/screen/fguiView';
import type { GComponent } from '../../engine/toolkit/component';
import type { GObject } from '../../engine/toolkit/object';

const HEDGE = 350;

/** Leaves hang from the top of the window, and a hedge grows at its foot. */
export class LeafyView extends FguiView<GComponent & { bg_up: GObject; bg_down: GObject }> {
  override onResize(): void {
    super.onResize();
    const { stageHeight, DESIGN_HEIGHT } = StageUtil;
    this.view.bg_up.y = halve(DESIGN_HEIGHT - stageHeight);
    this.view.bg_down.y = stageHeight - HEDGE;
  }
}
