import { Loggers } from '../../../src/core/framework/log/loggers';
import { Touch } from '../../../src/engine/display/touch';
import { AppMovieClip, type SpriteSheet } from './appMovieClip';
import type { AppUiImageInfo } from './appUiInfo';

const UP = 1;
const DOWN = 2;

/** A button of two frames: the second shows it pressed or selected. */
export class AppButton extends AppMovieClip {
  private _selected = false;
  private _enabled = true;
  private callback: ((button: AppButton) => void) | null = null;

  constructor(frames: readonly AppUiImageInfo[], sheet: SpriteSheet, frameRate: number) {
    super(frames, sheet, frameRate);
    if (frames.length !== 2) {
      Loggers.error('button need 2 frames!');
      return;
    }
    this.on(Touch.DOWN, () => this.showState(DOWN));
    for (const name of [Touch.UP, Touch.UP_OUTSIDE, Touch.OUT]) this.on(name, () => this.showState(UP));
  }

  get selected(): boolean {
    return this._selected;
  }
  /** A selected button stays down and takes no presses. */
  set selected(value: boolean) {
    this._selected = value;
    this.gotoAndStop(value ? DOWN : UP);
  }

  get enabled(): boolean {
    return this._enabled;
  }
  set enabled(value: boolean) {
    if (value === this._enabled) return;
    this._enabled = value;
    this.gotoAndStop(UP);
    this.grayed = !value;
  }

  /** Told when the finger changes the button's look. */
  setStateChangeCallback(callback: ((button: AppButton) => void) | null): void {
    this.callback = callback;
  }

  private showState(frame: number): void {
    if (!this._enabled || this._selected) return;
    this.gotoAndStop(frame);
    this.callback?.(this);
  }
}
