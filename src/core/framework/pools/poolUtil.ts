const free = new Map<Function, object[]>();

/** Free lists of reusable objects, one per class. An object comes out in the state in which it was given back. */
export const PoolUtil = {
  pop<T extends object>(type: new () => T): T {
    return (free.get(type)?.pop() as T | undefined) ?? new type();
  },

  push(object: object | null | undefined): void {
    if (!object) return;
    const list = free.get(object.constructor);
    if (!list) free.set(object.constructor, [object]);
    else if (!list.includes(object)) list.push(object);
  },
};
