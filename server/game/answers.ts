/** An answer that was sent this long (ms) before the client's next message has arrived. */
const UNDERWAY = 1000;

interface Answer {
  readonly time: number;
  readonly frame: Uint8Array;
}

/**
 * The answers that may have been lost with the connection. The client then asks again for what was done already: instead
 * of a refusal it gets the answer that it missed, and nothing is done twice.
 */
export class Answers {
  /** By request. */
  private sent = new Map<string, Answer>();
  private lost = new Map<string, Answer>();

  keep(request: string, frame: Uint8Array, time: number): void {
    this.sent.set(request, { time, frame });
  }

  /** The client is heard. */
  confirm(now: number): void {
    for (const [request, { time }] of this.sent) if (time + UNDERWAY < now) this.sent.delete(request);
  }

  /** The client has connected anew. */
  reconnect(): void {
    this.lost = new Map([...this.lost, ...this.sent]);
    this.sent.clear();
  }

  /** The client knows the whole state. */
  clear(): void {
    this.sent.clear();
    this.lost.clear();
  }

  /** Each is given once. */
  takeLost(request: string): Uint8Array | undefined {
    const answer = this.lost.get(request);
    this.lost.delete(request);
    return answer?.frame;
  }
}
