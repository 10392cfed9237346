import type { Game } from './area';

/** What outlasts the server, in parts that are plain data. A request changes all that it touches, or nothing. */
export abstract class Kept {
  /** Its kind in the store. */
  protected abstract readonly kind: string;
  /** What it is made of after the last request. */
  private texts = new Map<string, string>();
  private readonly parts = new Map<string, object>();
  /** The parts that were asked for in the turn that runs: no other can have changed. */
  private readonly used = new Set<string>();
  private turn = 0;

  constructor(
    readonly game: Game,
    readonly id: number,
  ) {}

  /** Nothing of it was kept yet. */
  get isNew(): boolean {
    return this.texts.size === 0;
  }

  /** It goes with the request that has made this true. */
  abstract get isGone(): boolean;

  /** Its parts as they are kept, by name. */
  get saved(): Record<string, string> {
    return Object.fromEntries(this.texts);
  }

  /** Brings it back as it was. */
  load(saved: Record<string, string>): void {
    this.texts = new Map(Object.entries(saved));
    this.parts.clear();
    this.used.clear();
  }

  /** Whoever only looks begins no part by that. */
  hasPart(name: string): boolean {
    return this.parts.has(name) || this.texts.has(name);
  }

  /** Fields that weren't kept get their start value. */
  part<T extends object>(name: string, start: (owner: this) => T): T {
    const { turn } = this.game;
    if (turn !== this.turn) this.used.clear();
    this.turn = turn;
    this.used.add(name);
    let part = this.parts.get(name);
    if (!part) {
      part = { ...start(this), ...JSON.parse(this.texts.get(name) ?? '{}') };
      this.parts.set(name, part!);
    }
    return part as T;
  }

  /** Makes what was changed last, and notes it for the store. */
  keep(changes: Map<string, string | null>): void {
    for (const name of this.used) {
      const text = JSON.stringify(this.parts.get(name));
      if (text === this.texts.get(name)) continue;
      this.texts.set(name, text);
      changes.set(this.placeOf(name), text);
    }
    if (this.isGone) for (const name of this.texts.keys()) changes.set(this.placeOf(name), null);
  }

  /** Takes back everything since the last `keep`. */
  undo(): void {
    for (const name of this.used) this.parts.delete(name);
    this.used.clear();
  }

  private placeOf(name: string): string {
    return `${this.kind}/${this.id}/${name}`;
  }
}
