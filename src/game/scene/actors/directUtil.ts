/** The eight steps to a neighbour tile, from (-1, -1) clockwise, each as 16 times its x plus its y. */
const steps = [-17, -1, 15, 16, 17, 1, -15, -16];

export const DirectUtil = {
  /** The direction of a step, 0 to 7; -1 when it leads to no neighbour. */
  getDirect: (x1: number, y1: number, x2: number, y2: number): number => steps.indexOf((x2 - x1) * 16 + y2 - y1),
};
