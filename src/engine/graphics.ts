/*
 * Collects filled shapes, lines and textures in one drawing context. The shape methods add a path
 * to the context and hand it to the private fill, which paints it, so the path has to come before
 * its paint. Drawings pile up in the order of the calls until clear empties the context, and every
 * method returns the object itself so that calls can be chained.
 */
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

  drawCircle(x: number, y: number, radius: number, fill: Color, alpha = 1): this {
    return this.fill(this.context.circle(x, y, radius), fill, alpha);
  }

  drawEllipse(x: number, y: number, radiusX: number, radiusY: number, fill: Color, alpha = 1): this {
    return this.fill(this.context.ellipse(x, y, radiusX, radiusY), fill, alpha);
  }

  /** Points are x, y, x, y ... from (x, y). */
  drawPoly(x: number, y: number, points: number[], fill: Color | null, line?: Color | null, lineWidth = 1): this {
    // Even places are x and odd ones y: with x 10 and y 20, the points 0, 0, 5, 0 become 10, 20,
    // 15, 20. The caller's array stays untouched.
    const path = points.map((value, i) => value + (i % 2 ? y : x));
    // True closes the outline, so the last point need not repeat the first.
    this.context.poly(path, true);
    if (fill !== null) this.context.fill({ color: colorNumber(fill) });
    if (line !== null && line !== undefined) this.context.stroke({ color: colorNumber(line), width: lineWidth });
    return this;
  }

  drawLine(x1: number, y1: number, x2: number, y2: number, color: Color, width = 1): this {
    this.context
      .moveTo(x1, y1)
      .lineTo(x2, y2)
      .stroke({ color: colorNumber(color), width });
    return this;
  }

  drawTexture(texture: Texture, x = 0, y = 0, width = texture.width, height = texture.height): this {
    // White as the tint leaves the colours of the texture as they are.
    this.context.texture(texture, 0xffffff, x, y, width, height);
    return this;
  }

  private fill(context: GraphicsContext, color: Color, alpha: number): this {
    context.fill({ color: colorNumber(color), alpha });
    return this;
  }
}
