import { CommonUtil } from '../../hud/render/commonUtil';
import { Mgr } from '../../session/locator/mgr';
import type { NotShowTodayType } from '../../session/settings/names';
import type { Controller } from '../../toolkit/controller';
import type { GObject } from '../../toolkit/object';
import type { BaseRender } from '../../ui/screen/baseRender';

/** Lets the player have enough of an invitation: when it closes with the tick, it doesn't come again by itself. */
export function neverAgain(
  screen: BaseRender,
  box: GObject & { status: Controller },
  flag: (typeof NotShowTodayType)[keyof typeof NotShowTodayType],
): void {
  let isTicked = Mgr.local.IsNotShowToday(flag);
  const draw = () => CommonUtil.renderCheckBox(box, isTicked);
  draw();
  screen.addClickEvent(box, () => {
    isTicked = !isTicked;
    draw();
  });
  screen.onRelease(() => {
    if (isTicked) Mgr.local.AddNotShowToday(flag);
  });
}
