import { sampleRows } from '../content/tables/all';
import type { Rows } from '../content/tables/rows';
import { areas } from '../server/game/areas/all';
import type { Connection } from '../server/game/connection';
import { GameServer } from '../server/game/gameServer';
import type { Player } from '../server/game/player';
import type { WorldOptions } from '../server/game/world';
import { seededRandom } from '../server/random';
import { forEverybody } from '../server/scenario';
import { ByteArray } from '../src/core/framework/bytes/byteArray';
import { readFrame, writeFrame } from '../src/core/net/frame';
import { type Draft, MessageID, type Messages, MsgCode, messages } from '../src/core/net/messages';
import { gameTables } from '../tools/gameData';

type RequestName = keyof Messages & `C_${string}`;
type ReplyTo<N> = N extends `C_${infer Name}` ? Extract<keyof Messages, `S_${Name}`> : never;

/** A server for tests, on a clock that they move by hand. */
export class TestGame {
  now = new Date(2026, 4, 20, 12).getTime();
  readonly logged: string[] = [];
  readonly server: GameServer;

  constructor(rows: Rows = {}, options: Partial<WorldOptions> = {}) {
    this.server = new GameServer({
      tables: forEverybody(gameTables([...sampleRows, rows])),
      areas,
      clock: () => this.now,
      random: seededRandom(1),
      log: (text) => this.logged.push(text),
      ...options,
    });
  }

  pass(ms: number): void {
    this.now += ms;
    this.server.tick();
  }

  /** A client that is logged in and plays. */
  play(id: number): BareClient {
    const client = new BareClient(this, id);
    client.ask('C_GAME_INFO');
    client.ask('C_VASE_FLOWER_SPECTRUM');
    client.heard.length = 0;
    return client;
  }
}

/** Speaks the protocol and does nothing else. */
export class BareClient {
  /** Everything that came, in its order. */
  readonly heard: [name: keyof Messages, message: any][] = [];
  isClosed = false;
  readonly connection: Connection;

  constructor(
    private readonly game: Pick<TestGame, 'server'>,
    readonly id: number,
  ) {
    this.connection = game.server.join(id, {
      send: (bytes) => {
        const { id, body } = readFrame(new ByteArray(bytes, false))!;
        const name = MsgCode[id] as keyof Messages;
        this.heard.push([name, messages[name].decode(body)]);
      },
      close: () => {
        this.isClosed = true;
      },
    });
  }

  /** To look at; changes are made within `change`, or a refusal takes them back. */
  get player(): Player {
    return this.game.server.player(this.id)!;
  }

  change(work: (player: Player) => void): void {
    this.game.server.act(this.id, work);
  }

  get names(): string[] {
    return this.heard.map(([name]) => name);
  }

  /** The reply to a request. A refusal is thrown as its code. */
  ask<N extends RequestName>(name: N, request: Draft<Messages[N]> = {} as Draft<Messages[N]>): Messages[ReplyTo<N>] {
    const before = this.heard.length;
    this.connection.receive(frameOf(name, request));
    // What waited until the client plays comes before the reply to its first request.
    const [answer, message] = this.heard.slice(before).find(([name]) => !name.startsWith('S_WS_DATA')) ?? [];
    if (answer !== `S_${name.slice(2)}`) throw message?.code ?? `no reply to ${name}`;
    return message;
  }

  /** The reply to a request; nothing when it is refused. */
  answer<N extends RequestName>(name: N, request: Draft<Messages[N]>): Messages[ReplyTo<N>] | null {
    try {
      return this.ask(name, request);
    } catch (code) {
      if (typeof code !== 'number') throw code;
      return null;
    }
  }

  /** The code with which a request is refused; 0 when it is not. */
  refusal<N extends RequestName>(name: N, request: Draft<Messages[N]>): number {
    try {
      this.ask(name, request);
      return 0;
    } catch (code) {
      return code as number;
    }
  }

  /** The totals that were pushed last. */
  get totals(): Record<number, number> {
    const [, sync] = this.heard.findLast(([name]) => name === 'S_WS_DATA_SYNC') ?? [];
    return Object.fromEntries(sync?.items ?? []);
  }
}

export function frameOf<N extends keyof Messages>(name: N, message: Draft<Messages[N]>): Uint8Array {
  const frame = new ByteArray(undefined, false);
  const id = (MessageID as Record<string, number>)[name];
  writeFrame(frame, { id, body: messages[name].encode(message).finish(), stamp: name === 'C_WS_BASE' ? undefined : 1 });
  frame.position = 0;
  return frame.take(frame.length);
}
