import type { Texture } from '../../src/engine/display/texture';
import { GLoader } from '../../src/engine/toolkit/loader';

/** Shows a texture instead of its own picture; without one that comes back. */
export class FGLoader extends GLoader {
  private ownUrl = '';

  override get texture(): Texture | null {
    return super.texture;
  }
  override set texture(value: Texture | null) {
    this.ownUrl = this.url || this.ownUrl;
    super.texture = value;
    if (!value) this.url = this.ownUrl;
  }
}
