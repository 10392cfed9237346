import { LogUtil } from '../../../src/core/framework/log/logUtil';
import { looseEqual } from './looseEqual';

type Test<T> = (element: T, index: number, extra?: unknown) => unknown;
type OneOrMore<V> = V | V[];

const asList = <V>(value: OneOrMore<V>): V[] => (Array.isArray(value) ? value : [value]);

/** A list with questions by the fields of its elements. Empty elements never answer. */
export class ArrayCreator<T = any> {
  static create<T>(list: T[]): ArrayCreator<T> {
    return new ArrayCreator(list);
  }

  constructor(private list: T[]) {}

  refresh(list: T[]): void {
    this.list = list;
  }

  get source(): T[] {
    return this.list;
  }

  get length(): number | undefined {
    return this.list?.length;
  }

  // The list's own operations

  toString = () => this.list.toString();
  push = (...elements: T[]) => this.list.push(...elements);
  pop = () => this.list.pop();
  concat = (...lists: (T | T[])[]) => this.list.concat(...(lists as T[]));
  join = (separator?: string) => this.list.join(separator);
  reverse = () => this.list.reverse();
  shift = () => this.list.shift();
  slice = (start?: number, end?: number) => this.list.slice(start, end);
  sort = (compare?: (a: T, b: T) => number) => this.list.sort(compare);
  splice = (start: number, count = this.list.length, ...elements: T[]) => this.list.splice(start, count, ...elements);
  unshift = (...elements: T[]) => this.list.unshift(...elements);
  indexOf = (element: T, from?: number) => this.list.indexOf(element, from);
  forEach = (callback: (element: T, index: number) => void, owner?: unknown) => this.list.forEach(callback, owner);

  // By fields

  findMaxByProperty(field: keyof T): T | undefined {
    return this.findEdge(field, (value, best) => value > best);
  }

  findMinByProperty(field: keyof T): T | undefined {
    return this.findEdge(field, (value, best) => value < best);
  }

  findArrayByPropertys(fields: OneOrMore<keyof T>, values: OneOrMore<any>): T[] {
    return this.list.filter(matcher(fields, values));
  }

  findItemByPropertys(fields: OneOrMore<keyof T>, values: OneOrMore<any>): T | undefined {
    return this.list.find(matcher(fields, values));
  }

  findIndexByPropertys(fields: OneOrMore<keyof T>, values: OneOrMore<any>): number {
    return this.list.findIndex(matcher(fields, values));
  }

  findLastIndexByPropertys(fields: OneOrMore<keyof T>, values: OneOrMore<any>): number {
    return this.list.findLastIndex(matcher(fields, values));
  }

  findIndexByItem(item: T): number {
    return item ? this.list.indexOf(item) : -1;
  }

  // By conditions

  findArrayByCondition(test: Test<T>, owner?: unknown, extra?: unknown): T[] {
    return this.list.filter((element, i) => element && test.call(owner, element, i, extra));
  }

  findNumsByCondition(test: Test<T>, owner?: unknown, extra?: unknown): number {
    return this.findArrayByCondition(test, owner, extra).length;
  }

  /** Keeps only what passes. */
  cutSaveByCondition(test: Test<T>, owner?: unknown, extra?: unknown): T[] {
    const kept = this.list.filter((element, i) => test.call(owner, element, i, extra));
    this.list.splice(0, this.list.length, ...kept);
    return this.list;
  }

  /** Takes out what passes. */
  cutWipeByCondition(test: Test<T>, owner?: unknown, extra?: unknown): T[] {
    return this.cutSaveByCondition((element, i) => !test.call(owner, element, i, extra));
  }

  pushNoUndefined(value: T | undefined): boolean {
    if (value !== undefined) this.list.push(value);
    return value !== undefined;
  }

  valueNums(value: unknown): number {
    return this.list.filter((element) => looseEqual(element, value)).length;
  }

  copy(target: T[] = []): T[] {
    target.push(...this.list);
    return target;
  }

  // Order and records

  sortForMaxByPropertys(fields: OneOrMore<keyof T>): T[] {
    return this.sortBy(fields, -1);
  }

  sortForMinByPropertys(fields: OneOrMore<keyof T>): T[] {
    return this.sortBy(fields, 1);
  }

  /** The elements by the texts of their fields; the last one of each. */
  takeDictByPropertys(fields: OneOrMore<keyof T>, target: Record<string, T> = {}): Record<string, T> {
    for (const element of this.list) target[keyOf(element, fields)] = element;
    return target;
  }

  takeDictArrByPropertys(fields: OneOrMore<keyof T>, target: Record<string, T[]> = {}): Record<string, T[]> {
    for (const element of this.list) (target[keyOf(element, fields)] ??= []).push(element);
    return target;
  }

  private findEdge(field: keyof T, isBetter: (value: T[keyof T], best: T[keyof T]) => boolean): T | undefined {
    if (this.list.length <= 1) return this.list[0];
    if (!field) return undefined;
    let best: T | undefined;
    for (const element of this.list) if (element && (!best || isBetter(element[field], best[field]))) best = element;
    return best;
  }

  private sortBy(fields: OneOrMore<keyof T>, way: number): T[] {
    return this.list.sort((a, b) => {
      for (const field of asList(fields)) {
        const [left, right] = [a[field], b[field]];
        if (typeof left !== 'number' || typeof right !== 'number') LogUtil.d('传入错误传入的值不是number类型');
        else if (left !== right) return way * (left - right);
      }
      return 0;
    });
  }
}

function matcher<T>(fields: OneOrMore<keyof T>, values: OneOrMore<any>): (element: T) => boolean {
  const wanted = asList(values);
  if (wanted.includes(undefined)) LogUtil.d('数组传入到未定义值条件');
  return (element) => !!element && asList(fields).every((field, i) => element[field] === wanted[i]);
}

const keyOf = <T>(element: T, fields: OneOrMore<keyof T>): string =>
  asList(fields)
    .map((field) => String(element[field]))
    .join('');
