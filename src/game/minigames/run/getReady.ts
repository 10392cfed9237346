import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { GObject } from '../../../engine/toolkit/object';
import { coverWindow } from '../../../widgets/render/fit';

const [GROW, STAY] = [300, 700];

export interface CountDownParts {
  readonly blackRect: GObject;
  readonly timeBox: GObject;
  readonly img_3: GObject;
  readonly img_2: GObject;
  readonly img_1: GObject;
  readonly img_begin: GObject;
}

/** Three, two, one: meanwhile nothing on the screen can be pressed. */
export function getReady(screen: BaseRender, ui: CountDownParts & GObject, done: () => void): void {
  const words = [ui.img_3, ui.img_2, ui.img_1, ui.img_begin];
  const stop = () => {
    for (const word of words) TweenUtil.clearTarget(word);
  };
  const setShown = (isShown: boolean) => {
    ui.blackRect.visible = ui.timeBox.visible = isShown;
  };
  const next = (i: number) => {
    const word = words[i];
    if (!word) {
      setShown(false);
      done();
      return;
    }
    word.visible = true;
    TweenUtil.get(word)
      .to({ scaleX: 1, scaleY: 1 }, GROW)
      .wait(STAY)
      .call(() => {
        word.visible = false;
        next(i + 1);
      });
  };
  stop();
  screen.onRelease(stop);
  coverWindow(ui.blackRect, ui);
  setShown(true);
  for (const word of words) {
    word.visible = false;
    word.setScale(0);
  }
  screen.playSoundEffect('Sound_Countdown_01');
  next(0);
}
