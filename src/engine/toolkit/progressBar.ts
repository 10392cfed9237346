import { Ease, Tween } from '../display/tween';
import { GComponent } from './component';
import { GImage } from './image';
import type { GObject } from './object';
import type { ComponentChild, ComponentData } from './packageData';
import type { PackageInfo } from './packageItem';

type TitleType = NonNullable<NonNullable<ComponentData['progress']>['titleType']>;

const titles: Record<TitleType, (share: number, value: number, max: number) => string> = {
  // 0.29 * 100 is a little less than 29.
  percent: (share) => `${Math.floor(share * 100 + 1e-6)}%`,
  valueAndMax: (_share, value, max) => `${Math.round(value)}/${max}`,
  value: (_share, value) => `${Math.round(value)}`,
};

/** A picture without any size would be drawn as large as it is. */
const EMPTY = 0.001;

/** Stretches its child "bar" (or "bar_v", upright) to the share that the value has; "title" tells it in figures. */
export class GProgressBar extends GComponent {
  private _value = 0;
  private _min = 0;
  private _max = 100;
  private _titleType: TitleType = 'percent';
  private _reverse = false;
  private _bars: { part: GObject; side: 'width' | 'height'; axis: 'x' | 'y'; margin: number; start: number }[] = [];

  override construct(data: ComponentData): void {
    this._titleType = data.progress?.titleType ?? 'percent';
    this._reverse = data.progress?.reverse ?? false;
    for (const [name, side, axis] of [
      ['bar', 'width', 'x'],
      ['bar_v', 'height', 'y'],
    ] as const) {
      const part = this.getChild(name);
      if (part) this._bars.push({ part, side, axis, margin: this[side] - part[side], start: part[axis] });
    }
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
    const bar = this._bars?.[0];
    return bar ? Math.max(0, this[bar.side] - bar.margin) : 0;
  }

  protected update(): void {
    const { percent } = this;
    // The first size comes before the parts are there.
    for (const { part, side, axis, margin, start } of this._bars ?? []) {
      const full = Math.max(0, this[side] - margin);
      if (part instanceof GImage && part.fillAmount !== undefined) {
        part.fillAmount = percent;
        continue;
      }
      part[side] = Math.max(full * percent, EMPTY);
      // An upright bar grows from its foot.
      if ((axis === 'y') !== this._reverse) part[axis] = start + full * (1 - percent);
    }
    const title = this.getChild('title');
    if (title) title.text = titles[this._titleType](percent, this._value, this._max);
  }
}
