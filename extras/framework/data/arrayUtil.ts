import { ArrayUtil as Base } from './plainObjects';

type KeyOf<T> = (element: T) => string | number;
/** 0 for the sought value; positive when it lies behind the element, negative when before it. */
type Compare<T> = (element: T) => number;

/** Searches and groups lists. */
export class ArrayUtil extends Base {
  static getFloatArray(texts: string[]): number[] {
    return texts.map(Number.parseFloat);
  }

  static getIntArray(texts: string[]): number[] {
    return texts.map((text) => Number.parseInt(text, /^\s*[+-]?0x/i.test(text) ? 16 : 10));
  }

  static find<T>(list: T[], test: (element: T) => unknown): T | null {
    return list.find(test) ?? null;
  }

  static filter<T>(list: T[], test: (element: T) => unknown): T[] {
    return list.filter(test);
  }

  static binarySearch<T>(list: T[], compare: Compare<T>): number {
    const index = ArrayUtil.binarySearchForInsert(list, compare);
    return index < list.length && compare(list[index]) === 0 ? index : -1;
  }

  /** Where the sought value belongs in a sorted list: before the equal ones, or behind them. */
  static binarySearchForInsert<T>(list: T[], compare: Compare<T>, first = true): number {
    let low = 0;
    let high = list.length;
    while (low < high) {
      const middle = (low + high) >> 1;
      const side = compare(list[middle]);
      if (side > 0 || (side === 0 && !first)) low = middle + 1;
      else high = middle;
    }
    return low;
  }

  static removeAt<T>(list: T[], index: number): void {
    list.splice(index, 1);
  }

  static remove<T>(list: T[], element: T): void {
    const index = list.indexOf(element);
    if (index >= 0) list.splice(index, 1);
  }

  static list2map<T>(list: T[], key: KeyOf<T>): Record<string, T> {
    return group(list, [key], (_old, element) => element);
  }

  static list2listMap<T>(list: T[], key: KeyOf<T>, compare?: (a: T, b: T) => number): Record<string, T[]> {
    const map: Record<string, T[]> = group(list, [key], (old: T[] = [], element) => [...old, element]);
    if (compare) for (const each of Object.values(map)) each.sort(compare);
    return map;
  }

  static list2subKeyMap<T>(list: T[], key1: KeyOf<T>, key2: KeyOf<T>): Record<string, Record<string, T>> {
    return group(list, [key1, key2], (_old, element) => element);
  }

  static list2ThirdKeyMap<T>(
    list: T[],
    key1: KeyOf<T>,
    key2: KeyOf<T>,
    key3: KeyOf<T>,
  ): Record<string, Record<string, Record<string, T>>> {
    return group(list, [key1, key2, key3], (_old, element) => element);
  }
}

/** Files each element in a record of records, one for each key. */
function group<T>(list: T[], keys: KeyOf<T>[], put: (old: any, element: T) => unknown): Record<string, any> {
  const map: Record<string, any> = {};
  for (const element of list) {
    let at = map;
    for (const key of keys.slice(0, -1)) at = at[key(element)] ??= {};
    const last = keys[keys.length - 1](element);
    at[last] = put(at[last], element);
  }
  return map;
}
