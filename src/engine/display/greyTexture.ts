import { greyFilter } from './filters';
import { hasPage } from './headless';
import { PixiRectangle, PixiTexture } from './pixi';
import { Quad } from './quad';
import { drawToTexture, type Texture } from './texture';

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
  const quad = new GreyQuad(texture);
  const drawn = drawToTexture(quad, frame.width, frame.height);
  quad.destroy();
  const grey = new PixiTexture({
    source: drawn.source,
    orig: orig.clone(),
    trim: trim ? new PixiRectangle(trim.x, trim.y, frame.width, frame.height) : undefined,
  });
  source.once('unload', () => {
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
