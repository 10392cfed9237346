import { wallClock } from '../../../engine/display/clock';
import type { Ms } from './units';

let source: () => number = wallClock;
let speed = 1;

/** The game's time in milliseconds: the server's clock once a connection has set it, the device's before. */
export function serverTime(): Ms {
  return source();
}

/** How long (ms) the device waits until the game's time has gone on by so much. */
export const waitFor = (gameTime: number): number => gameTime / speed;

/** The connection hands its clock in here, and how many times faster than the device's it runs. */
export function setServerTimeSource(next: () => number = wallClock, nextSpeed = 1): void {
  source = next;
  speed = nextSpeed;
}
