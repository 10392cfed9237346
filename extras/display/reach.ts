import { PixiRectangle } from '../../src/engine/display/pixi';
import type { Sprite } from '../../src/engine/display/sprite';

/**
 * Tells the renderer how far the content of a node reaches from its origin, where it can't find out: filters leave out
 * what lies beyond the area that they know.
 */
export function setReach(node: Sprite, reach: number): void {
  node.boundsArea = new PixiRectangle(-reach, -reach, 2 * reach, 2 * reach);
}
