import type { Sprite } from '../display/sprite';
import { ClipPicture } from './clipPicture';
import type { PictureContent } from './itemPicture';

/** Neighbours lie over each other by so much: no gap shines through. */
const OVERLAP = 1;

/** A picture goes on beyond its left and right edge as if there were mirrors: it has no end in a wide window. */
export class Reflections {
  private sides: ClipPicture[] = [];

  constructor(private readonly parent: Sprite) {}

  show(source: PictureContent, x: number, y: number, width: number, height: number): void {
    if (this.sides.length === 0) {
      this.sides = [new ClipPicture(), new ClipPicture()];
      for (const side of this.sides) this.parent.addChildAt(side, 0);
    }
    for (const [i, side] of this.sides.entries()) {
      if (side.source !== source) side.source = source;
      side.size(width, height).scaleTo(-1, 1);
      side.pos(i === 0 ? x + OVERLAP : x + 2 * width - OVERLAP, y);
    }
  }

  clear(): void {
    for (const side of this.sides) side.source = null;
  }
}
