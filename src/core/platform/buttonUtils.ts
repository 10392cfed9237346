import { Touch } from '../../engine/display/touch';
import { GButton } from '../../engine/toolkit/button';
import type { GObject } from '../../engine/toolkit/object';
import { PressScale } from '../../engine/toolkit/pressScale';
import type { Clicks } from '../ui/services';
import { SoundMgr } from './sound/soundMgr';

const PRESSED = 0.9;
const CLICK_SOUND = 'Sound_Common_02';

/** Owns all listeners that are added here, so that a target has one tap handler however often it is bound. */
const feedback = {};
/** Of targets that shrink under the finger. */
const scales = new WeakMap<GObject, PressScale>();

function bind(target: GObject, owner: unknown, callback: Function, args: unknown[] = [], sound?: string | null): void {
  target.offAll(undefined, feedback);
  target.on(Touch.DOWN, () => sound !== null && SoundMgr.me.playEffect(sound || CLICK_SOUND), feedback);
  target.onClick((touch: unknown) => callback.apply(owner, [...args, touch]), feedback);
}

/** Taps with a click sound, and with press feedback for what has none of its own. */
export const ButtonUtils: Clicks = {
  addClickEvent(target, owner, callback, args, sound) {
    bind(target, owner, callback, args, sound);
    if (target instanceof GButton && target.shrinks) return;
    if (!target.pivotAsAnchor) target.setPivot(0.5, 0.5);
    const scale = scales.get(target) ?? new PressScale(target);
    scales.set(target, scale);
    target.on(Touch.DOWN, () => scale.to(PRESSED), feedback);
    for (const name of [Touch.UP, Touch.UP_OUTSIDE, Touch.OUT]) target.on(name, () => scale.to(1), feedback);
  },

  addPlainClickEvent: bind,

  /** The tap that closes a screen takes its own button's listeners off, so the button may still be small. */
  removeClickEvent(target) {
    target.offAll();
    scales.get(target)?.end();
    scales.delete(target);
  },
};
