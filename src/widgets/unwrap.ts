import { TweenUtil } from '../core/framework/tween/tweenUtil';
import type { BaseRender } from '../core/ui/screen/baseRender';
import { Ease } from '../engine/display/ease';
import type { GComponent } from '../engine/toolkit/component';
import type { GObject } from '../engine/toolkit/object';

/** The first one waits, the others follow closely; each draws itself together and bursts open (ms). */
const TIME = { waits: 350, apart: 90, gathers: 180, opens: 200 };

/** Something that was won, with what it is wrapped in. */
type Wrapped = GComponent & { cover: GObject };

/** Opens what was won one after the other. `shine` comes with the last. Answers how long it takes (ms). */
export function unwrap(screen: BaseRender, gifts: readonly Wrapped[], shine: () => void): number {
  for (const [i, gift] of gifts.entries()) {
    const { cover } = gift;
    const show = (isOpen: boolean) => {
      for (let at = 0; at < gift.numChildren; at++) {
        const part = gift.getChildAt(at);
        if (part && part !== cover) part.alpha = isOpen ? 1 : 0;
      }
    };
    show(false);
    cover.alpha = 1;
    cover.setScale(1);
    TweenUtil.get(cover)
      .wait(TIME.waits + i * TIME.apart)
      .to({ scaleX: 0.8, scaleY: 0.8 }, TIME.gathers, Ease.backIn)
      .then(() => {
        show(true);
        if (i === gifts.length - 1) shine();
      })
      .to({ scaleX: 1.6, scaleY: 1.6, alpha: 0 }, TIME.opens);
    screen.onRelease(() => TweenUtil.clearTarget(cover));
  }
  return TIME.waits + gifts.length * TIME.apart + TIME.gathers + TIME.opens;
}
