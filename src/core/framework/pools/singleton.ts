type Constructor<T> = new () => T;

let instances = new Map<Constructor<unknown>, unknown>();

/** One instance per class, made when it is first asked for; behind every `me` and `instance`. */
export const SingletonUtil = {
  getSingleton<T>(type: Constructor<T>): T {
    let instance = instances.get(type) as T | undefined;
    if (!instance) {
      instance = new type();
      instances.set(type, instance);
    }
    return instance;
  },

  /** Forgets all instances, so that a test can start a new game in the same program. */
  clear(): void {
    instances = new Map();
  },
};
