import { greyFilter } from './filters';
import { hasPage } from './headless';
import { PixiRectangle, PixiTexture } from './pixi';
import { Quad } from './quad';
import { stage } from './stage';
import { drawToTexture, type Texture } from './texture';
import { timers } from './timers';

const greys = new WeakMap<Texture, Texture>();

/** The part of an atlas that a texture shows, without its colours. */
class GreyQuad extends Quad {
  constructor({ source, frame }: Texture) {
    super();
    this._texture = new PixiTexture({ source, frame });
    this.filters = [greyFilter()];
    this.placeQuad(0, 0, frame.width, frame.height);
    this.drawWith('sprite');
  }

  protected override updateBounds(): void {
    this._bounds.set(0, 0, this._texture.frame.width, this._texture.frame.height);
  }
}

function paint(texture: Texture): Texture {
  const { source, orig, trim, frame } = texture;
  const draw = (onto?: Texture) => {
    const quad = new GreyQuad(texture);
    const drawn = drawToTexture(quad, frame.width, frame.height, onto);
    quad.destroy();
    return drawn;
  };
  const drawn = draw();
  const grey = new PixiTexture({
    source: drawn.source,
    orig: orig.clone(),
    trim: trim ? new PixiRectangle(trim.x, trim.y, frame.width, frame.height) : undefined,
  });
  // Only the graphics card has the copy, and may lose it. Drawing it anew asks for the atlas, which comes later.
  const redraw = () => draw(drawn);
  const drawSoon = () => timers.later(redraw);
  stage.on('graphicsBack', drawSoon);
  source.on('update', drawSoon);
  source.once('unload', () => {
    stage.off('graphicsBack', drawSoon);
    source.off('update', drawSoon);
    timers.clear(redraw);
    grey.source = PixiTexture.EMPTY.source;
    drawn.destroy(true);
  });
  return grey;
}

/** The same picture without its colours. A filter would draw it by a detour in every frame. */
export function greyTexture(texture: Texture): Texture {
  if (!hasPage || !texture.source.resource) return texture;
  let grey = greys.get(texture);
  if (!grey) greys.set(texture, (grey = paint(texture)));
  return grey;
}
