import type { GObject } from './object';

/** Which point of an object its x or y names, as share of its size: 0 is the left or upper edge. */
export function anchorOf(object: GObject, axis: 'x' | 'y'): number {
  if (!object.pivotAsAnchor) return 0;
  return axis === 'x' ? object.pivotX : object.pivotY;
}

/** Puts the upper left corner of an object here, whichever point its x and y name. */
export function putCorner(object: GObject, x: number, y: number): void {
  object.setXY(x + object.width * anchorOf(object, 'x'), y + object.height * anchorOf(object, 'y'));
}
