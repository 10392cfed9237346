import { LayerManager } from '../../../src/core/ui/layers/layerManager';
import type { Sprite } from '../../../src/engine/display/sprite';
import { AsyncLoadPanel } from './asyncLoadPanel';

/** Moves its parts by the margins that a larger screen leaves around the design. */
export class FullScreenPanel extends AsyncLoadPanel {
  getDeltScreenX(): number {
    return LayerManager.instance.leftBorder;
  }

  getDeltScreenY(): number {
    return LayerManager.instance.topBorder;
  }

  alignH(node: Sprite, negate = false): void {
    node.x += negate ? -this.getDeltScreenX() : this.getDeltScreenX();
  }

  alignV(node: Sprite, negate = false): void {
    node.y += negate ? -this.getDeltScreenY() : this.getDeltScreenY();
  }
}
