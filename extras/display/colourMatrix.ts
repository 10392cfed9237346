import { colorFilter, type Filter } from '../../src/engine/display/filters';

/** Lays a colour over all others; its parts and its strength go from 0 to 1. */
export function maskMatrix(r: number, g: number, b: number, strength: number): number[] {
  const rows = [r, g, b].flatMap((part, row) =>
    [0, 1, 2, 3, 4].map((i) => (i === row ? 1 - strength : i === 4 ? 255 * part * strength : 0)),
  );
  return [...rows, 0, 0, 0, 1, 0];
}

/** A filter by a matrix whose last column is added to colours from 0 to 255. */
export const matrixFilter = (matrix: number[]): Filter =>
  colorFilter(matrix.map((value, i) => (i % 5 === 4 ? value / 255 : value)));
