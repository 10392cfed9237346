import { guarded } from './guard';

export interface SocketLine {
  send(bytes: Uint8Array): void;
  close(): void;
}

export interface SocketEvents {
  open(): void;
  message(bytes: Uint8Array): void;
  close(): void;
  error(error: unknown): void;
}

/** Opens a connection. Events come later than this call. */
export type SocketBackend = (url: string, events: SocketEvents) => SocketLine;

let backend: SocketBackend = (url, events) => {
  const socket = new WebSocket(url);
  socket.binaryType = 'arraybuffer';
  socket.onopen = () => events.open();
  socket.onmessage = ({ data }) => events.message(new Uint8Array(data));
  socket.onclose = () => events.close();
  socket.onerror = (error) => events.error(error);
  return {
    send: (bytes) => socket.send(bytes as Uint8Array<ArrayBuffer>),
    close: () => socket.close(),
  };
};

export function setSocketBackend(next: SocketBackend): void {
  backend = next;
}

/** A connection that carries bytes. */
export class BinarySocket {
  onOpen?: () => void;
  onMessage?: (bytes: Uint8Array) => void;
  onClose?: () => void;
  onError?: (error: unknown) => void;
  private line: SocketLine | null = null;
  private open = false;

  get connected(): boolean {
    return this.open;
  }

  /** An address that can't be connected to is told as an error, later than this call. */
  connect(url: string): void {
    this.drop();
    let line: SocketLine | null = null;
    const current = () => this.line === line;
    try {
      line = backend(url, {
        open: () => {
          if (!current()) return;
          this.open = true;
          this.tell(this.onOpen);
        },
        message: (bytes) => {
          if (current()) this.tell(this.onMessage, bytes);
        },
        close: () => {
          if (!current()) return;
          this.open = false;
          this.line = null;
          this.tell(this.onClose);
        },
        error: (error) => {
          if (current()) this.tell(this.onError, error);
        },
      });
      this.line = line;
    } catch (error) {
      queueMicrotask(() => this.tell(this.onError, error));
    }
  }

  send(bytes: Uint8Array): void {
    if (this.open) this.line?.send(bytes);
  }

  close(): void {
    this.line?.close();
  }

  /** Closes the connection, and nothing more is told of it. */
  release(): void {
    this.onOpen = this.onMessage = this.onClose = this.onError = undefined;
    this.drop();
  }

  private drop(): void {
    const line = this.line;
    this.line = null;
    this.open = false;
    line?.close();
  }

  private tell(fn: Function | undefined, ...args: unknown[]): void {
    if (fn) guarded('socket', fn, undefined, args);
  }
}
