import type { Connection } from './connection';

/** A client is served for so long (ms) before it is the others' turn. */
const SHARE = 4;

/** What a client has sent: however much it is, the others don't wait for it. */
export class Inbox {
  /** No client that means well ever has so many bytes waiting. */
  static readonly MOST = 1 << 16;

  private readonly messages: Uint8Array[] = [];
  private size = 0;

  constructor(
    private readonly connection: Connection,
    private readonly cutOff: () => void,
  ) {}

  add(message: Uint8Array): void {
    this.size += message.length;
    if (this.size > Inbox.MOST) this.cutOff();
    else if (this.messages.push(message) === 1) this.serve(this.requests());
  }

  private serve(requests: Generator<void>): void {
    const end = performance.now() + SHARE;
    do if (requests.next().done) return;
    while (performance.now() < end);
    setImmediate(() => this.serve(requests));
  }

  private *requests(): Generator<void> {
    while (this.messages.length > 0) {
      yield* this.connection.requests(this.messages[0]);
      this.size -= this.messages.shift()!.length;
    }
  }
}
