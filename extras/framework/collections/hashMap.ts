type Key = string | number;

interface Entry<V> {
  key: Key;
  value: V;
}

/**
 * A map in the order of insertion that may be changed while it is walked. A number and its text are one key, which stays
 * as it was first given. It never holds an empty value.
 */
export class HashMap<V = any> {
  private readonly entries = new Map<string, Entry<V>>();

  get(key: Key): V | null {
    return this.entries.get(String(key))?.value ?? null;
  }

  /** Null or undefined removes the key. */
  set(key: Key, value: V | null | undefined): void {
    const entry = this.entries.get(String(key));
    if (value === null || value === undefined) this.remove(key);
    else if (entry) entry.value = value;
    else this.entries.set(String(key), { key, value });
  }

  remove(key: Key): void {
    this.entries.delete(String(key));
  }

  /** Visits the entries that exist now, without those that are removed before their turn, until a call returns true. */
  forEach(callback: (key: Key, value: V) => unknown): void {
    for (const name of [...this.entries.keys()]) {
      const entry = this.entries.get(name);
      if (entry && callback(entry.key, entry.value)) return;
    }
  }

  dispose(): void {
    this.entries.clear();
  }

  destroy(): void {
    this.dispose();
  }
}
