/** Reads the wall clock in milliseconds. */
export type ClockSource = () => number;

let source: ClockSource = Date.now;

/** The wall clock of the whole program: everything that measures time asks here. */
export function wallClock(): number {
  return source();
}

/** Puts another clock under the program; tests move theirs by hand. Without a source, the device's own comes back. */
export function useClock(next: ClockSource = Date.now): void {
  source = next;
}
