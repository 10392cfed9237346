import { Point } from '../../src/engine/display/geometry';
import type { Sprite } from '../../src/engine/display/sprite';

/** Where a place of the node lies on the stage. The point that is handed in takes the answer. */
export const localToGlobalEx = (node: Sprite, x = 0, y = 0, point = new Point()): Point =>
  node.localToGlobal(point.set(x, y));

/** The way back. */
export const globalToLocalEx = (node: Sprite, x = 0, y = 0, point = new Point()): Point =>
  node.globalToLocal(point.set(x, y));

/** A node that scrolls shows nothing beyond its own size. */
export function setScrollEnabled(node: Sprite, on: boolean): void {
  node.scrollRect = on ? { x: 0, y: 0, width: node.width, height: node.height } : null;
}
