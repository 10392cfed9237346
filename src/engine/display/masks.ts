import { AlphaMask, ExtensionType, extensions, StencilMask } from './pixi';
import { Quad } from './quad';
import { Sprite } from './sprite';

/** A picture masks by its transparency; other nodes mask by their outline. */
class PictureMask extends AlphaMask {
  static override extension = { type: ExtensionType.MaskEffect, priority: 10 } as any;

  static override test(mask: unknown): boolean {
    return mask instanceof Quad;
  }
}

extensions.add(PictureMask as any, StencilMask);

// The renderer reads this from the masked node.
Object.assign(Sprite.prototype, { _maskOptions: { inverse: false, channel: 'alpha' } });
