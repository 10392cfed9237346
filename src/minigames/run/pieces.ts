import type { GComponent } from '../../toolkit/component';
import { UIPackage } from '../../toolkit/package';

/**
 * A piece that a game makes by itself: a component of the park's package, on a panel. Its place is that of its middle. It
 * goes with the panel.
 */
export function newPiece<T extends GComponent>(name: string, panel: GComponent): T {
  const piece = UIPackage.createObject('happygame', name) as T;
  piece.setPivot(0.5, 0.5, true);
  return panel.addChild(piece);
}
