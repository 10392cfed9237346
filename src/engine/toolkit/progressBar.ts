import { Ease } from '../display/ease';
import { Tween } from '../display/tween';
import { GComponent } from './component';
import type { GObject } from './object';
import type { ComponentChild, ComponentData } from './packageData';
import type { PackageInfo } from './packageItem';

/** A picture without any size would be drawn as large as it is. */
const EMPTY = 0.001;

/** Stretches its child "bar" to the share that the value has; "title" tells it in per cent. */
export class GProgressBar extends GComponent {
  private _value = 0;
  private _min = 0;
  private _max = 100;
  private _bar: GObject | null = null;
  /** What the full bar leaves free of the component's width. */
  private _margin = 0;

  override construct(_data: ComponentData): void {
    this._bar = this.getChild('bar');
    if (this._bar) this._margin = this.width - this._bar.width;
    this.update();
  }

  override setup(data: ComponentChild, owner: PackageInfo): void {
    super.setup(data, owner);
    if (data.max !== undefined) this._max = data.max;
    if (data.value !== undefined) this._value = data.value;
    this.update();
  }

  get value(): number {
    return this._value;
  }
  set value(value: number) {
    this._value = Number(value) || 0;
    this.update();
  }

  get min(): number {
    return this._min;
  }
  set min(value: number) {
    this._min = value;
    this.update();
  }

  get max(): number {
    return this._max;
  }
  set max(value: number) {
    this._max = value;
    this.update();
  }

  /** Share of the range, from 0 to 1. */
  get percent(): number {
    const range = this._max - this._min;
    return range > 0 ? Math.max(0, Math.min(1, (this._value - this._min) / range)) : 0;
  }

  tweenValue(value: number, ms: number): void {
    Tween.clearAll(this);
    Tween.to(this, { value }, ms, Ease.linear);
  }

  protected override resized(): void {
    super.resized();
    this.update();
  }

  /** Length of the full bar. */
  protected barLength(): number {
    return Math.max(0, this.width - this._margin);
  }

  protected update(): void {
    const { percent } = this;
    if (this._bar) this._bar.width = Math.max(this.barLength() * percent, EMPTY);
    const title = this.getChild('title');
    // 0.29 * 100 is a little less than 29.
    if (title) title.text = `${Math.floor(percent * 100 + 1e-6)}%`;
  }
}
