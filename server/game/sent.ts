import { MessageID } from '../../src/core/net/messages';

/** What was sent this long (ms) before the client is heard by the same line has arrived. */
const UNDERWAY = 4000;
/** What is asked so soon (ms) on a new line was asked before any answer came by it. */
const SOON = 1500;
/** What is kept of a player's messages, in bytes. */
const MOST = 64 * 1024;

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
  /** By their answers. */
  private readonly requests = new WeakMap<Uint8Array, string>();
  /** The requests whose answers went once more by this line. */
  private repeats = new Set<string | undefined>();

  /** `session` is the client's: a page that starts anew has another. */
  constructor(readonly session: string) {}

  /** It plays: there is more than heartbeats. */
  get isPlaying(): boolean {
    return !this.frames.every(isMark);
  }

  add(frame: Uint8Array, time: number): void {
    if (isMark(frame)) this.mark ??= { frame, time };
    else if (this.frames.length === 0) return;
    this.frames.push(frame);
    this.size += frame.length;
    if (this.size > MOST) this.clear();
  }

  answer(request: string, frame: Uint8Array): void {
    this.requests.set(frame, request);
  }

  /** The client asks once more for what was done, and doesn't know yet that the answer is on its way. */
  isRepeat(request: string, time: number): boolean {
    return this.mark !== null && time < this.mark.time + SOON && this.repeats.delete(request);
  }

  /** The client is heard. */
  confirm(time: number): void {
    if (!this.mark || this.mark.time + UNDERWAY > time) return;
    for (const { length } of this.frames.splice(0, this.frames.indexOf(this.mark.frame))) this.size -= length;
    this.mark = null;
  }

  /** A new line is open. Answers what the client may have missed. */
  again(): readonly Uint8Array[] {
    this.mark = null;
    this.repeats = new Set(this.frames.map((frame) => this.requests.get(frame)));
    return [...this.frames];
  }

  /** The client knows the whole state. */
  clear(): void {
    this.frames = [];
    this.size = 0;
    this.mark = null;
  }
}
