import type { Sprite } from '../display/sprite';
import { ClipPicture } from './clipPicture';
import type { PictureContent } from './itemPicture';

/** Neighbours lie over each other by so much: no gap shines through. */
const OVERLAP = 1;
/** So many widths beside the picture: enough for the widest monitor. */
const PLACES = [-2, -1, 1, 2];

/** A picture goes on beyond its left and right edge as if there were mirrors: it has no end in a wide window. */
export class Reflections {
  private sides: ClipPicture[] = [];

  constructor(private readonly parent: Sprite) {}

  show(source: PictureContent, x: number, y: number, width: number, height: number): void {
    if (this.sides.length === 0) {
      this.sides = PLACES.map(() => new ClipPicture());
      for (const side of this.sides) this.parent.addChildAt(side, 0);
    }
    for (const [i, side] of this.sides.entries()) {
      if (side.source !== source) side.source = source;
      const isMirrored = PLACES[i] % 2 !== 0;
      const left = x + PLACES[i] * (width - OVERLAP);
      side.size(width, height).scaleTo(isMirrored ? -1 : 1, 1);
      side.pos(isMirrored ? left + width : left, y);
    }
  }

  clear(): void {
    for (const side of this.sides) side.source = null;
  }
}
