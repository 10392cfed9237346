import { Tween } from '../display/tween';
import type { GObject } from './object';

const PRESS_TIME = 50;

/** Shrinks an object under the finger. It is tweened itself, so that a flight of the object goes on meanwhile. */
export class PressScale {
  private _share = 1;
  private readonly rest: readonly [x: number, y: number];

  constructor(private readonly object: GObject) {
    this.rest = [object.scaleX, object.scaleY];
  }

  get destroyed(): boolean {
    return this.object.destroyed;
  }

  /** Of the size in which the object rests. */
  get share(): number {
    return this._share;
  }
  set share(value: number) {
    this._share = value;
    this.object.setScale(this.rest[0] * value, this.rest[1] * value);
  }

  to(share: number): void {
    Tween.clearAll(this);
    Tween.to(this, { share }, PRESS_TIME);
  }

  /** Back to its size at once. */
  end(): void {
    Tween.clearAll(this);
    this.share = 1;
  }
}
