import type { GObject } from '../../../engine/toolkit/object';

const GAP = 10;

/** Puts parts side by side into the middle of a width. */
export function centreRow(parts: readonly GObject[], width: number): void {
  let x = (width - parts.reduce((sum, part) => sum + part.width, GAP * (parts.length - 1))) / 2;
  for (const part of parts) {
    part.x = x;
    x += part.width + GAP;
  }
}
