/** So many cars can be seen at a time. */
export const SHOWN = 6;

/** The first car that is shown of a chain: the one after the last that was taken, but the end of the chain stays full. */
export const firstShown = (length: number, lastTaken: number): number =>
  Math.max(0, Math.min(lastTaken + 1, length - SHOWN));
