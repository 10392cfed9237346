import type { dressSelectView } from '../../../interface/shopdress';
import { StageUtil } from '../../core/ui/layers/stageUtil';
import { FguiView } from '../../core/ui/screen/fguiView';
import type { Bound } from '../../engine/toolkit/bound';

const PANEL = 412;
/** So far the points of the decoration stand below where the resources begin, which pay for it. */
const POINTS = 78;

/** Takes the whole stage, so that its panel lies on the lower edge and the garden is seen above it. */
export class DressView extends FguiView<Bound<typeof dressSelectView>> {
  override onResize(): void {
    const { stageWidth, stageHeight, topY } = StageUtil;
    const { uicontainer, pointsui } = this.view;
    this.disObj.pos(0, 0);
    this.view.setXY(0, 0);
    this.view.setSize(stageWidth, stageHeight);
    pointsui.y = topY + POINTS;
    uicontainer.setXY(0, stageHeight - PANEL);
    uicontainer.setSize(stageWidth, PANEL);
  }
}
