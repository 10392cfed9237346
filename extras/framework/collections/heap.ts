/** A binary heap: the top is the smallest element. It orders and keeps the list that it is given. */
export class Heap<T = number> {
  constructor(
    private readonly data: T[] = [],
    private readonly compare: (a: T, b: T) => number = (a, b) => Number(a) - Number(b),
  ) {
    for (let i = (data.length >> 1) - 1; i >= 0; i--) this.moveDown(i);
  }

  get length(): number {
    return this.data.length;
  }

  push(element: T): void {
    this.data.push(element);
    this.moveUp(this.data.length - 1);
  }

  pop(): T | undefined {
    const top = this.data[0];
    const last = this.data.pop();
    if (this.data.length > 0) {
      this.data[0] = last as T;
      this.moveDown(0);
    }
    return top;
  }

  peek(): T | undefined {
    return this.data[0];
  }

  remove(element: T): boolean {
    const index = this.data.indexOf(element);
    if (index < 0) return false;
    const last = this.data.pop() as T;
    if (index < this.data.length) {
      this.data[index] = last;
      this.moveUp(this.moveDown(index));
    }
    return true;
  }

  /** Puts an element in its place again after its sort key changed. */
  modify(element: T): void {
    const index = this.data.indexOf(element);
    if (index >= 0) this.moveUp(this.moveDown(index));
  }

  /** All elements in ascending order; the heap stays as it is. */
  sort(): T[] {
    return [...this.data].sort(this.compare);
  }

  /** Visits the elements in no special order, until a call returns something true. */
  forEach(callback: (element: T) => unknown): void {
    this.data.some((element) => callback(element));
  }

  private moveUp(index: number): number {
    const { data, compare } = this;
    const element = data[index];
    while (index > 0) {
      const parent = (index - 1) >> 1;
      if (compare(element, data[parent]) >= 0) break;
      data[index] = data[parent];
      index = parent;
    }
    data[index] = element;
    return index;
  }

  private moveDown(index: number): number {
    const { data, compare } = this;
    const element = data[index];
    const half = data.length >> 1;
    while (index < half) {
      let child = 2 * index + 1;
      if (child + 1 < data.length && compare(data[child + 1], data[child]) < 0) child++;
      if (compare(data[child], element) >= 0) break;
      data[index] = data[child];
      index = child;
    }
    data[index] = element;
    return index;
  }
}
