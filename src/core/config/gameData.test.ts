import { gzipSync, strToU8, zlibSync } from 'fflate';
import { afterEach, expect, it, vi } from 'vitest';
import { ConfigMgr, readGameData } from './gameData';
import { ConfigEnum, tables } from './tables';

afterEach(() => vi.restoreAllMocks());

const managerOf = (data: Record<string, { data?: object[] }>) => {
  const manager = new ConfigMgr();
  manager.init(data);
  return manager;
};

it('reads gzip and zlib, and refuses an empty or damaged file', async () => {
  const text = strToU8('{"Item":{"data":[{"itemId":1}]}}');
  for (const pack of [gzipSync, zlibSync]) expect((await readGameData(pack(text))).Item?.data).toEqual([{ itemId: 1 }]);
  for (const file of [new Uint8Array(), strToU8('<html>'), gzipSync(strToU8('')), gzipSync(strToU8('null'))]) {
    await expect(readGameData(file)).rejects.toThrow();
  }
});

it('orders rows by whole-number keys, then as they stand in the file', () => {
  for (const [keys, order] of [
    [[3, 1, 2], '1 2 3'],
    [['b', 'a'], 'b a'],
    [['10', 'a', '2'], '2 10 a'],
    [[-1, 5], '5 -1'],
  ] as const) {
    const table = managerOf({ CommonConfig: { data: keys.map((id) => ({ id })) } }).getBean('CommonConfig');
    expect(table.getKeys().join(' ')).toBe(order);
  }
});

it('keeps the later of two rows, in the place of the first, and skips a row without a key', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const data = [{ itemId: 7, quality: 1 }, { itemId: 9 }, { itemId: '7', quality: 2 }, { quality: 3 }];
  const table = managerOf({ Item: { data } }).getBean('Item');
  expect(table.getValues()).toEqual([data[2], data[1]]);
  expect(table.getValue(7)).toBe(table.getValue('7'));
  expect(warn).toHaveBeenCalledOnce();
});

it('knows error codes as soon as the file is there', () => {
  const manager = new ConfigMgr();
  expect(manager.getCodeMessage(1001)).toBeUndefined();
  manager.init({ CodeCfg: { data: [{ id: 1001, msgCN: '道具不足' }] } });
  expect(manager.getCodeMessage('1001')?.msgCN).toBe('道具不足');
});

it('has all tables once, each with its key as the first column', () => {
  const modules = import.meta.glob<Record<string, object>>('./tables/*.ts', { eager: true });
  const parts = Object.values(modules).flatMap((module) => Object.entries(module));
  const names = parts.flatMap(([name, part]) => (name.endsWith('Tables') ? Object.keys(part) : []));
  expect(names.sort()).toEqual(Object.keys(tables).sort());
  expect(ConfigEnum.RANKNAME).toBe('rankName');
  for (const { key, columns } of Object.values(tables)) expect(Object.keys(columns)[0]).toBe(key);
});
