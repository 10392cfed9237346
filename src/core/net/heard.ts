import { MessageID, S_WS_BASE } from './messages';

/**
 * Knows what came already. When a line has broken, the server begins the next one with an answer to an earlier heartbeat,
 * and sends again whatever followed it.
 */
export class Heard {
  private count = 0;
  /** How many of the next messages have come by an earlier line; less than 0 as long as nothing has come by this one. */
  private repeats = -1;
  /** Which message it was that told a time. */
  private readonly marks = new Map<number, number>();

  /** A new line opens. */
  begin(): void {
    this.repeats = -1;
  }

  isRepeat(id: number, body: Uint8Array): boolean {
    if (this.repeats > 0) return this.repeats-- > 0;
    const time = id === MessageID.S_WS_BASE ? S_WS_BASE.decode(body).gmt : 0;
    const place = this.repeats < 0 ? this.marks.get(time) : undefined;
    this.repeats = place === undefined ? 0 : this.count - place;
    if (place !== undefined) return true;
    this.count++;
    if (time) this.marks.set(time, this.count);
    return false;
  }
}
