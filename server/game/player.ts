import { Bag } from './bag';
import type { Connection } from './connection';
import { Kept } from './kept';
import { Sent } from './sent';

/** A player, whether connected or not. */
export class Player extends Kept {
  protected readonly kind = 'player';
  /** His account is deleted with the request that runs. */
  isGone = false;
  readonly bag: Bag = new Bag(this);
  /** The client's last one, which may have broken. */
  connection: Connection | null = null;
  /** When that began (ms). */
  connectedAt = 0;
  /** Items whose totals the client has yet to hear. */
  readonly changed = new Set<number>();
  /** Items whose totals the client was told since its login; null when that was before the server's start. */
  told: Set<number> | null = null;
  sent = new Sent('');
  /** The time in the last answer to the heartbeat: each has another. */
  pulse = 0;
  /** The client has missed something: it is told how things stand. */
  isBehind = false;
  /** When the client was told last what is new (ms). */
  lookedAt = 0;
  /** Until then (ms) nothing is told that the client does not ask for. */
  quietUntil = 0;
  /** Red dots that are lit. */
  dots: ReadonlySet<number> = new Set();

  /** The client counts what came of this by itself, once the player has seen it. */
  leaveToClient(itemId: number): void {
    this.changed.delete(itemId);
    this.told?.delete(itemId);
  }

  override undo(): void {
    super.undo();
    this.isGone = false;
  }
}
