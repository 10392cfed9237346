import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { Ease, type EaseFunction } from '../../../engine/display/ease';
import type { GObject } from '../../../engine/toolkit/object';

export interface Place {
  x: number;
  y: number;
}

const FLIGHT = 300;
export const FADE = 150;

/** Parts that fly out from the middle of a ring and back into it. */
export class Ring {
  constructor(
    private readonly parts: readonly GObject[],
    private readonly middle: Place,
    private readonly places: readonly Place[],
  ) {}

  open(done?: () => void): void {
    for (const part of this.parts) {
      TweenUtil.clearTarget(part);
      part.setXY(this.middle.x, this.middle.y);
      part.alpha = 0;
    }
    this.fly((i) => ({ ...this.places[i], alpha: 1 }), Ease.backOut, done);
  }

  close(done: () => void): void {
    for (const part of this.parts) TweenUtil.clearTarget(part);
    this.fly(() => ({ ...this.middle, alpha: 0 }), Ease.backIn, done);
  }

  private fly(to: (index: number) => Place & { alpha: number }, ease: EaseFunction, done?: () => void): void {
    for (const [i, part] of this.parts.entries()) {
      const chain = TweenUtil.get(part).to({ ...to(i) }, FLIGHT, ease);
      if (done && i === this.parts.length - 1) chain.call(done);
    }
  }
}

export function fade(parts: readonly GObject[], to: number): void {
  for (const part of parts) {
    TweenUtil.clearTarget(part);
    part.alpha = 1 - to;
    TweenUtil.get(part).to({ alpha: to }, FADE);
  }
}
