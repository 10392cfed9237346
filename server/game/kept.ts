import type { Game } from './area';

/** What a file holds. Parts may be missing: they get their start value when they are asked for. */
export interface Saved {
  version: 1;
  id: number;
  parts: Record<string, object>;
}

/** Something with a file of its own. A request changes all that it touches, or nothing. */
export class Kept {
  private state: Saved;
  /** The state as it was after the last request, which is also the text of the file. */
  private text = '';
  private readonly complete = new Set<string>();

  constructor(
    readonly game: Game,
    readonly id: number,
    saved?: Saved,
  ) {
    this.state = saved ?? { version: 1, id, parts: {} };
    this.text = JSON.stringify(this.state);
  }

  get saved(): string {
    return this.text;
  }

  get isEmpty(): boolean {
    return Object.keys(this.state.parts).length === 0;
  }

  part<T extends object>(name: string, start: (owner: this) => T): T {
    const { parts } = this.state;
    if (!this.complete.has(name)) {
      this.complete.add(name);
      parts[name] = { ...start(this), ...parts[name] };
    }
    return parts[name] as T;
  }

  /** Makes what was changed last. Answers false when nothing was. */
  keep(): boolean {
    const text = JSON.stringify(this.state);
    if (text === this.text) return false;
    this.text = text;
    return true;
  }

  /** Takes back everything since the last `keep`. */
  undo(): void {
    this.state = JSON.parse(this.text);
    this.complete.clear();
  }
}
