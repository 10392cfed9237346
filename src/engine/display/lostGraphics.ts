import { timers } from './timers';

const SECOND = 1000;
/** A phone short of memory mostly gives the graphics back within so many seconds. */
const PATIENCE = 5;

/** Calls when the canvas has lost its graphics for good. Seconds in which nobody sees the page don't count. */
export function watchGraphics(canvas: HTMLCanvasElement, gone: () => void): void {
  let seconds = 0;
  const wait = () => {
    if (++seconds < PATIENCE) return;
    timers.clear(wait);
    gone();
  };
  canvas.addEventListener('webglcontextlost', () => {
    seconds = 0;
    timers.clear(wait);
    timers.loop(SECOND, wait);
  });
  canvas.addEventListener('webglcontextrestored', () => timers.clear(wait));
}
