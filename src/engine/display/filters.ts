import { hasPage } from './headless';
import { ColorMatrixFilter, type Filter } from './pixi';

export type { Filter };

/** Share of red, green and blue in the brightness of a colour. */
export const BRIGHTNESS = [0.3086, 0.6094, 0.082] as const;
/** Share of that brightness that a greyed thing keeps in each colour: the tone of dry sand, not of lead. */
export const GREYED = [1, 0.96, 0.89] as const;
const GREY = [...GREYED.flatMap((share) => [...BRIGHTNESS.map((part) => part * share), 0, 0]), 0, 0, 0, 1, 0];

/** A filter of 4 rows (red, green, blue, alpha) of 5 numbers, for the `filters` of a node. */
export function colorFilter(matrix: number[]): Filter {
  if (!hasPage) return { matrix, destroy() {} } as unknown as Filter;
  const filter = new ColorMatrixFilter({ resolution: 'inherit' });
  filter.matrix = matrix as ColorMatrixFilter['matrix'];
  return filter;
}

let grey: Filter | undefined;

/** The one filter that all greyed nodes share. */
export function greyFilter(): Filter {
  return (grey ??= colorFilter(GREY));
}
