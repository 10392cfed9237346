import { MessageID } from '../../src/core/net/messages';

/** What was sent this long (ms) before the client is heard by the same line has arrived. */
const UNDERWAY = 10_000;
/** What is kept of a player's messages, in bytes: no line that still goes has more on its way. */
const MOST = 1 << 20;

const isMark = (frame: Uint8Array) => ((frame[4] << 8) | frame[5]) === MessageID.S_WS_BASE;

/**
 * What a client was sent lately. When its line breaks, the end of that may be lost: it gets all of it again. The first of it
 * is an answer to a heartbeat, and by the time in there the client knows what it has had already (`heard.ts`).
 */
export class Sent {
  private frames: Uint8Array[] = [];
  private size = 0;
  /** The first answer to a heartbeat that went by the line that is open, and may still be on its way. */
  private mark: { readonly frame: Uint8Array; readonly time: number } | null = null;

  /** `session` is the client's: a page that starts anew has another. */
  constructor(readonly session: string) {}

  add(frame: Uint8Array, time: number): void {
    if (isMark(frame)) this.mark ??= { frame, time };
    else if (this.frames.length === 0) return;
    this.frames.push(frame);
    this.size += frame.length;
    if (this.size > MOST) this.clear();
  }

  /** The client was heard. */
  confirm(time: number): void {
    if (!this.mark || this.mark.time + UNDERWAY > time) return;
    for (const { length } of this.frames.splice(0, this.frames.indexOf(this.mark.frame))) this.size -= length;
    this.mark = null;
  }

  /** A new line is open. Answers what the client may have missed: the next answer to a heartbeat tells it that this is all. */
  again(): readonly Uint8Array[] {
    this.mark = null;
    return this.frames.filter((frame, i) => i === 0 || !isMark(frame));
  }

  /** The client knows the whole state. */
  clear(): void {
    this.frames = [];
    this.size = 0;
    this.mark = null;
  }
}
