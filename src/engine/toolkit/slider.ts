import { Point } from '../display/geometry';
import { stage } from '../display/stage';
import { Touch, type TouchEvent } from '../display/touch';
import { anchorOf } from './anchor';
import type { ComponentData } from './packageData';
import { GProgressBar } from './progressBar';

/** A bar whose value is set with the finger. Its child "grip" stands at the end of the bar. */
export class GSlider extends GProgressBar {
  override construct(data: ComponentData): void {
    super.construct(data);
    this.displayObject.keep(Touch.DOWN, this._press, this);
    this.displayObject.touchThrough = false;
  }

  onChanged(fn: Function, owner?: unknown): void {
    this.on('change', fn, owner);
  }

  offChanged(fn: Function, owner?: unknown): void {
    this.off('change', fn, owner);
  }

  override dispose(): void {
    this._release();
    super.dispose();
  }

  protected override update(): void {
    super.update();
    const grip = this.getChild('grip');
    const bar = this.getChild('bar');
    if (!grip || !bar) return;
    const middle = bar.x + this.barLength() * this.percent;
    grip.x = middle + (anchorOf(grip, 'x') - 0.5) * grip.width;
  }

  private _press(event: TouchEvent): void {
    stage.on(Touch.MOVE, this._follow, this);
    stage.on(Touch.UP, this._release, this);
    this._follow(event);
  }

  private _release(): void {
    stage.off(Touch.MOVE, this._follow, this);
    stage.off(Touch.UP, this._release, this);
  }

  private _follow(event: TouchEvent): void {
    const point = this.displayObject.globalToLocal(new Point(event.stageX, event.stageY));
    const start = this.getChild('bar')?.x ?? 0;
    const share = Math.max(0, Math.min(1, (point.x - start) / (this.barLength() || 1)));
    const value = this.min + share * (this.max - this.min);
    if (value === this.value) return;
    this.value = value;
    this.displayObject.event('change', this);
  }
}
