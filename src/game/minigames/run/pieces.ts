import { StageUtil } from '../../../core/ui/layers/stageUtil';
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

const MARGIN = 16;
/** Pictures stay sharp up to here. */
const LARGEST = 1.25;

/** Puts all pieces of a panel into the middle of the room between two heights, larger while the window is wide. */
export function fillRoom(screen: BaseRender, panel: GComponent, top: number, bottom: number): void {
  const pieces = Array.from({ length: panel.numChildren }, (_, i) => panel.getChildAt(i)!);
  const ends = (at: 'x' | 'y', size: 'width' | 'height') => [
    Math.min(...pieces.map((piece) => piece[at] - piece[size] / 2)),
    Math.max(...pieces.map((piece) => piece[at] + piece[size] / 2)),
  ];
  const [[left, right], [first, last]] = [ends('x', 'width'), ends('y', 'height')];
  screen.fitWindow(() => {
    const width = StageUtil.stageWidth - 2 * MARGIN;
    const scale = Math.min(width / (right - left), (bottom - top) / (last - first), LARGEST);
    panel.setScale(scale);
    panel.setXY((StageUtil.DESIGN_WIDTH - scale * (left + right)) / 2, (top + bottom - scale * (first + last)) / 2);
  });
}
