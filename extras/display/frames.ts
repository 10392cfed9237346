import { type Color, colorNumber } from '../../src/engine/display/color';
import type { Sprite } from '../../src/engine/display/sprite';

/** Draws the outline of a rounded rectangle, in place of whatever was drawn on the node. */
export function drawRoundRectFrame(
  node: Sprite,
  color: Color,
  width: number,
  height: number,
  radius: number,
  lineWidth: number,
): void {
  node.graphics
    .clear()
    .context.roundRect(0, 0, width, height, radius)
    .stroke({ color: colorNumber(color), width: lineWidth });
}
