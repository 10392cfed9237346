import { Mgr } from '../../../core/session/locator/mgr';
import type { NotShowTodayType } from '../../../core/session/settings/names';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Controller } from '../../../engine/toolkit/controller';
import type { GObject } from '../../../engine/toolkit/object';
import { renderCheckBox } from '../../../widgets/render/fit';

/** Lets the player have enough of an invitation: when it closes with the tick, it doesn't come again by itself. */
export function neverAgain(
  screen: BaseRender,
  box: GObject & { status: Controller },
  flag: (typeof NotShowTodayType)[keyof typeof NotShowTodayType],
): void {
  let isTicked = Mgr.local.isNotShowToday(flag);
  const draw = () => renderCheckBox(box, isTicked);
  draw();
  screen.addClickEvent(box, () => {
    isTicked = !isTicked;
    draw();
  });
  screen.onRelease(() => {
    if (isTicked) Mgr.local.addNotShowToday(flag);
  });
}
