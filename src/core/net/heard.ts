import { MessageID, S_WS_BASE } from './messages';

/**
 * Knows what has come already. When a line has broken, the server begins the next one with an answer to an earlier heartbeat,
 * and sends again whatever followed it, but for other heartbeats.
 */
export class Heard {
  /** How many messages there were besides heartbeats, each counted once. */
  private count = 0;
  /** How many there were before each answer to a heartbeat, by the time in it: no two are the same. */
  private readonly marks = new Map<number, number>();
  /** Nothing has come by this line yet. */
  private isFirst = true;
  /** How many of the next messages have come by an earlier line. */
  private repeats = 0;

  /** A new line opens. */
  begin(): void {
    this.isFirst = true;
    this.repeats = 0;
  }

  /** Counts a message. Answers whether it has come before. */
  noteRepeat(id: number, body: Uint8Array): boolean {
    if (this.repeats > 0) return this.repeats-- > 0;
    const time = id === MessageID.S_WS_BASE ? S_WS_BASE.decode(body).gmt : 0;
    const before = this.isFirst ? this.marks.get(time) : undefined;
    this.isFirst = false;
    if (before !== undefined) {
      this.repeats = this.count - before;
      return true;
    }
    if (id === MessageID.S_WS_BASE) this.marks.set(time, this.count);
    else this.count++;
    return false;
  }
}
