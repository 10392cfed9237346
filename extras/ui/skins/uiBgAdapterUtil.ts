import { halve } from '../../../src/core/ui/layers/layerFit';
import { LayerManager } from '../../../src/core/ui/layers/layerManager';
import type { Sprite } from '../../../src/engine/display/sprite';
import { stage } from '../../../src/engine/display/stage';
import { ImageContainer } from '../pictures/imageContainer';

interface Background {
  image: Sprite;
  /** It begins at the corner of the design, which a larger screen moves inwards. */
  isInCorner: boolean;
  onAdjust?: ((image: Sprite) => void) | null;
}

let backgrounds: Background[] = [];

function adjustAll(): void {
  backgrounds = backgrounds.filter(({ image }) => !image.destroyed);
  for (const one of backgrounds) adjust(one);
}

/** Keeps pictures covering the screen. */
export const UIBgAdapterUtil = {
  addBg(image: Sprite, onAdjust?: ((image: Sprite) => void) | null): void {
    stage.on('resize', adjustAll);
    if (backgrounds.some((one) => one.image === image)) return;
    const added = { image, isInCorner: image.x <= 50 && image.y <= 0, onAdjust };
    backgrounds = [...backgrounds.filter((one) => !one.image.destroyed), added];
    if (image.width && image.height) adjust(added);
    else image.once(ImageContainer.COMPLETE, () => adjust(added));
  },
};

function adjust({ image, isInCorner, onAdjust }: Background): void {
  const { width, height } = image;
  if (!width || !height) return;
  const { logicWidth, logicHeight, leftBorder, topBorder } = LayerManager.instance;
  const scale = logicHeight > height ? logicHeight / height : Math.max(1, logicWidth / width);
  const x = halve(logicWidth - width * scale);
  const y = halve(logicHeight - height * scale);
  image.scaleTo(scale).pos(isInCorner ? x - leftBorder : x, isInCorner ? y - topBorder : y);
  onAdjust?.(image);
}
