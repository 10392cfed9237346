import { Answers } from './answers';
import type { Game } from './area';
import { Bag } from './bag';
import type { Connection } from './connection';

/** What the file of a player holds. Parts may be missing: they get their start value when they are asked for. */
export interface SavedPlayer {
  version: 1;
  id: number;
  parts: Record<string, object>;
}

/** A player, whether connected or not. */
export class Player {
  readonly bag: Bag = new Bag(this);
  connection: Connection | null = null;
  /** When that began (ms). */
  connectedAt = 0;
  /** Items whose totals the client has yet to hear. */
  readonly changed = new Set<number>();
  /** Items whose totals the client was told since its login. */
  readonly told = new Set<number>();
  readonly answers = new Answers();
  /** The client has missed something: it is told how things stand. */
  isBehind = false;
  /** When the client was told last what is new (ms). */
  lookedAt = 0;
  /** Until then (ms) nothing is told that the client does not ask for. */
  quietUntil = 0;
  /** Red dots that are lit. */
  dots: ReadonlySet<number> = new Set();
  private state: SavedPlayer;
  /** The state as it was after the last request, which is also the text of the file. */
  private text = '';
  private readonly complete = new Set<string>();

  constructor(
    readonly game: Game,
    readonly id: number,
    saved?: SavedPlayer,
  ) {
    this.state = saved ?? { version: 1, id, parts: {} };
    this.text = JSON.stringify(this.state);
  }

  get saved(): string {
    return this.text;
  }

  part<T extends object>(name: string, start: (player: Player) => T): T {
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
