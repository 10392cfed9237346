import { ByteArray } from '../src/core/framework/bytes/byteArray';
import { SingletonUtil } from '../src/core/framework/pools/singleton';
import { TimeMgr } from '../src/core/framework/time/timeMgr';
import { type Frame, readFrame, writeFrame } from '../src/core/net/frame';
import { type Draft, MessageID, type Messages, messages } from '../src/core/net/messages';
import { type NetHost, quietHost, setNetHost } from '../src/core/net/netHost';
import { Rpc } from '../src/core/net/rpc';
import { ServerTimeMgr } from '../src/core/net/serverTimeMgr';
import { useClock } from '../src/engine/display/clock';
import { type SocketEvents, setSocketBackend } from '../src/engine/display/socket';
import { runTimers } from '../src/engine/display/timers';

/** One attempt of the client to connect, seen from the server. */
export interface Attempt extends SocketEvents {
  url: string;
  /** What the client sent, in one row with the names of the messages. */
  frames: Frame[];
  names: string[];
  raw: Uint8Array[];
  isClosed: boolean;
}

type Writable<T> = { -readonly [K in keyof T]: T[K] };

/** The other end of the game connection, on a clock that the test moves. */
export class GameLine {
  now = 1_760_000_000_000;
  attempts: Attempt[] = [];
  /** What the player was shown. */
  shown: string[] = [];
  host: Writable<NetHost> = {
    ...quietHost,
    address: 'ws://garden',
    prompt: (text) => this.shown.push(text),
    showWaiting: () => this.shown.push('waiting'),
    closeWaiting: () => this.shown.push('done'),
    showReconnect: (text) => this.shown.push(`reconnect: ${text}`),
    onServerConnected: () => this.shown.push('back'),
  };

  constructor() {
    // An earlier game may still have timers.
    ServerTimeMgr.me.clear();
    Rpc.me.dispose();
    SingletonUtil.clear();
    useClock(() => this.now);
    setNetHost(this.host);
    setSocketBackend((url, events) => this.attempt(url, events));
    TimeMgr.me.startup();
  }

  get last(): Attempt {
    return this.attempts.at(-1)!;
  }

  /** Moves the clock on in steps of one frame. */
  pass(ms = 33, step = 33): void {
    for (const end = this.now + ms; this.now < end; ) {
      this.now = Math.min(this.now + step, end);
      runTimers(this.now);
      if (TimeMgr.me.isRunning) TimeMgr.me.onEnterFrame();
    }
  }

  /** Sends messages to the client, all in one socket message. */
  send(...frames: (Uint8Array | { [N in keyof Messages]: [N, Draft<Messages[N]>] }[keyof Messages])[]): void {
    const bytes = new ByteArray(undefined, false);
    for (const item of frames) {
      if (item instanceof Uint8Array) bytes.put(item);
      else writeFrame(bytes, { id: MessageID[item[0]], body: messages[item[0]].encode(item[1] as object).finish() });
    }
    bytes.position = 0;
    this.last.message(bytes.take(bytes.length));
  }

  /** Fails each attempt as soon as it is made, for as long as the client goes on. */
  refuse(ms: number): number {
    const before = this.attempts.length;
    for (const end = this.now + ms; this.now < end; ) {
      if (!this.last.isClosed) this.last.error('refused');
      this.pass(1000, 250);
    }
    return this.attempts.length - before;
  }

  private attempt(url: string, events: SocketEvents) {
    const frames: Frame[] = [];
    const names: string[] = [];
    const raw: Uint8Array[] = [];
    const attempt: Attempt = { ...events, url, frames, names, raw, isClosed: false };
    this.attempts.push(attempt);
    return {
      send: (bytes: Uint8Array) => {
        const frame = readFrame(new ByteArray(bytes, false), (id) => id !== MessageID.C_WS_BASE)!;
        raw.push(bytes);
        frames.push(frame);
        names.push(Object.entries(MessageID).find(([, id]) => id === frame.id)![0]);
      },
      close: () => {
        attempt.isClosed = true;
      },
    };
  }
}
