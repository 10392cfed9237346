import { wallClock } from './clock';
import { guarded } from './guard';
import { runDeferred, runTimers } from './timers';
import { runTweens } from './tween';

let draw: (isNew: boolean) => void = () => {};
let afterPass: (t: number) => void = () => {};
let request = 0;

/** The stage hands in what draws a frame. */
export function setDraw(fn: (isNew: boolean) => void): void {
  draw = fn;
}

/** A game moves on in steps of its own, which take more than one pass. Without a game every pass counts as one. */
let hasSteps = false;
let isNew = true;

/** The game has moved on. What the next pass draws is new; until the next step only what moves by itself is. */
export function stepped(): void {
  hasSteps = true;
  isNew = true;
}

/** Called at the end of every pass with the wall clock as it was when the pass began. */
export function setAfterPass(hook: (t: number) => void): void {
  afterPass = hook;
}

/** One pass is one displayed frame. */
export function enginePass(): void {
  const t = wallClock();
  runTimers(t);
  runTweens(t);
  runDeferred();
  guarded('render', draw, undefined, [isNew]);
  isNew = !hasSteps;
  guarded('after render', afterPass, undefined, [t]);
}

export function startLoop(): void {
  if (request || typeof requestAnimationFrame === 'undefined') return;
  const frame = () => {
    request = requestAnimationFrame(frame);
    enginePass();
  };
  request = requestAnimationFrame(frame);
}

export function stopLoop(): void {
  if (request) cancelAnimationFrame(request);
  request = 0;
}
