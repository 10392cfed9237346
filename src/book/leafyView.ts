import type { GComponent } from '../toolkit/component';
import type { GObject } from '../toolkit/object';
import { halve } from '../ui/layers/layerFit';
import { StageUtil } from '../ui/layers/stageUtil';
import { FguiView } from '../ui/screen/fguiView';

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
