/** Reads the wall clock in milliseconds. */
export type ClockSource = () => number;

let latest = 0;
/** How far the device's clock was set back. */
let behind = 0;

/** The device's clock. Whoever sets it back stops nothing: time goes on from where it was. */
function deviceClock(): number {
  const now = Date.now();
  behind = Math.max(behind, latest - now);
  latest = now + behind;
  return latest;
}

let source: ClockSource = deviceClock;

/** The wall clock of the whole program: everything that measures time asks here. */
export function wallClock(): number {
  return source();
}

/** Puts another clock under the program; tests move theirs by hand. Without a source, the device's own comes back. */
export function useClock(next: ClockSource = deviceClock): void {
  source = next;
}
