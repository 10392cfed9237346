import { stage } from '../../../engine/display/stage';
import type { GComponent } from '../../../engine/toolkit/component';
import { LayerManager } from '../../ui/layers/layerManager';
import { StageUtil } from '../../ui/layers/stageUtil';

/** Keeps what fills the design area in the middle of the window, also when somebody turns his phone. */
export function keepInMiddle(form: GComponent, placed?: () => void): void {
  const place = () => {
    if (form.isDisposed) {
      stage.off('resize', place);
      return;
    }
    form.setXY((StageUtil.stageWidth - StageUtil.DESIGN_WIDTH) / 2, (StageUtil.stageHeight - form.height) / 2);
    placed?.();
  };
  stage.on('resize', place);
  place();
}

export function showForm(form: GComponent, placed?: () => void): void {
  keepInMiddle(form, placed);
  LayerManager.instance.get2dLayerByType('loading')?.addChild(form.displayObject);
}
