import type { dressSelectView } from '../../interface/shopdress';
import type { Bound } from '../toolkit/bound';
import { StageUtil } from '../ui/layers/stageUtil';
import { FguiView } from '../ui/screen/fguiView';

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
