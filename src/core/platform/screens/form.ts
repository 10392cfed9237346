import type { GComponent } from '../../../engine/toolkit/component';
import { LayerManager } from '../../ui/layers/layerManager';
import { StageUtil } from '../../ui/layers/stageUtil';

/** Shows a form that fills the design area, in the middle of the window. */
export function showForm(form: GComponent): void {
  form.setXY((StageUtil.stageWidth - StageUtil.DESIGN_WIDTH) / 2, (StageUtil.stageHeight - form.height) / 2);
  LayerManager.instance.get2dLayerByType('loading')?.addChild(form.displayObject);
}
