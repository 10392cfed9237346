import { RandomUtil } from '../math/randomUtil';
import { looseEqual } from './looseEqual';

/** The game's own helpers over lists. */
export class ArrayUtil {
  static readonly NUMERIC = 16;
  static readonly DESCENDING = 2;

  /** Sorts by up to three fields as whole numbers, each with the smallest first (`NUMERIC`) or the largest. */
  static sortOnArr<T>(list: T[], fields: (keyof T)[], orders: number[]): void {
    if (!list?.length || !fields?.length || fields.length !== orders?.length) return;
    const keys = fields.slice(0, 3);
    const whole = (element: T, key: keyof T) => Number.parseInt(String(element[key]), 10);
    list.sort((a, b) => {
      for (const [i, key] of keys.entries()) {
        const difference = whole(a, key) - whole(b, key);
        if (difference) return orders[i] === ArrayUtil.NUMERIC ? difference : -difference;
      }
      return 0;
    });
  }

  static convertListValueToString(list: unknown[] | null | undefined): string[] | null {
    return list ? list.map(String) : null;
  }

  static getH5Map<T>(key: unknown, list: T[]): T | null {
    return list.find((element) => looseEqual((element as any).key, key)) ?? null;
  }

  /** Until a call returns something true. */
  static forEach<T>(list: T[], callback: (element: T) => unknown): void {
    list.some((element) => callback(element));
  }

  static listHasValues<T>(values: T[] | null, list: T[] | null): boolean {
    return !!values && !!list && values.every((value) => list.includes(value));
  }

  /** Adds what isn't there yet. */
  static pushData<T>(element: T, list: T[] | null): void {
    if (list && !list.includes(element)) list.push(element);
  }

  static concat<T>(target: T[] | null, source: T[] | null, skip?: (element: T) => unknown): void {
    if (!target || !source) return;
    target.push(...source.filter((element) => element !== null && element !== undefined && skip?.(element) !== true));
  }

  static equal<T>(a: T[] | null, b: T[] | null): boolean {
    return !!a && !!b && a.length === b.length && a.every((element) => b.includes(element));
  }

  /** So many elements by chance, none twice. */
  static getRandomElementsArray<T>(list: T[], count: number): T[] {
    const copy = [...list];
    RandomUtil.randArray(copy);
    return copy.slice(Math.max(copy.length - count, 0));
  }

  /** Takes so many elements out of the list by chance; what is empty, 0 or false is taken but not kept. */
  static getRandomArrayElements<T>(list: T[], count: number): T[] {
    if (count <= 0) return [];
    if (list.length <= count) return list;
    const kept: T[] = [];
    while (kept.length < count && list.length > 0) {
      const [element] = list.splice(Math.floor(Math.random() * list.length), 1);
      if (element) kept.push(element);
    }
    return kept;
  }

  static getNodeByKey<T>(record: Record<string, T>, field: keyof T, value: unknown): T | undefined {
    return Object.values(record).find((element) => looseEqual(element[field], value));
  }
}
