import { LayerManager } from '../../../src/core/ui/layers/layerManager';
import type { Sprite } from '../../../src/engine/display/sprite';
import { AsyncLoadPanel } from './asyncLoadPanel';

/** Moves its parts by the margins that a larger screen leaves around the design. */
export class FullScreenPanel extends AsyncLoadPanel {
  getDeltaScreenX(): number {
    return LayerManager.instance.leftBorder;
  }

  getDeltaScreenY(): number {
    return LayerManager.instance.topBorder;
  }

  alignH(node: Sprite, negate = false): void {
    node.x += negate ? -this.getDeltaScreenX() : this.getDeltaScreenX();
  }

  alignV(node: Sprite, negate = false): void {
    node.y += negate ? -this.getDeltaScreenY() : this.getDeltaScreenY();
  }
}
