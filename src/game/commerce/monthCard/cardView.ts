import type { bigMonthCardView } from '../../../../interface/bigmonthcard';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import { FguiView } from '../../../core/ui/screen/fguiView';
import type { Bound } from '../../../engine/toolkit/bound';

/** The head stays at the upper edge of the window, the foot at the lower one, and the lists take what is between. */
export class CardView extends FguiView<Bound<typeof bigMonthCardView>> {
  override onResize(): void {
    const { view, disObj } = this;
    const { stageWidth, stageHeight } = StageUtil;
    view.bgImg.height = stageHeight;
    view.downBox.y = stageHeight - 237;
    view.img_line.height = stageHeight - 700;
    view.rewardList.height = stageHeight - 791;
    view.taskBg.height = stageHeight - 587;
    view.taskList.height = stageHeight - 700;
    disObj.pos((stageWidth - StageUtil.DESIGN_WIDTH) / 2, 0);
  }
}
