import { type Color, colorNumber } from './color';
import { GraphicsContext } from './pixi';
import type { Texture } from './texture';

/** Shapes drawn by code, below the children of their node. */
export class Graphics {
  readonly context = new GraphicsContext();

  clear(): this {
    this.context.clear();
    return this;
  }

  drawRect(x: number, y: number, width: number, height: number, fill: Color, alpha = 1): this {
    return this.fill(this.context.rect(x, y, width, height), fill, alpha);
  }

  drawRoundRect(x: number, y: number, w: number, h: number, radius: number, fill: Color, alpha = 1): this {
    return this.fill(this.context.roundRect(x, y, w, h, radius), fill, alpha);
  }

  drawEllipse(x: number, y: number, radiusX: number, radiusY: number, fill: Color, alpha = 1): this {
    return this.fill(this.context.ellipse(x, y, radiusX, radiusY), fill, alpha);
  }

  drawLine(x1: number, y1: number, x2: number, y2: number, color: Color, width = 1): this {
    this.context
      .moveTo(x1, y1)
      .lineTo(x2, y2)
      .stroke({ color: colorNumber(color), width });
    return this;
  }

  drawTexture(texture: Texture, x = 0, y = 0, width = texture.width, height = texture.height): this {
    this.context.texture(texture, 0xffffff, x, y, width, height);
    return this;
  }

  private fill(context: GraphicsContext, color: Color, alpha: number): this {
    context.fill({ color: colorNumber(color), alpha });
    return this;
  }
}
