import { serverTime } from '../core/framework/time/serverTime';
import { TimeUtil } from '../core/framework/time/timeUtil';
import type { Ms } from '../core/framework/time/units';
import type { BaseRender } from '../core/ui/screen/baseRender';
import { whileOpen } from './whileOpen';

type Label = { text: string; readonly isDisposed?: boolean };
interface Wait {
  /** Server time (ms). */
  end: number;
  words(seconds: number): string;
  over?: () => void;
}

function tell(waits: Map<Label, Wait>, label: Label): void {
  const { end, words, over } = waits.get(label)!;
  const left = (end - serverTime()) / 1000;
  label.text = words(Math.max(0, left));
  if (left > 0) return;
  waits.delete(label);
  over?.();
}

const waitsOf = whileOpen((screen) => {
  const waits = new Map<Label, Wait>();
  screen.every(1000, () => {
    for (const label of [...waits.keys()]) {
      if (label.isDisposed) waits.delete(label);
      else if (waits.has(label)) tell(waits, label);
    }
  });
  return waits;
});

/**
 * Shows on a label, or a button, what is left until a server time, each second while the screen is open. `over` is called
 * once, when nothing is left. A label has one countdown: cells of lists start theirs anew each time they are drawn.
 */
export function countDown(
  screen: BaseRender,
  label: Label,
  end: Ms,
  words: (seconds: number) => string = TimeUtil.secondsToHMS,
  over?: () => void,
): void {
  const waits = waitsOf(screen);
  waits.set(label, { end, words, over });
  tell(waits, label);
}

/** The label stays as it is. */
export const stopCountDown = (screen: BaseRender, label: Label): boolean => waitsOf(screen).delete(label);
