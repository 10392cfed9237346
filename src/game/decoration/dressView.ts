import type { dressSelectView } from '../../../interface/shopdress';
import { StageUtil } from '../../core/ui/layers/stageUtil';
import { FguiView } from '../../core/ui/screen/fguiView';
import type { Bound } from '../../engine/toolkit/bound';

const PANEL = 412;

/** Takes the whole stage, so that its panel lies on the lower edge and the garden is seen above it. */
export class DressView extends FguiView<Bound<typeof dressSelectView>> {
  override onResize(): void {
    const { stageWidth, stageHeight } = StageUtil;
    const { uicontainer } = this.view;
    this.disObj.pos(0, 0);
    this.view.setXY(0, 0);
    this.view.setSize(stageWidth, stageHeight);
    uicontainer.setXY(0, stageHeight - PANEL);
    uicontainer.setSize(stageWidth, PANEL);
  }
}
