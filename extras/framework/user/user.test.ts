/*
 * Checks how player data is read from bytes and texts: configuration, profile, server-kept
 * entries, packed texts and values on the device. The byte tests write a message by hand, set the
 * position back to 0 and read it, so the order of the writes has to match the order of the reads.
 */
import { gzipSync } from 'fflate';
import { afterEach, expect, it, vi } from 'vitest';
import { ByteArray } from '../../../src/core/framework/bytes/byteArray';
import { useClock } from '../../../src/engine/display/clock';
import { DateUtil } from '../time/dateUtil';
import { GZipInfoData } from './gZipInfoData';
import { LocalStorage } from './localStorage';
import { UserGenericData } from './userGenericData';
import { UserInfo } from './userInfo';
import { UserInfoData } from './userInfoData';

afterEach(() => {
  useClock();
  vi.restoreAllMocks();
});

// A query text and a JSON text are both accepted. The c without a value is dropped, and null gives
// an empty configuration.
it.each([
  ['a=1&b=2&c', { a: '1', b: '2' }],
  ['{"cfgPatch":["a.json"]}', { cfgPatch: ['a.json'] }],
  [null, {}],
])('reads the client configuration %j', (value, config) => {
  UserInfo.clientCfg = value;
  expect(UserInfo.clientCfg).toEqual(config);
});

it('reads a player from bytes, and the bans anew each time', () => {
  useClock(() => 5000);
  // The bans are judged against this time: one until 99,000 is over and one until 101,000 still
  // holds. -1 forbids without an end, and 0 doesn't forbid.
  DateUtil.init(100_000);
  const bytes = new ByteArray(64, false);
  const write = (name: string, auth: object) => {
    bytes.writeDouble(7);
    for (const text of ['p', name, 'head', 'frame', 'CN', 'guild']) bytes.writeUTF(text);
    for (const time of [1, 2, 3]) bytes.writeDouble(time);
    bytes.writeInt(4);
    bytes.writeDouble(99);
    bytes.writeInt(12);
    bytes.writeUTF('{"hat":1}');
    bytes.writeUTF(JSON.stringify(auth));
  };
  write('Mei', { fbChatTm: -1, fbLoginTm: 99_000 });
  write('Lan', { fbChatTm: 0, fbLoginTm: 101_000 });
  bytes.position = 0;
  const player = UserInfoData.parseFromBytes(bytes);
  const bans = () => [player.getUserAuthInfo().userChatForbidden, player.getUserAuthInfo().userLoginForbidden];
  expect([player.level, player.getGameExtObj().hat, player.clone().countryCode, bans()]).toEqual([
    12,
    1,
    'CN',
    [true, false],
  ]);
  // Reads the second record into the same player, so bans remembered from Mei would show up here.
  player.readFromBytes(bytes);
  expect([player.nickName, bans()]).toEqual(['Lan', [false, true]]);
});

it('tells of changes to the data that the server keeps', () => {
  const data = new UserGenericData();
  const told: unknown[] = [];
  // Entry 6 has an empty text, so it isn't among the ids until a text arrives for it.
  const packed = gzipSync(new TextEncoder().encode(JSON.stringify({ 3: { 5: '{"a":1}', 6: '' } })));
  const bytes = new ByteArray(64, false);
  bytes.writeInt(packed.length);
  bytes.put(packed);
  bytes.position = 0;
  data.onGenDataReset(() => told.push('reset'));
  // Listens to entry 5 alone, so the change to entry 6 isn't told.
  data.onGenDataChange(3, (...change) => told.push(change), null, 5);
  data.readFromBytes(bytes);
  expect([data.getDataIds(3), data.getData(3, 5)]).toEqual([[5], { a: 1 }]);
  data._syncSevData(3, 6, '1');
  data._syncSevData(3, 5, '');
  // The listener gets the text from before the deletion.
  expect([told, data.getDataIds(3)]).toEqual([['reset', [3, 5, '{"a":1}']], [6]]);
});

it('carries a text packed, up to a size', () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const bytes = new ByteArray(64, false);
  new GZipInfoData().setJsonStr('{"花":1}').writeToBytes(bytes);
  bytes.writeInt(0);
  // A length one above the limit, with no bytes behind it: the length alone must cause the error.
  bytes.writeInt(4 * 1024 * 1024 + 1);
  bytes.position = 0;
  const data = new GZipInfoData();
  expect(data.readFromBytes(bytes).getJsonStr()).toBe('{"花":1}');
  expect(data.readFromBytes(bytes).getBa()).toBeNull();
  expect(() => data.readFromBytes(bytes)).toThrow('ba too long!');
});

it('keeps values on the device', () => {
  LocalStorage.setLocalObject('extras', { a: [1] });
  expect(LocalStorage.getLocalObject('extras')).toEqual({ a: [1] });
  // A lone brace isn't valid JSON, so reading it as an object gives null, as a missing key does.
  LocalStorage.setLocalString('extras', '{');
  expect([LocalStorage.getLocalObject('extras'), LocalStorage.getLocalObject('none')]).toEqual([null, null]);
});
