import type { BaseRender } from '../core/ui/screen/baseRender';
import type { GObject } from '../engine/toolkit/object';

/** The arrows beside pages: one turns back and one on. */
export function bindArrows(
  screen: BaseRender,
  { btn_left, btn_right }: Readonly<Record<'btn_left' | 'btn_right', GObject>>,
  turn: (by: number) => void,
): void {
  screen.addClickEvent(btn_left, () => turn(-1), true, screen, [], 'Sound_Common_05');
  screen.addClickEvent(btn_right, () => turn(1), true, screen, [], 'Sound_Common_05');
}
