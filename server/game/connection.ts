import { ByteArray } from '../../src/core/framework/bytes/byteArray';
import { type Frame, readFrame, writeFrame } from '../../src/core/net/frame';
import { type Draft, MessageID, type Messages, messages } from '../../src/core/net/messages';
import type { SocketLine } from '../../src/engine/display/socket';

/** A client that plays, as frames. */
export class Connection {
  /** The client has got its whole state by this connection. */
  isLoggedIn = false;
  isOpen = true;
  /** The client has begun to play: before that it understands only the login and drops everything else. */
  hasBegun = false;
  private held: Uint8Array[] = [];

  constructor(
    private readonly line: SocketLine,
    /** Takes each frame, or nothing for bytes that are none. */
    private readonly take: (frame: Frame | null) => void,
  ) {}

  get isPlaying(): boolean {
    return this.isOpen && this.hasBegun;
  }

  /** Nothing but the heartbeat was heard yet. */
  get isSilent(): boolean {
    return !this.isLoggedIn && !this.hasBegun;
  }

  receive(bytes: Uint8Array): void {
    for (const _ of this.requests(bytes));
  }

  /** Takes a message frame by frame, each when it is asked for. */
  *requests(bytes: Uint8Array): Generator<void> {
    const buffer = new ByteArray(bytes, false);
    while (this.isOpen && buffer.bytesAvailable > 0) {
      const frame = readFrame(buffer, (id) => id !== MessageID.C_WS_BASE);
      this.take(frame);
      // Nobody can tell where the next frame would begin.
      if (!frame) return;
      yield;
    }
  }

  send<N extends keyof Messages>(name: N, message: Draft<Messages[N]>): void {
    this.write(packed(name, message));
  }

  /** Sends what nobody asked for, as soon as the client can take it. */
  push<N extends keyof Messages>(name: N, message: Draft<Messages[N]>): void {
    if (this.hasBegun) this.send(name, message);
    else this.held.push(packed(name, message));
  }

  play(): void {
    if (this.hasBegun) return;
    this.hasBegun = true;
    for (const frame of this.held) this.write(frame);
    this.held = [];
  }

  close(): void {
    if (!this.isOpen) return;
    this.isOpen = false;
    this.line.close();
  }

  write(frame: Uint8Array): void {
    this.line.send(frame);
  }
}

export function packed<N extends keyof Messages>(name: N, message: Draft<Messages[N]>): Uint8Array {
  const frame = new ByteArray(undefined, false);
  const id = (MessageID as Record<string, number>)[name];
  writeFrame(frame, { id, body: messages[name].encode(message).finish() });
  frame.position = 0;
  return frame.take(frame.length);
}
