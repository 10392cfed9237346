import type { GObject } from '../../engine/toolkit/object';

/** Puts a plate of this width round the middle of its words. */
export function fitPlate(plate: GObject, words: GObject, width: number): void {
  const middle = plate.x + plate.width / 2;
  plate.width = width;
  plate.x = middle - width / 2;
  words.x = middle - words.width / 2;
}
