/** A number and its text are equal, and so are null and undefined. */
export const looseEqual = (a: unknown, b: unknown): boolean => {
  // biome-ignore lint/suspicious/noDoubleEquals: that is what it is for
  return a == b;
};
