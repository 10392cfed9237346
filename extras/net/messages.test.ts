/*
 * Drives the net classes together against a fake socket and a clock that moves only by hand. Each
 * test starts with new singletons and an open line; what the client sends gathers in an array, and
 * answers are built byte by byte and pushed in through the socket's own handler. State held by
 * modules, such as the message counter and the listeners of described messages, outlives a test.
 * Hence numbers are compared with each other and listeners are taken off.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ByteArray } from '../../src/core/framework/bytes/byteArray';
import { SingletonUtil } from '../../src/core/framework/pools/singleton';
import { useClock } from '../../src/engine/display/clock';
import { setHttpBackend } from '../../src/engine/display/http';
import { runTimers } from '../../src/engine/display/timers';
import { Base64 } from '../framework/bytes/base64';
import { netLink, setLoadingSign } from '../framework/services/netLink';
import { UserInfo } from '../framework/user/userInfo';
import { HttpUtils } from './httpUtils';
import type { InMessage } from './inMessage';
import { NetManager, NetManagerEvent } from './netManager';
import { OutMessage } from './outMessage';
import { ProtoCfgNetUtils } from './protoCfgNetUtils';
import { ProtoCfgParser } from './protoCfgParser';
import { SocketManager } from './socketManager';
import { WebSocketClient } from './webSocketClient';
import { ZoneUtils } from './zoneUtils';

/** The server's end of the line. */
const line: any = { send: (bytes: Uint8Array | string) => sent.push(bytes), close() {} };
let sent: (Uint8Array | string)[] = [];
let now = 0;

/** Reads what was sent last: type, sequence number, message number, command. */
function lastSent() {
  // A text is Base64 of the same bytes, so both ways of speaking are checked by one reader.
  const last = sent.at(-1)!;
  const bytes = new ByteArray(typeof last === 'string' ? Base64.base64DecodeBinary(last)! : last, false);
  return { type: bytes.readShort(), sequence: bytes.readInt(), number: bytes.readInt(), cmd: bytes.readUTF(), bytes };
}

/**
 * Answers as the server would. Its header has no sequence number: type, message number, command.
 * Type 2 is a logic message, and a number for which nobody waits reaches the listeners alone.
 */
function answer(number: number, cmd: string, write?: (bytes: ByteArray) => void, type = 2): void {
  const bytes = new ByteArray(64, false);
  bytes.writeShort(type);
  bytes.writeInt(number);
  bytes.writeUTF(cmd);
  write?.(bytes);
  bytes.position = 0;
  // The slice is a copy with a buffer of just its own length; without it the unused rest of the 64
  // bytes could come along.
  line.onmessage({ data: bytes.take(bytes.length).slice().buffer });
}

// The order counts: the singletons are cleared before the first use of the manager, and the fake
// line is in place before connecting. The handlers of the line exist only after that, so it is
// opened last.
beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  now = 10_000;
  useClock(() => now);
  SingletonUtil.clear();
  sent = [];
  WebSocketClient.open = () => line;
  NetManager.instance.connectToServer('ws://zone');
  line.onopen();
});
afterEach(() => {
  useClock();
  SingletonUtil.clear();
  vi.restoreAllMocks();
});

// The login message between the two takes a message number but no sequence number. So the chat
// message has sequence 1, yet its number is two above the first.
it('numbers messages, and hands each answer to whoever waits and then to all', () => {
  const net = NetManager.instance;
  const heard: string[] = [];
  const hear = (who: string) => (message: InMessage) => void heard.push(`${who} ${message.readInt()}`);
  net.on('7_1', (_: unknown, message: InMessage) => hear('listener')(message));
  net.send(OutMessage.fromPool().formatForLogicMessage('7_1'), hear('caller'));
  const first = lastSent();
  net.send(OutMessage.fromPool().formatForLoginMessage('user/login.do'));
  net.send(OutMessage.fromPool().formatForChatMessage('7_2'));
  expect(first).toMatchObject({ type: 2, sequence: 0, cmd: '7_1' });
  expect(lastSent()).toMatchObject({ type: 3, sequence: 1, number: first.number + 2, cmd: '7_2' });
  // The same number answers twice. The caller is forgotten after the first, so 6 reaches the
  // listener alone; both read 5 because the position is set back between them.
  for (const value of [5, 6]) answer(first.number, '7_1', (bytes) => bytes.writeInt(value));
  expect(heard).toEqual(['caller 5', 'listener 5', 'listener 6']);
});

it('speaks text with a server that does', () => {
  const net = NetManager.instance;
  // A system message that arrives as text: type 0, number 1, system command 2. From then on the
  // client sends text too.
  line.onmessage({ data: Base64.base64EncodeBinary(new Uint8Array([0, 0, 0, 0, 0, 1, 0, 2])) });
  net.send(OutMessage.fromPool().formatForLogicMessage('花'));
  expect([typeof sent[0], lastSent().cmd]).toEqual(['string', '花']);
});

// Without listeners the callback comes at once. With one that counts work up, down and up again,
// the count goes 1, 2, 1, 2 within the event and falls to 1 after it, so the callback waits for
// the last finish.
it('waits after a lost line for all who have work to redo, and calls back once', () => {
  const net = NetManager.instance;
  const [done, lost] = [vi.fn(), vi.fn()];
  netLink().on(NetManagerEvent.DISCONNECTED, lost);
  line.onclose({});
  expect(lost).toHaveBeenCalledOnce();
  net.notifyReconnect(done);
  expect(done).toHaveBeenCalledTimes(1);
  let finish = () => {};
  type Work = { handle(): void; handleFinish(): void };
  net.on(NetManagerEvent.RECONNECT_MESSAGE, (_: unknown, { handle, handleFinish }: Work) => {
    handle();
    // Finished within the event: the manager's own count of 1 must keep this from ending the wait.
    handleFinish();
    handle();
    finish = handleFinish;
  });
  net.notifyReconnect(done);
  expect(done).toHaveBeenCalledTimes(1);
  finish();
  expect(done).toHaveBeenCalledTimes(2);
});

it('sends a command once until its answer, or for a while, and shows that it waits', () => {
  const shown: string[] = [];
  setLoadingSign({ showLoading: (key) => shown.push(key), closeLoading: (key) => shown.push(`no ${key}`) });
  const send = (cmd: string) => SocketManager.instance.send(OutMessage.fromPool().formatForLogicMessage(cmd));
  send('1');
  NetManager.instance.markLogin();
  for (const cmd of ['1', '1', '2']) send(cmd);
  // Three sends of '1' and one of '2' have put just two messages on the line.
  expect(sent.length).toBe(2);
  answer(lastSent().number, '2');
  send('2');
  // The answer freed '2' at once. '1' never got one, and goes out again after 2500 milliseconds.
  now += 2500;
  send('1');
  expect(sent.length).toBe(4);
  SocketManager.instance.send(OutMessage.fromPool().formatForLogicMessage('3'), null, true);
  // No answer comes for '3', so it is the lost line that must take the sign away.
  line.onclose({});
  expect(shown.filter((key) => key.endsWith('3'))).toEqual(['socket:3', 'no socket:3']);
});

// Sends an object and hands its own body back as the answer, which works because reading and
// writing share one list of fields. It covers a list of lists with an empty one, a described type,
// and two classes that read themselves in different ways.
it('reads and writes described fields', () => {
  const parser = ProtoCfgParser.instance;
  const fields = [
    ['result', 3],
    ['lists', 1, 2],
    ['who', 9, 1, 'Player'],
    ['bag', 8, 0, 'game.Bag'],
    ['hat', 8, 0, 'game.Hat'],
  ];
  parser.buildFromString(
    JSON.stringify({ p: { '5': { s: 0, r: fields, w: fields }, '6': { s: 0 } }, t: { Player: [['name', 7]] } }),
  );
  class Bag {
    constructor(public size = 0) {}
    readFromBytes = (bytes: ByteArray) => (this.size = bytes.readByte());
    writeToBytes = (bytes: ByteArray) => bytes.writeByte(this.size);
  }
  /** Its class reads it. */
  class Hat {
    static readFromBytes = (bytes: ByteArray) => `hat ${bytes.readByte()}`;
    writeToBytes = (bytes: ByteArray) => bytes.writeByte(4);
  }
  const values = { result: 0, lists: [[], [-3]], who: [{ name: '花匠' }], bag: new Bag(9), hat: new Hat() };
  const heard: any[] = [];
  const hear = (reply: any) => heard.push(reply);
  ProtoCfgNetUtils.on('5', hear);
  // A second time on purpose: the listener must still hear each answer once.
  ProtoCfgNetUtils.on('5', hear);
  ProtoCfgNetUtils.send('5', values, hear);
  const { bytes, number } = lastSent();
  const body = bytes.take(bytes.bytesAvailable);
  // Only classes that somebody has registered are made.
  answer(number, '5', (reply) => reply.put(body));
  // Neither the caller nor the listener has heard anything, and the caller's wait is used up by
  // this answer.
  expect(heard).toEqual([]);
  parser.registerClass('game.Bag', Bag);
  parser.registerClass('game.Hat', Hat);
  // Message numbers begin at 1, so 0 belongs to no caller and only the listener hears.
  answer(0, '5', (reply) => reply.put(body));
  // Compared as JSON because each Bag carries its own functions, which JSON leaves out.
  expect(JSON.stringify(heard)).toBe(JSON.stringify([{ ...values, hat: 'hat 4' }]));
  // This body ends after the result 2, and the listener gets an object with that field alone.
  answer(0, '5', (reply) => reply.writeInt(2));
  expect(heard[1]).toEqual({ result: 2 });
  ProtoCfgNetUtils.off('5', hear);
});

// The first reply is empty and counts as none, so the address is asked again after 6 seconds. The
// second serves both callers.
it('asks a web service until it answers, once for all who ask', async () => {
  const asked: string[] = [];
  const replies = ['', '{"version":"2"}'];
  setHttpBackend(async (url) => {
    asked.push(url);
    return { status: 200, headers: {}, body: new TextEncoder().encode(replies.shift()) };
  });
  const net = NetManager.instance;
  // With an open connection a relative address would go over the socket and not to the web
  // service.
  net.close();
  net.setHttpSite('http://site');
  const heard = vi.fn();
  HttpUtils.send('user/version.do', null, heard);
  HttpUtils.send('user/version.do', null, heard);
  const pass = async () => {
    // Lets the pending promises settle before the clock moves on, so that a reply can stop the
    // timer in time.
    await new Promise(setImmediate);
    now += 6000;
    runTimers(now);
  };
  // More rounds than needed, to show that the asking stops: two requests, not four.
  for (let i = 0; i < 4; i++) await pass();
  expect(asked).toEqual(['http://site/user/version.do', 'http://site/user/version.do']);
  expect(heard.mock.calls).toEqual([[{ version: '2' }], [{ version: '2' }]]);
});

it('knows the zones of a player', () => {
  const zone = (zoneId: number, zoneStatus: number) => ({
    zoneId,
    zoneStatus,
    zoneName: `z${zoneId}`,
    zoneType: 0,
    startTime: 0,
  });
  // Zone 5 is not in the list. Zone 4 is the nearest below it but has status -1, so 3 is expected.
  ZoneUtils.zoneList = [zone(1, 0), zone(3, 1), zone(4, -1), zone(6, 0)];
  ZoneUtils.lastZoneId = 5;
  expect([ZoneUtils.getLastZoneId(), ZoneUtils.safeGetZoneName(3), ZoneUtils.safeGetZoneName(9)]).toEqual([
    3,
    'z3',
    '9',
  ]);
  UserInfo.subZoneId = 12;
  const isWeak = (isStrict: boolean, zones: string) => {
    ZoneUtils.enableCertCheck = isStrict;
    ZoneUtils.weakCertCheckZones = zones;
    return ZoneUtils.isWeakCertCheckEnable();
  };
  // The strict switch wins even over '-1', which otherwise lets zone 12 pass. '1,2' does not name
  // zone 12; '1,12' does.
  const weak = [isWeak(true, '-1'), isWeak(false, '-1'), isWeak(false, '1,2'), isWeak(false, '1,12')];
  expect(weak).toEqual([false, true, false, true]);
});
