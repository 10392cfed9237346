/** A counted list that is searched and walked from its end. */
export class Clist<T = any> {
  private readonly items: T[] = [];

  get count(): number {
    return this.items.length;
  }

  push(value: T): void {
    this.items.push(value);
  }

  shift(): T | undefined {
    return this.items.shift();
  }

  remove(index: number): T | undefined {
    return index in this.items ? this.items.splice(index, 1)[0] : undefined;
  }

  removeByKey(field: keyof T, value: unknown): T | undefined {
    return this.remove(this.getIndexByKey(field, value));
  }

  hasValue(value: T): boolean {
    return this.getIndex(value) >= 0;
  }

  hasValueByKey(field: keyof T, value: unknown): boolean {
    return this.getIndexByKey(field, value) >= 0;
  }

  getValue(index: number): T | undefined {
    return this.items[index];
  }

  getValueByKey(field: keyof T, value: unknown): T | undefined {
    return this.items[this.getIndexByKey(field, value)];
  }

  getIndex(value: T): number {
    return this.items.lastIndexOf(value);
  }

  getIndexByKey(field: keyof T, value: unknown): number {
    return this.items.findLastIndex((item) => item[field] === value);
  }

  forEach(callback: (value: T) => void, owner?: unknown): void {
    this.forIn1((_index, value) => void callback.call(owner, value));
  }

  forIn(callback: (index: number, value: T) => void, owner?: unknown): void {
    this.forIn1((index, value) => void callback.call(owner, index, value));
  }

  /** As `forEach`, until a call returns true. */
  forEach1(callback: (value: T) => unknown, owner?: unknown): void {
    this.forIn1((_index, value) => callback.call(owner, value));
  }

  /** As `forIn`, until a call returns true. */
  forIn1(callback: (index: number, value: T) => unknown, owner?: unknown): void {
    for (let i = this.items.length - 1; i >= 0; i--) {
      // A call may have taken out more than its own element.
      if (i in this.items && callback.call(owner, i, this.items[i]) === true) return;
    }
  }
}
