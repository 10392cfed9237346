import { PixiTexture } from './pixi';
import { Sprite } from './sprite';

/** A node that shows one rectangle of a texture, anywhere in its own space. */
export class Quad extends Sprite {
  /** Read by the renderer, like `visualBounds`. */
  _texture: PixiTexture = PixiTexture.EMPTY;
  readonly visualBounds = { minX: 0, minY: 0, maxX: 0, maxY: 0 };

  protected placeQuad(x: number, y: number, width: number, height: number): void {
    const box = this.visualBounds;
    box.minX = x;
    box.minY = y;
    box.maxX = x + width;
    box.maxY = y + height;
  }
}
