import type { GComponent } from '../../../engine/toolkit/component';
import type { GObject } from '../../../engine/toolkit/object';

type Box = readonly [y: number, height: number];

/** Where the parts of a dialog stand before it is fitted; it can be opened again. */
const designed = new WeakMap<GComponent, readonly Box[]>();

/**
 * Makes a dialog as high as what its list or text holds: what stands below it comes up, the panel ends there, and the
 * whole stays in the middle of the screen.
 */
export function fitDialog(ui: GComponent, content: GObject, height: number, least = 90): void {
  const parts = Array.from({ length: ui.numChildren }, (_, i) => ui.getChildAt(i)!);
  const boxes = designed.get(ui) ?? parts.map(({ y, height }): Box => [y, height]);
  designed.set(ui, boxes);
  const [top, room] = boxes[parts.indexOf(content)];
  const spare = Math.max(0, room - Math.max(least, height));
  for (const [i, part] of parts.entries()) {
    const [y, height] = boxes[i];
    if (height >= ui.height) continue;
    const isAround = y <= top && y + height >= top + room;
    part.height = isAround ? height - spare : height;
    part.y = (y >= top + room ? y - spare : y) + spare / 2;
  }
}
