import { wallClock } from './clock';

/** What is newer than this nobody has seen yet (ms). Whoever taps on without such a pause doesn't look at all. */
const UNSEEN = 300;
/** Even he notices a whole page that has been there for so long (ms): it has grown into its place. */
const GROWN = 700;
/**
 * An impatient finger taps again so soon (ms), which is as long as an answer is waited for, and so near (share of the window's
 * shorter side).
 */
const SOON = 3000;
const NEAR = 0.07;

/** Knows the taps of an impatient finger: they still mean what lay there before, and must not meet what is new. */
export class Impatience {
  private pressed = { x: 0, y: 0, time: 0 };
  /** Until when what has come since then is new to the player (ms): to one who looks, and to one who just taps on. */
  private newUntil = { looking: 0, tapping: 0 };

  /** Something new lies under the finger: a whole page, or another meaning of the same button. */
  turnPage(isWhole: boolean): void {
    const now = wallClock();
    this.newUntil.looking = now + UNSEEN;
    if (isWhole) this.newUntil.tapping = now + GROWN;
  }

  /** Whether it presses again where it has pressed, before the player can have seen what is new there. */
  isSecondTap(x: number, y: number, time: number, window: { width: number; height: number }): boolean {
    const { pressed, newUntil } = this;
    const { looking, tapping } = newUntil;
    const pause = time - pressed.time;
    const isNear = Math.hypot(x - pressed.x, y - pressed.y) < NEAR * Math.min(window.width, window.height);
    // The device's clock may have been set back.
    const isSoon = pause >= 0 && pause < SOON;
    const isSecond = isNear && isSoon && (time < looking || (pause < UNSEEN && time < tapping));
    this.pressed = { x, y, time };
    if (!isSecond) this.newUntil = { looking: 0, tapping: 0 };
    return isSecond;
  }
}
