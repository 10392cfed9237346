export type DictionaryKey = string | number;

type Store<V> = Record<string, V>;

/**
 * The game's ordered map. A number and its decimal text are one key; whole-number keys come first, ascending, then the
 * others in the order in which they were stored. A key that holds null or undefined is walked over but not counted.
 */
export class Dictionary<V = any> {
  private store: Store<V> = Object.create(null);
  private held = 0;

  /** The number of keys that hold a value. */
  get count(): number {
    return this.held;
  }

  set(key: DictionaryKey, value: V): void {
    this.held += Number(isHeld(value)) - Number(this.hasKey(key));
    this.store[key] = value;
  }

  add(key: DictionaryKey, value: V): void {
    this.set(key, value);
  }

  remove(key: DictionaryKey): void {
    if (this.hasKey(key)) this.held--;
    delete this.store[key];
  }

  hasKey(key: DictionaryKey): boolean {
    return isHeld(this.store[key]);
  }

  getValue(key: DictionaryKey): V | undefined {
    return this.store[key];
  }

  getValueOrDefault(key: DictionaryKey, fallback: V): V {
    return this.store[key] ?? fallback;
  }

  getKeys(): string[] {
    return Object.keys(this.store);
  }

  getValues(): V[] {
    return Object.values(this.store);
  }

  getKeyByValue(value: unknown): string | undefined {
    // biome-ignore lint/suspicious/noDoubleEquals: a number and its text count as equal
    return this.getKeys().find((key) => this.store[key] == value);
  }

  forEach(callback: (value: V) => void, owner?: unknown): void {
    this.walk((_key, value) => void callback.call(owner, value));
  }

  forIn(callback: (key: string, value: V) => void, owner?: unknown): void {
    this.walk((key, value) => void callback.call(owner, key, value));
  }

  /** As `forEach`, until a call returns true. */
  forEach1(owner: unknown, callback: (value: V) => unknown): void {
    this.walk((_key, value) => callback.call(owner, value));
  }

  /** As `forIn`, until a call returns true. */
  forIn1(owner: unknown, callback: (key: string, value: V) => unknown): void {
    this.walk((key, value) => callback.call(owner, key, value));
  }

  /** The store itself, not a copy. */
  get get_obj(): Store<V> {
    return this.store;
  }

  clear(): void {
    this.store = Object.create(null);
    this.held = 0;
  }

  /** Visits the keys that exist now; one that is removed before its turn is left out. */
  private walk(visit: (key: string, value: V) => unknown): void {
    const store = this.store;
    for (const key of Object.keys(store)) {
      if (key in store && visit(key, store[key]) === true) return;
    }
  }
}

function isHeld(value: unknown): boolean {
  return value !== null && value !== undefined;
}
