import { Tween } from '../display/tween';
import { GComponent } from './component';

const THICKNESS = 8;
const MARGIN = 4;
const SHORTEST = 40;

/** A thin mark at the edge of a scroll area that tells how much of the content is in view, and where. */
export class GScrollBar extends GComponent {
  private _length = 0;

  constructor() {
    super();
    this.touchable = false;
  }

  /** Lies along the lower edge of the area when `horizontal`, otherwise along its right edge. */
  follow(horizontal: boolean, area: { width: number; height: number }, position: number, content: number): void {
    const room = (horizontal ? area.width : area.height) - MARGIN * 2;
    const view = horizontal ? area.width : area.height;
    this.visible = content > view;
    const full = Math.max(SHORTEST, (room * view) / Math.max(1, content));
    const share = position / Math.max(1, content - view);
    // Pulled beyond an end, the mark is squeezed against the edge.
    const length = Math.round(Math.max(THICKNESS, full * (1 - Math.min(1, Math.abs(share - clamp(share)) * 4))));
    const at = MARGIN + (room - length) * clamp(share);
    if (horizontal) this.setXY(at, area.height - MARGIN - THICKNESS);
    else this.setXY(area.width - MARGIN - THICKNESS, at);
    if (length === this._length) return;
    this._length = length;
    const [width, height] = horizontal ? [length, THICKNESS] : [THICKNESS, length];
    this.displayObject.graphics.clear().drawRoundRect(0, 0, width, height, THICKNESS / 2, '#5B4636', 0.5);
  }

  fadeTo(alpha: number): void {
    Tween.clearAll(this);
    Tween.to(this, { alpha }, alpha ? 100 : 400);
  }
}

function clamp(share: number): number {
  return Math.min(1, Math.max(0, share));
}
