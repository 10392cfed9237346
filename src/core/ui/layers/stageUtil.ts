import { stage } from '../../../engine/display/stage';
import { AppEnvironment } from '../../framework/environment';
import { LayerManager } from './layerManager';

/** The size of what the player sees, in design units. */
export const StageUtil = {
  stage,
  DESIGN_WIDTH: AppEnvironment.STAGE_DESIGN_WIDTH,
  DESIGN_HEIGHT: AppEnvironment.STAGE_DESIGN_HEIGHT,

  get stageWidth(): number {
    return LayerManager.instance.logicWidth;
  },

  get stageHeight(): number {
    return LayerManager.instance.logicHeight;
  },
};
