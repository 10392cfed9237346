import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Sprite } from '../../../engine/display/sprite';
import { stage } from '../../../engine/display/stage';
import { Touch, type TouchEvent } from '../../../engine/display/touch';

const DELAY = 150;

/** Lies over everything between two steps of a guide, so that no stray tap falls there. */
export class InputMask {
  private readonly sheet = new Sprite();
  private timer = 0;

  constructor() {
    this.sheet.touchThrough = false;
    for (const name of [Touch.DOWN, Touch.CLICK]) this.sheet.on(name, (touch: TouchEvent) => touch.stopPropagation());
  }

  get isShown(): boolean {
    return this.sheet.parent !== null;
  }

  /** A mask that was about to go stays. */
  show(): void {
    this.keep();
    stage.addChild(this.sheet.size(stage.width, stage.height));
  }

  hide(delay = DELAY): void {
    if (delay > 0) this.timer ||= TimeMgr.me.setTimeOut(() => this.hide(0), this, delay);
    else {
      this.keep();
      this.sheet.removeSelf();
    }
  }

  private keep(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    this.timer = 0;
  }
}
