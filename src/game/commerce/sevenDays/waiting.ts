import type { timeTip } from '../../../../interface/common';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown, stopCountDown } from '../../../widgets/countDown';

/** The day that comes next tells how long it will take. */
export function showWaiting(screen: BaseRender, box: Bound<typeof timeTip>, isNext: boolean): void {
  box.visible = isNext;
  if (isNext) countDown(screen, box.timeLab, TimeUtil.dayZeroTime(0));
  else stopCountDown(screen, box.timeLab);
}
