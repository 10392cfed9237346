import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { assemble } from '../assembly';
import { keptKey } from './keyFile';

const KEY = 'key';
const WRONG_PASSWORD = 1;
const REFUSED = 2;

let saves: string;
let file: string;
let now: number;

beforeEach(() => {
  saves = mkdtempSync(join(tmpdir(), 'saves-'));
  file = join(saves, 'accounts.json');
  now = 1_760_000_000_000;
});
afterEach(() => rmSync(saves, { recursive: true }));

/** A server that has just been started. */
function start() {
  const { login } = assemble({ signKey: KEY, saves, now: () => now });
  const call = async (path: string, query: Record<string, string>, body: object = {}, address = 'home') => {
    const request = { query: new URLSearchParams(query), body: JSON.stringify(body), headers: {}, method: '', address };
    return (await login.routes[path](request, { setHeader() {} } as unknown as ServerResponse)) as any;
  };
  const enter = async (platformId: string): Promise<number> => {
    const asked = { platformId, reqTime: '1', platform: 'local', version: '1', params: '{}' };
    return (await call('api/game/login', { ...asked, sign: login.sign(Object.values(asked)) })).data.userData.userId;
  };
  const enterByName = (account: string, password: string, address?: string) =>
    call('api/game/account', {}, { account, password, sign: login.sign([account, password]) }, address);
  return { enter, enterByName };
}

it.each([null, '', '{"visitor_a":{"platformId":"visi', 'null', '{"visitor_a":{}}'])(
  'gives the gardens of others to nobody when the accounts are %j',
  async (text) => {
    const told = vi.spyOn(console, 'error').mockReturnValue();
    mkdirSync(join(saves, 'players'));
    writeFileSync(join(saves, 'players/100004.json'), '{"version":1,"id":100004,"parts":{}}');
    writeFileSync(join(saves, 'players/100007.json.damaged'), '');
    if (text !== null) writeFileSync(file, text);
    expect(await start().enter('newcomer')).toBe(100008);
    if (text === null) expect(told).not.toHaveBeenCalled();
    else {
      expect(told.mock.lastCall![0]).toContain(file);
      expect(readFileSync(`${file}.damaged`, 'utf8')).toBe(text);
    }
    told.mockRestore();
    expect(await start().enter('newcomer')).toBe(100008);
  },
);

it('knows everybody again after a restart, whatever the name', async () => {
  const names = ['visitor_a', '__proto__', 'constructor'];
  const enterAll = async ({ enter } = start()) => Promise.all(names.map(enter));
  const ids = await enterAll();
  expect(new Set(ids).size).toBe(3);
  expect(await enterAll()).toEqual(ids);
});

it('never takes an empty key, and keeps the one that it made', async () => {
  writeFileSync(join(saves, 'key'), '');
  const key = await keptKey(saves);
  expect([key.length, await keptKey(saves)]).toEqual([64, key]);
});

it('makes whoever tries passwords wait, longer each time', async () => {
  const { enterByName } = start();
  await enterByName('daisy', 'right');
  const answer = async (...login: Parameters<typeof enterByName>) => (await enterByName(...login)).code;
  const wrong = () => answer('daisy', 'wrong');
  for (let i = 0; i < 5; i++) expect(await wrong()).toBe(WRONG_PASSWORD);
  expect(await enterByName('daisy', 'right')).toEqual({ code: REFUSED, msg: '密码错误次数过多，请1秒后再试' });
  now += 1000;
  expect(await wrong()).toBe(WRONG_PASSWORD);
  now += 1000;
  expect(await wrong()).toBe(REFUSED);
  now += 1000;
  expect([await answer('daisy', 'right'), await wrong()]).toEqual([0, WRONG_PASSWORD]);

  // Other names are no way around it.
  for (const [name, count] of Object.entries({ rose: 4, lily: 4, iris: 5 })) {
    await enterByName(name, 'right');
    for (let i = 0; i < count; i++) expect(await answer(name, 'wrong')).toBe(WRONG_PASSWORD);
  }
  expect([await answer('rose', 'right'), await answer('rose', 'right', 'elsewhere')]).toEqual([REFUSED, 0]);
});
