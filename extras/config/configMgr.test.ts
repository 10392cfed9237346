import { gzipSync, strToU8 } from 'fflate';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AssetManager } from '../../src/core/framework/assets/assetManager';
import { ByteArray } from '../../src/core/framework/bytes/byteArray';
import { SingletonUtil } from '../../src/core/framework/pools/singleton';
import { ConfigMgr } from './configMgr';
import { ConfigParser } from './configParser';

const files: Record<string, unknown> = {
  'cfg/Item.json': strToU8('{"data":[{"itemId":1},{"itemId":2}]}'),
  'one.json': { Item: [{ itemId: 3 }] },
  'two.bin': gzipSync(strToU8('{"Item":[{"itemId":4}]}')),
};

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  AssetManager.instance.registerResLoader({ loadRes: async (url) => files[url] ?? null, disposeRes: () => {} });
});
afterEach(() => {
  SingletonUtil.clear();
  vi.restoreAllMocks();
});

it('reads typed binary tables', () => {
  const bytes = new ByteArray();
  const columns: [name: string, type: number][] = [
    ['id', 3],
    ['name', 6],
    ['lost', 9],
    ['ok', 0],
    ['text', 7],
  ];
  bytes.writeInt(2);
  bytes.writeCustomString('Item');
  bytes.writeInt(columns.length);
  for (const [name, type] of columns) {
    bytes.writeCustomString(name);
    bytes.writeInt(type);
  }
  bytes.writeInt(1);
  bytes.writeInt(7);
  bytes.writeCustomString('花b');
  bytes.writeByte(2);
  bytes.writeUTF('园');
  bytes.position = 0;
  const parser = new ConfigParser();
  // The second table is missing: the first one stays.
  expect(() => parser.build(bytes)).toThrow('read bytearray end!');
  expect(parser.getData('Item')).toEqual([{ id: 7, name: '花b', ok: false, text: '园' }]);
});

it('reads tables of a folder, of a text and of patches; the last patch counts', async () => {
  const parser = new ConfigParser();
  const keys = () => new ConfigMgr(parser).getBean2('Item').getKeys().join();
  const done = vi.fn();
  await parser.buildFromJsonFiles({ fullOutPath: 'cfg/', subFiles: ['Item.json', 'Gone.json'] }, done);
  expect([keys(), done.mock.calls.length]).toEqual(['1,2', 1]);
  parser.buildFromString('{"Item":{"data":[{"itemId":5}]}}');
  expect(keys()).toBe('5');
  await parser.loadPatches(['one.json', 'two.bin', 'three.txt']);
  expect(keys()).toBe('4');
  expect(parser.getData('Gone')).toBeUndefined();
});

it('builds each table of an archive once', () => {
  const tables = new ConfigMgr();
  tables.setData({ 'Item.json': strToU8('{"data":[{"itemId":1}]}') });
  expect([tables.getBean1('Item').count, tables.getBean1('Item').count]).toEqual([1, 0]);
});
