/*
 * Wraps one web socket at a time and passes its opening, data and closing on to an owner. Bytes go
 * out as binary until a text message arrives; from then on they are sent as Base64 text. Bytes
 * sent while the line isn't open are dropped silently. However the connection ends, the old socket
 * loses its handlers before the owner is told, so it can't disturb the state of a later one.
 */
import type { ByteArray } from '../../src/core/framework/bytes/byteArray';
import { Loggers } from '../../src/core/framework/log/loggers';
import { guarded } from '../../src/engine/display/guard';
import { timers } from '../../src/engine/display/timers';
import { Base64 } from '../framework/bytes/base64';

export interface SocketOwner {
  onConnected(): void;
  onData(bytes: Uint8Array): void;
  onDisconnected(code: number, reason: string): void;
}

const CLOSED_BY_US = -1;

/** A connection that carries bytes, as text where the server can do no other. */
export class WebSocketClient {
  /** Opens the line. */
  static open = (url: string): WebSocket => new WebSocket(url);

  /**
   * Nothing here sets this back to true, so the choice of text outlasts a reconnect.
   */
  isBinarySupport = true;
  private socket: WebSocket | null = null;
  private isOpen = false;

  constructor(private readonly owner: SocketOwner) {}

  get connected(): boolean {
    return this.isOpen;
  }

  connect(url: string): void {
    if (this.socket) {
      Loggers.error(`web socket connecting!${url}`);
      return;
    }
    const socket = WebSocketClient.open(url);
    this.socket = socket;
    // Browsers deliver Blobs by default, which `read` would reject.
    socket.binaryType = 'arraybuffer';
    socket.onopen = () => {
      this.isOpen = true;
      guarded('socket', this.owner.onConnected, this.owner);
    };
    socket.onmessage = ({ data }) => {
      const bytes = this.read(data);
      if (bytes) guarded('socket', this.owner.onData, this.owner, [bytes]);
    };
    socket.onerror = (event) => Loggers.error(`web socket error!${JSON.stringify(event)}`);
    socket.onclose = ({ code, reason }) => {
      // Comes first so that the owner can connect again from within its callback; `connect`
      // refuses while a socket is held.
      this.drop();
      guarded('socket', this.owner.onDisconnected, this.owner, [code, reason]);
    };
  }

  sendBinary(message: ByteArray): void {
    if (!this.isOpen) return;
    const { position } = message;
    message.position = 0;
    // The buffer is used again at once, while the socket may keep what it sends.
    const bytes = message.take(message.length).slice();
    message.position = position;
    this.socket!.send(this.isBinarySupport ? bytes : Base64.base64EncodeBinary(bytes));
  }

  /** The owner hears of it a moment later, unless the line is open again by then. */
  close(): void {
    const { socket } = this;
    if (!socket) return;
    // Unhooks `onclose` before closing, or the owner would be told twice.
    this.drop();
    socket.close();
    timers.next(() => {
      if (!this.socket) this.owner.onDisconnected(CLOSED_BY_US, 'socket manual closed!');
    });
  }

  dispose(): void {
    this.close();
  }

  private read(data: unknown): Uint8Array | null {
    if (data instanceof ArrayBuffer) return new Uint8Array(data);
    if (typeof data !== 'string') {
      Loggers.error('unknown websocket msg type!');
      return null;
    }
    this.isBinarySupport = false;
    return Base64.base64DecodeBinary(data);
  }

  private drop(): void {
    const { socket } = this;
    if (socket) socket.onopen = socket.onmessage = socket.onerror = socket.onclose = null;
    this.socket = null;
    this.isOpen = false;
  }
}
