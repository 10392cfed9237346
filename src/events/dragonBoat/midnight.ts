import { clientText } from '../../framework/text/clientTexts';
import { TimeUtil } from '../../framework/time/timeUtil';
import { countDown } from '../../hud/widgets/countDown';
import type { GObject } from '../../toolkit/object';
import type { BaseRender } from '../../ui/screen/baseRender';

/** How long it is until the tasks and the limits of the shop begin anew. */
export function untilMidnight(screen: BaseRender, label: GObject & { text: string }): void {
  const words = (seconds: number) => clientText('CN_386', TimeUtil.SecondsToWordHMS(seconds));
  countDown(screen, label, TimeUtil.DayZeroTime(), words, () => untilMidnight(screen, label));
}
