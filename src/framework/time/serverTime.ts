import { wallClock } from '../../engine/clock';

let source: () => number = wallClock;

/** The game's time in milliseconds: the server's clock once a connection has set it, the device's before. */
export function serverTime(): number {
  return source();
}

/** The connection hands its clock in here. */
export function setServerTimeSource(next: () => number = wallClock): void {
  source = next;
}
