import { LogUtil } from '../../../src/core/framework/log/logUtil';
import { ObjectUtils as Base } from './plainObjects';

const isEmpty = (value: unknown) => value === null || value === undefined;

/** Compares, walks and fills plain records. */
export class ObjectUtils extends Base {
  static isObjectNullOrEmpty(value: object | null | undefined): boolean {
    return !value || ObjectUtils.isObjectEmpty(value);
  }

  static isObjectEmpty(record: object): boolean {
    return Object.keys(record).length === 0;
  }

  static getObjectValueList<T>(record: Record<string, T>): T[] {
    return Object.values(record);
  }

  /** Whether two values hold the same; numbers may differ a little. */
  static checkObjectValueEqual(a: any, b: any, tolerance = 0.000001): boolean {
    if (a === b) return true;
    if (isEmpty(a) || isEmpty(b)) return false;
    if (typeof a === 'number' && typeof b === 'number') return Math.abs(a - b) <= tolerance;
    if (typeof a !== 'object' || typeof b !== 'object') return false;
    const keys = Object.keys(a);
    return (
      keys.length === Object.keys(b).length &&
      keys.every((key) => Object.hasOwn(b, key) && ObjectUtils.checkObjectValueEqual(a[key], b[key], tolerance))
    );
  }

  /** Visits the keys in the order of their texts, without empty values. */
  static orderedFor<T>(record: Record<string, T>, callback: (key: string, value: T) => void): void {
    for (const key of Object.keys(record).sort()) if (!isEmpty(record[key])) callback(key, record[key]);
  }

  static disposeList(list: readonly { dispose(): void }[] | null | undefined): void {
    for (const one of list ?? []) one.dispose();
  }

  /** Lets go of everything that the object holds, except its functions. */
  static makeObjectEmpty(object: any): void {
    for (const key of Object.keys(object)) {
      if (typeof object[key] === 'function') continue;
      try {
        object[key] = null;
      } catch (error) {
        LogUtil.d(`set prop failed!${key}|${(error as Error).stack}`);
      }
    }
  }

  /** Copies values over, without functions; records and lists are copied one level deep into the target's own. */
  static copyProps(source: any, target: any): void {
    for (const key of Object.keys(source)) {
      const value = source[key];
      if (typeof value === 'function') continue;
      if (isEmpty(value) || typeof value !== 'object') {
        target[key] = value;
        continue;
      }
      target[key] ??= Array.isArray(value) ? [] : {};
      if (Array.isArray(value)) target[key].length = value.length;
      Object.assign(target[key], value);
    }
  }
}
