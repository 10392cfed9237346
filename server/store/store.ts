/** Texts by name; one that is null goes. */
export type Changes = ReadonlyMap<string, string | null>;

/** Keeps what outlasts the server: short texts, each under a name that begins with its kind, as in "player/1001/bag". */
export interface Store {
  /** What was kept of a kind when the server started. It is read once. */
  read(kind: string): Iterable<[name: string, text: string]>;
  /** All of these changes will be found again, or none. */
  keep(changes: Changes): void;
  /** Runs once everything kept so far will be found again although the server dies: before that, nobody may hear of it. */
  afterwards(work: () => void): void;
  /** Done once everything kept so far outlasts a power cut as well. */
  settled(): Promise<void>;
  close(): Promise<void>;
}

export function* ofKind(texts: ReadonlyMap<string, string>, kind: string): Iterable<[name: string, text: string]> {
  for (const [name, text] of texts) if (name.startsWith(kind)) yield [name.slice(kind.length), text];
}

/** What is kept under a name of its own. The first server that asks for it begins it. */
export function noted<T>(store: Store, name: string, begin: () => T): T {
  for (const [, text] of store.read(name)) return JSON.parse(text);
  const value = begin();
  store.keep(new Map([[name, JSON.stringify(value)]]));
  return value;
}

/** Lasts as long as the server. */
export class MemoryStore implements Store {
  constructor(readonly texts = new Map<string, string>()) {}

  read(kind: string): Iterable<[name: string, text: string]> {
    return ofKind(this.texts, kind);
  }

  keep(changes: Changes): void {
    for (const [name, text] of changes) {
      if (text === null) this.texts.delete(name);
      else this.texts.set(name, text);
    }
  }

  afterwards(work: () => void): void {
    work();
  }

  async settled(): Promise<void> {}

  async close(): Promise<void> {}
}
