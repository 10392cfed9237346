import { Sprite } from '../../../engine/display/sprite';
import type { Texture } from '../../../engine/display/texture';

const WIDTH = 750;
const HEIGHT = 1700;

/** The picture behind the start, and on its sides as much more of the land as a wide window has room for. */
export function loadingPicture(middle: Texture, side: Texture | undefined, width: number): Sprite {
  const picture = new Sprite();
  picture.x = (width - WIDTH) / 2;
  picture.graphics.drawTexture(middle, 0, 0, WIDTH, HEIGHT);
  if (!side) return picture;
  // Every other piece is mirrored, so that its edges go on where the last one ends.
  for (let i = 1; (i - 1) * WIDTH < picture.x; i++) {
    for (const at of [-i, i]) {
      const piece = new Sprite();
      piece.graphics.drawTexture(side, 0, 0, WIDTH, HEIGHT);
      const isMirrored = i % 2 === 1;
      piece.pos((isMirrored ? at + 1 : at) * WIDTH, 0).scaleTo(isMirrored ? -1 : 1, 1);
      picture.addChild(piece);
    }
  }
  return picture;
}
