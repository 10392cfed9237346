/** An answer that was sent this long (ms) before the client's next message has arrived. */
const UNDERWAY = 1000;
/** A lost answer is kept this long (ms): whoever asks later means it anew. */
const LIFE = 60 * 60_000;
/** What is kept of a player's requests and answers, in bytes. */
const MOST = 64 * 1024;

interface Answer {
  readonly time: number;
  readonly frame: Uint8Array;
  isLost: boolean;
}

/**
 * The answers that may have been lost with the connection. The client then asks again for what was done already: instead
 * of a refusal it gets the answer that it missed, and nothing is done twice.
 */
export class Answers {
  /** By request, the oldest first. */
  private readonly kept = new Map<string, Answer>();
  private size = 0;

  keep(request: string, frame: Uint8Array, time: number): void {
    // What is done anew was not missed.
    this.drop(request);
    this.kept.set(request, { time, frame, isLost: false });
    this.size += request.length + frame.length;
    for (const oldest of this.kept.keys()) if (this.size > MOST) this.drop(oldest);
  }

  /** The client is heard. */
  confirm(now: number): void {
    for (const [request, { time, isLost }] of this.kept) {
      if (time + (isLost ? LIFE : UNDERWAY) < now) this.drop(request);
    }
  }

  /** The client has connected anew. */
  reconnect(): void {
    for (const answer of this.kept.values()) answer.isLost = true;
  }

  /** The client knows the whole state. */
  clear(): void {
    this.kept.clear();
    this.size = 0;
  }

  /** Each is given once. */
  takeLost(request: string): Uint8Array | undefined {
    const answer = this.kept.get(request);
    if (!answer?.isLost) return undefined;
    this.drop(request);
    return answer.frame;
  }

  private drop(request: string): void {
    const answer = this.kept.get(request);
    if (!answer) return;
    this.size -= request.length + answer.frame.length;
    this.kept.delete(request);
  }
}
