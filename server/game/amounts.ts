import type { CfgItem } from '../../src/core/config/tables/cells';

/** Amounts of items as the tables hold them: a list, the text of a JSON map, or a map. */
export type Amounts = readonly CfgItem[] | string | ReadonlyMap<number, number> | Readonly<Record<number, number>>;

/** Each item once, with its amount. Cells that name no item or no amount are left out. */
export function readAmounts(source: Amounts, times = 1): Map<number, number> {
  const total = new Map<number, number>();
  for (const [id, count] of entries(source)) {
    if (id && count) total.set(id, (total.get(id) ?? 0) + count * times);
  }
  return total;
}

/** What a saved record holds by number, as messages carry it. */
export const byNumber = <V>(record: Readonly<Record<number, V>>): Map<number, V> =>
  new Map(Object.entries(record).map(([id, value]) => [Number(id), value]));

function entries(source: Amounts): Iterable<[number, number]> {
  if (source instanceof Map) return source;
  if (Array.isArray(source))
    return source.map(({ entityID, value }): [number, number] => [Number(entityID), Number(value)]);
  const map: object = typeof source === 'string' ? JSON.parse(source || '{}') : source;
  return Object.entries(map).map(([id, count]): [number, number] => [Number(id), Number(count)]);
}
