import type { Server } from 'node:http';
import { type RawData, WebSocketServer } from 'ws';
import type { SocketBackend, SocketLine } from '../../src/engine/display/socket';
import { VERSION } from '../startup';
import { type Connection, packed } from './connection';
import type { GameServer } from './gameServer';
import { Inbox } from './inbox';
import { Code } from './refusal';

/** What the game asks the login service about whoever connects. */
export interface Admission {
  /** The player whom a login token stands for. */
  playerOfToken(token: string): number | undefined;
  /** The signature of texts, made with the key that the page was given. */
  sign(texts: string[]): string;
}

const BT = '32';
/** A client that has so many bytes yet to read is gone, or wants to fill the memory. */
const MOST_UNREAD = 1 << 20;
const TICK = 250;

const queryOf = (address: string) => new URLSearchParams(address.slice(address.indexOf('?') + 1));
/**
 * Each login gives another token; a client that has lost its line comes back with the same. One of an earlier version has no
 * session: what came again, it would do again.
 */
function sessionOf(address: string): string {
  const query = queryOf(address);
  return query.get('version') === VERSION ? (query.get('token') ?? '') : '';
}

/** The player who may connect by this address; null when his session has ended. */
export function admitted(address: string, admission: Admission): number | null | undefined {
  const query = queryOf(address);
  const [token, reqTime, version] = ['token', 'reqTime', 'version'].map((key) => query.get(key) ?? '');
  const isSigned = query.get('sign') === admission.sign([token, reqTime, version, BT]);
  return isSigned && query.get('bt') === BT ? (admission.playerOfToken(token) ?? null) : undefined;
}

/** While this client had no line, the account was used elsewhere. Without a word it would try to come back for ever. */
function turnAway(line: SocketLine): void {
  line.send(packed('S_MSG_EXCEPTION', { code: Code.replaced }));
  line.close();
}

/** Opens the game on an HTTP server and keeps it going. Answers how to end it. */
export function serveGame(server: Server, game: GameServer, admission: Admission): () => void {
  const sockets = new WebSocketServer({ noServer: true, maxPayload: Inbox.MOST });
  server.on('upgrade', (request, socket, head) => {
    socket.on('error', () => socket.destroy());
    const id = admitted(request.url ?? '', admission);
    if (id === undefined) {
      socket.end('HTTP/1.1 403 Forbidden\r\nConnection: close\r\n\r\n');
      return;
    }
    sockets.handleUpgrade(request, socket, head, (client) => {
      client.on('error', () => client.terminate());
      if (id === null) {
        turnAway(client);
        return;
      }
      const checkReading = () => client.bufferedAmount > MOST_UNREAD && client.terminate();
      const send = (bytes: Uint8Array) => {
        checkReading();
        client.send(bytes);
      };
      const connection = game.join(id, { send, close: () => client.close() }, sessionOf(request.url ?? ''));
      const inbox = new Inbox(connection, () => client.terminate());
      client.on('message', (data: RawData, isBinary) => {
        if (isBinary) inbox.add(new Uint8Array(data as Buffer));
      });
      client.on('ping', checkReading);
      client.on('close', () => game.leave(connection));
    });
  });
  game.tick();
  const timer = setInterval(() => game.tick(), TICK);
  return () => {
    clearInterval(timer);
    game.close();
    for (const client of sockets.clients) client.terminate();
  };
}

/**
 * Connects clients of this process without a network, by the same address and the same bytes. What one end sends reaches
 * the other through `later`, never within the call.
 */
export function localLine(
  game: GameServer,
  admission: Admission,
  later: (work: () => void) => void = queueMicrotask,
): SocketBackend {
  return (address, events) => {
    let connection: Connection | undefined;
    let isOpen = true;
    const end = () => {
      if (!isOpen) return;
      isOpen = false;
      if (connection) game.leave(connection);
      later(() => events.close());
    };
    const line: SocketLine = { send: (bytes) => later(() => isOpen && events.message(bytes)), close: () => later(end) };
    later(() => {
      const id = admitted(address, admission);
      if (id === undefined) {
        events.error('refused');
        return;
      }
      if (id === null) turnAway(line);
      else connection = game.join(id, line, sessionOf(address));
      events.open();
    });
    return { send: (bytes) => later(() => isOpen && connection?.receive(bytes)), close: end };
  };
}
