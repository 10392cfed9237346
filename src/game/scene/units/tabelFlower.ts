import { GImage } from '../../../core/avatar/gImage';
import { Mgr } from '../../../core/session/locator/mgr';
import { Sprite } from '../../../engine/display/sprite';
import { layersOf, smallLayer } from '../../../widgets/render/arrangement';

/** A small vase with its three flowers. */
export class TabelFlower extends Sprite {
  /** The vase, and over it the flowers, the first in front. */
  private readonly pictures = Array.from({ length: 4 }, () => GImage.create());

  constructor() {
    super();
    const [vase, ...flowers] = this.pictures;
    this.addChild(vase, ...flowers.reverse());
  }

  /** 0 shows nothing; an unknown recipe changes nothing. */
  updateIcon(recipeId: number): void {
    if (recipeId <= 0) {
      this.clear();
      return;
    }
    const row = Mgr.cfg.row('Ikebana', recipeId);
    if (!row) return;
    for (const [i, name] of layersOf(row).slice(0, this.pictures.length).entries()) {
      const picture = this.pictures[i];
      picture.pivotxRate = 0.5;
      picture.pivotyRate = 0.5;
      picture.load(smallLayer(name));
    }
  }

  clear(): void {
    for (const picture of this.pictures) picture.clear();
  }
}
