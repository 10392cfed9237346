import { serverTime } from '../core/framework/time/serverTime';
import type { Ms } from '../core/framework/time/units';
import type { BaseRender } from '../core/ui/screen/baseRender';

/** What is offered here is over at this server time: the screen goes with it. */
export function closeAt(screen: BaseRender, end: Ms): void {
  screen.every(1000, () => end <= serverTime() && screen.closeMe());
}
