/** A name, or the class of the objects. */
type Sign = string | (new () => object);

const pools = new Map<Sign, Set<object>>();

/** Objects that wait to be used again, by a key. */
export class Pool {
  static take<T extends object>(sign: Sign, make: new () => T): T {
    const waiting = pools.get(sign);
    for (const object of waiting ?? []) {
      waiting!.delete(object);
      return object as T;
    }
    return new make();
  }

  /** An object that waits already isn't taken twice. */
  static give(sign: Sign, object: object): void {
    let waiting = pools.get(sign);
    if (!waiting) pools.set(sign, (waiting = new Set()));
    waiting.add(object);
  }

  /** Without a key, nothing waits any more, as on a new page. */
  static clear(sign?: Sign): void {
    if (sign) pools.delete(sign);
    else pools.clear();
  }
}
