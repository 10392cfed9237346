import type { MapSprite } from '../../../core/avatar/mapSprite';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import type { Sprite } from '../../../engine/display/sprite';

/** The units are looked at again when the map has moved this far. */
const STEP = 256;
/** Bubbles and effects reach beyond a unit's picture. */
const MARGIN = 200;

/** Leaves out of the drawing what is off the screen. While the map moves within a step, nothing is done. */
export class Culling {
  private readonly units: MapSprite[] = [];
  private column = Number.NaN;
  private row = Number.NaN;

  constructor(private readonly container: Sprite) {}

  add(unit: MapSprite): void {
    this.units.push(unit);
    unit.on('resize', this.lookAgain, this);
    this.lookAgain();
  }

  /** All units are looked at with the next frame. */
  lookAgain(): void {
    this.column = Number.NaN;
  }

  /** Every frame. */
  onUpdate(): void {
    const column = Math.floor(-this.container.x / STEP);
    const row = Math.floor(-this.container.y / STEP);
    if (column === this.column && row === this.row) return;
    this.column = column;
    this.row = row;
    const left = column * STEP - MARGIN;
    const top = row * STEP - MARGIN;
    const right = left + StageUtil.stageWidth + STEP + 2 * MARGIN;
    const bottom = top + StageUtil.stageHeight + STEP + 2 * MARGIN;
    for (const unit of this.units) {
      const view = unit.getViewRect();
      const x = unit.x + view.x;
      const y = unit.y + view.y;
      // A unit has no size until its first picture comes, and then it is drawn.
      const isSized = view.width > 0 && view.height > 0;
      unit.culled = isSized && (x > right || y > bottom || x + view.width < left || y + view.height < top);
    }
  }
}
