import { loader } from '../../../engine/display/loader';
import { Picture } from '../../../engine/display/picture';
import type { Sprite } from '../../../engine/display/sprite';
import { destroyTexture, type Texture } from '../../../engine/display/texture';
import { timers } from '../../../engine/display/timers';
import { mapArea } from './mapCamera';

const URL = 'resource/pre.jpg';
const SHOWN_FOR = 10_000;

/** A small picture of the whole garden, seen until the real one is drawn. */
export class PreviewPicture {
  private readonly picture = new Picture();

  constructor(container: Sprite) {
    container.addChildAt(this.picture.pos(mapArea.left, mapArea.top).size(mapArea.width, mapArea.height), 0);
    const show = (texture: Texture | null) => {
      if (!this.picture.destroyed) this.picture.texture = texture;
    };
    const loaded = loader.get(URL);
    if (loaded) show(loaded);
    else loader.load(URL, 'image', show);
  }

  /** The garden is there; its pictures may still be on their way. */
  removeSoon(): void {
    timers.once(SHOWN_FOR, () => {
      const { texture } = this.picture;
      this.picture.destroy();
      loader.clear(URL);
      if (texture) destroyTexture(texture);
    });
  }
}
