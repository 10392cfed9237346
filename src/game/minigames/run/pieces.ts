import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { GComponent } from '../../../engine/toolkit/component';
import { UIPackage } from '../../../engine/toolkit/package';

/**
 * A piece that a game makes by itself: a component of the park's package, on a panel of the screen. Its place is that of
 * its middle. It goes when the round is over.
 */
export function newPiece<T extends GComponent>(screen: BaseRender, name: string, panel: GComponent): T {
  const piece = UIPackage.createObject('happygame', name) as T;
  piece.setPivot(0.5, 0.5, true);
  screen.onRelease(() => piece.dispose());
  return panel.addChild(piece);
}
