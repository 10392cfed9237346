import type { Color } from '../../../src/engine/display/color';
import { Sprite } from '../../../src/engine/display/sprite';

/** A filled rectangle of its own size. */
export class Rect extends Sprite {
  fillColor: Color = '#000000';
  fillAlpha = 1;

  updateRect(): void {
    this.graphics.clear().drawRect(0, 0, this.width, this.height, this.fillColor, this.fillAlpha);
  }

  protected override sizeChanged(): void {
    this.updateRect();
  }
}
