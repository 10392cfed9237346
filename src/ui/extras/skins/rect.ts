import type { Color } from '../../../engine/color';
import { Sprite } from '../../../engine/sprite';

/** A filled rectangle of its own size. */
export class Rect extends Sprite {
  fillColor: Color = '#000000';
  fillAlpha = 1;

  updateRect(): void {
    this.graphics.clear().drawRect(0, 0, this.width, this.height, this.fillColor);
    this.alpha = this.fillAlpha;
  }

  protected override sizeChanged(): void {
    this.updateRect();
  }
}
