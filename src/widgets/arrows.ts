import type { BaseRender } from '../core/ui/screen/baseRender';
import type { GObject } from '../engine/toolkit/object';

/** The arrows beside pages: one turns back and one on. */
type Arrows = Readonly<Record<'btn_left' | 'btn_right', GObject>>;

/** None leads beyond the first page or the last. */
export function showArrows({ btn_left, btn_right }: Arrows, page: number, pages: number): void {
  btn_left.visible = page > 0;
  btn_right.visible = page < pages - 1;
}

export function bindArrows(screen: BaseRender, { btn_left, btn_right }: Arrows, turn: (by: number) => void): void {
  screen.addClickEvent(btn_left, () => turn(-1), true, screen, [], 'Sound_Common_05');
  screen.addClickEvent(btn_right, () => turn(1), true, screen, [], 'Sound_Common_05');
}
