import { stage } from '../../../engine/display/stage';
import { AppEnvironment } from '../../framework/environment';
import { LayerManager } from './layerManager';

/** Windows taller than this keep their top free for what lies in the glass. */
const TALL = 1.78;
const TALL_TOP = 50;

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

  /** Where the main screen's resources begin. */
  get topY(): number {
    return StageUtil.stageHeight / StageUtil.stageWidth > TALL ? TALL_TOP : 0;
  },
};
