import type { Sprite } from '../../../engine/display/sprite';
import { Touch, type TouchEvent } from '../../../engine/display/touch';

const stop = (touch: TouchEvent) => touch.stopPropagation();

/** Presses and taps on this part of the map are its own: they don't reach what lies under it. */
export function keepFromMap(node: Sprite): void {
  for (const name of [Touch.DOWN, Touch.CLICK]) node.on(name, stop);
}
