import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { Writer } from 'protobufjs/minimal.js';
import { expect, test } from 'vitest';
import { seededRandom } from '../server/random';
import {
  C_TEST,
  C_TRADEITE_TRANSACTION,
  C_WS_BASE,
  type Draft,
  LoginMessageID,
  logText,
  type MessageClass,
  MessageID,
  type Messages,
  MsgCode,
  messages,
  S_GAME_INFO,
  S_TRADEITE_FRIEND_SHOP,
  S_TRADEITE_INFO,
  S_WS_DATA_SYNC,
} from '../src/core/net/messages';

const HERE = fileURLToPath(new URL('./', import.meta.url));
const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');
const encode = <T>(type: MessageClass<T>, message: Draft<T>) => type.encode(message).finish();

test('writes what was assigned, also zeros, and nothing else', () => {
  const cases: [Draft<Messages['C_TEST']>, string][] = [
    [{}, ''],
    [{ test2: 0 }, '1000'],
    [{ test2: -1 }, `10${'ff'.repeat(9)}01`],
    [{ test1: '', test4: false }, '0a002000'],
    [{ test2: undefined, test5: [], test6: [], test7: new Map() }, ''],
    [{ test5: ['a', ''], test6: [0, 300] }, '2a01612a003203' + '00ac02'],
    [{ test7: new Map([[0, 0]]), test8: { k: 'v' } }, '3a0408001000' + '42060a016b120176'],
  ];
  for (const [message, bytes] of cases) {
    expect(hex(encode(C_TEST, message))).toBe(bytes);
    expect(hex(encode(C_TEST, new C_TEST(message)))).toBe(bytes);
  }
  expect(hex(encode(S_WS_DATA_SYNC, { items: { 10000001: 25 } }))).toBe('0a070881ade2041019');
  expect(hex(encode(S_GAME_INFO, { gildingVariationList: [{}] }))).toBe('8a0200');
});

test('reads defaults, and plain numbers for 64-bit values and keys', () => {
  const empty = C_TEST.decode(new Uint8Array());
  const { test1, test2, test3, test4, test5, test6, test7 } = empty;
  expect([test1, test2, test3, test4, test5, test6, test7]).toEqual(['', 0, 0, false, [], [], new Map()]);
  expect(hex(encode(C_TEST, empty))).toBe('');

  const big = 2 ** 53 - 1;
  const sync = S_WS_DATA_SYNC.decode(encode(S_WS_DATA_SYNC, { items: new Map([[big, -big]]) }));
  expect([...sync.items]).toEqual([[big, -big]]);

  const shop = S_TRADEITE_FRIEND_SHOP.decode(
    encode(S_TRADEITE_FRIEND_SHOP, { list: { 7: { info: { userId: big, name: '花' }, list: [{ pos: 1 }, {}] } } }),
  );
  const friend = shop.list.get(7)!;
  expect([friend.info!.userId, friend.info!.name, friend.info!.level]).toEqual([big, '花', 0]);
  expect(friend.list.map((item) => item.pos)).toEqual([1, 0]);
});

test('passes over what it does not know and refuses damaged bytes', () => {
  const later = new Writer().uint32(16).int32(5); // test2
  later.uint32((90 << 3) | 2).string('new field');
  later.uint32((3 << 3) | 2).string('not a number'); // test3 in another form
  later.uint32(6 << 3).int32(8); // one value of a list on its own
  const message = C_TEST.decode(later.finish());
  expect([message.test2, message.test3, message.test6]).toEqual([5, 0, [8]]);
  expect(C_WS_BASE.decode(later.finish()).cmd).toBe(0);

  for (const damaged of ['10', '0a05', '0a0561', '17', '3206ffff', '3a0208', '00']) {
    expect(() => C_TEST.decode(Buffer.from(damaged, 'hex')), damaged).toThrow();
  }
});

test('a damaged message is read or refused, and never hangs', () => {
  const random = seededRandom(4);
  const types = Object.values(messages) as MessageClass[];
  const whole = encode(S_GAME_INFO, { userInfo: { name: 'Ada' }, redDotList: [1, 2], videoList: { 5: 6 } });
  for (let i = 0; i < 4000; i++) {
    const bytes = i % 2 ? new Uint8Array(whole) : new Uint8Array(random(60)).map(() => random(256));
    if (i % 2) bytes[random(bytes.length)] = random(256);
    const type = i % 2 ? S_GAME_INFO : types[random(types.length)];
    try {
      type.decode(bytes);
    } catch (error) {
      expect(error).toBeInstanceOf(Error);
    }
  }
});

test('the log shows no passwords', () => {
  const reply = S_TRADEITE_INFO.decode(encode(S_TRADEITE_INFO, { list: [{ pos: 1, password: 4711 }], dumpStatus: 2 }));
  expect(logText(reply)).toBe('{"list":[{"pos":1,"password":"***"}],"dumpStatus":2}');
  expect(logText(new C_TRADEITE_TRANSACTION({ password: 4711 }))).not.toContain('4711');
  expect(logText(new S_WS_DATA_SYNC({ items: new Map([[1, 2]]) }))).toBe('{"items":{"1":2}}');
});

test('each message has the id that stands with it, and its type', () => {
  const texts = readdirSync(HERE).flatMap((file) => (/\.proto$/.test(file) ? readFileSync(HERE + file, 'utf8') : []));
  const written = [...texts.join('\n').matchAll(/^message (\w+) \{\n *option \(id\) = (\d+)/gm)];
  const typed = Object.keys(MessageID).filter((name) => name in messages);
  expect(written.map(([, name]) => name).sort()).toEqual(typed.sort());
  for (const [, name, id] of written) {
    expect([MessageID[name as keyof Messages], messages[name as keyof Messages].name]).toEqual([Number(id), name]);
  }
  expect(Object.keys(LoginMessageID)).toHaveLength(6);
  expect([MsgCode.C_GAME_INFO, MsgCode[1100], MsgCode[9002]]).toEqual([1100, 'C_GAME_INFO', undefined]);
});
