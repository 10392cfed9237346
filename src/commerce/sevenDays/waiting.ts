/*
 * Shows or hides a waiting box and runs its countdown along with it.
 */
import type { timeTip } from '../../../interface/common';
import { TimeUtil } from '../../framework/time/timeUtil';
import { countDown, stopCountDown } from '../../hud/widgets/countDown';
import type { Bound } from '../../toolkit/bound';
import type { BaseRender } from '../../ui/screen/baseRender';

/** The day that comes next tells how long it will take. */
export function showWaiting(screen: BaseRender, box: Bound<typeof timeTip>, isNext: boolean, over: () => void): void {
  box.visible = isNext;
  // Both branches use the same screen and label, so a box that is no longer next also ends its
  // countdown.
  if (isNext) countDown(screen, box.timeLab, TimeUtil.DayZeroTime(0), TimeUtil.SecondsToHMS, over);
  else stopCountDown(screen, box.timeLab);
}
