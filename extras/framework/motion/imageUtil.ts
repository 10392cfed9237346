import { pictureSource, type Texture } from '../../../src/engine/display/texture';
import { itemByURL } from '../../../src/engine/toolkit/packageItem';
import { TweenUtils } from '../tween/tweenUtils';

type Hop = (target: object, callback?: Function, owner?: unknown, argument?: unknown) => void;

/** Squashes and stretches the target; each stretch is reached at its share of the time. */
const hop =
  (...frames: [at: number, scaleX: number, scaleY: number][]): Hop =>
  (target, callback, owner, argument) => {
    const values = frames.map(([at, scaleX, scaleY]): [number, Record<string, number>] => [at, { scaleX, scaleY }]);
    TweenUtils.start(target, values, 1000, '', false, callback, owner, argument);
  };

export const ImageUtil = {
  skip: hop([0.3, 1.25, 0.75], [0.4, 0.75, 1.25], [0.5, 1.15, 0.85], [0.65, 0.95, 1.05], [0.75, 1.05, 0.95], [1, 1, 1]),
  skip2: hop([0.25, 1.2, 0.8], [0.5, 0.8, 1.2], [0.75, 1.2, 0.8], [1, 1, 1]),

  /** A picture of a package whose atlas is loaded; it stays good for as long as the atlas is held. */
  getGImageTexture(packageName: string, itemName: string): Texture | null {
    const item = itemByURL(`ui://${packageName}/${itemName}`);
    if (item?.data.type !== 'image') return null;
    const atlas = pictureSource().get(item.atlasUrl);
    if (!atlas) return null;
    const texture = item.cut(atlas.texture, item.data.sprite);
    atlas.dispose();
    return texture;
  },
};
