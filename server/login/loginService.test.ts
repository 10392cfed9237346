import type { ServerResponse } from 'node:http';
import { beforeEach, expect, it } from 'vitest';
import { BareClient } from '../../test/bareClient';
import { assemble } from '../assembly';
import { Code } from '../game/refusal';
import { MemoryStore } from '../store/store';

const KEY = 'key';
const WRONG_PASSWORD = 1;
const REFUSED = 2;

let store: MemoryStore;
let now: number;

beforeEach(() => {
  store = new MemoryStore();
  now = 1_760_000_000_000;
});

/** A server that has just been started. */
function start() {
  const { login, game } = assemble({ signKey: KEY, store, now: () => now });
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
  return { login, game, call, enter, enterByName, accounts: game.accounts };
}

it('keeps the numbers of newcomers apart from those of the town', async () => {
  store.keep(new Map([['lastUser', '130']]));
  expect(await start().enter('newcomer')).toBe(100001);
});

it('leads whoever has bound an account to his garden, until he deletes it', async () => {
  const { enter, accounts } = start();
  const [mine, other] = [await enter('visitor_me'), await enter('wx_other')];
  expect(['wx_other', 'wx_me'].map((id) => accounts.bind(mine, id, now))).toEqual([false, true]);
  const later = start();
  const { token } = later.accounts.find('visitor_me')!;
  expect(later.login.playerOfToken(token)).toBe(mine);
  expect([await later.enter('wx_me'), await later.enter('wx_other')]).toEqual([mine, other]);
  // The phone that he has put away must not come back and end what he plays now.
  expect(later.login.playerOfToken(token)).toBeUndefined();
  const last = await later.enter('visitor_last');
  for (const id of [mine, last]) later.accounts.forget(id);
  // A number is never given again.
  expect(await start().enter('wx_me')).toBe(last + 1);
});

it('binds nothing when it refuses, and no name of somebody who has yet to come', async () => {
  const { enter, game } = start();
  const client = new BareClient({ server: game }, await enter('visitor_me'));
  client.ask('C_GAME_INFO');
  const bind = (platformId: string, info: string) => client.refusal('C_GAME_BIND', { type: 'wx', platformId, info });
  expect([bind('wx_new', '{"uname":{"toString":0}}'), bind('visitor_new', '{}')]).toEqual([Code.trouble, Code.trouble]);
  for (const id of ['wx_new', 'visitor_new']) expect(await enter(id)).not.toBe(client.id);
  expect([bind('wx_mine', '{}'), await enter('wx_mine')]).toEqual([0, client.id]);
});

it('remembers nothing that is too long for an id, and only the newest codes', async () => {
  const { login, call } = start();
  const [size, long] = [store.texts.size, 'x'.repeat(10_000)];
  const code = async (code: string) => (await call('api/game/miniWechat', { code, sign: login.sign([code]) })).code;
  const person = { openId: long, platform: 'wx', idCard: '11010119900101123X', name: '小兰' };
  expect((await call('api/anti/check', { ...person, sign: login.sign(Object.values(person)) })).code).toBe(REFUSED);
  expect([await code(`first-id.${long}`), store.texts.size]).toEqual([REFUSED, size]);
  for (let i = 0; i <= 1000; i++) expect(await code(`first-id.${i}`)).toBe(0);
  expect([await code('first-id.0'), await code('first-id.1000')]).toEqual([0, REFUSED]);
});

it('leads a browser whose page has lost its id to its garden again', async () => {
  const { login, enter } = start();
  let visits = 0;
  const visit = async (cookie: string, id: string) => {
    const code = `${id}.${++visits}`;
    const query = new URLSearchParams({ code, sign: login.sign([code]) });
    const headers = { host: 'localhost:8080', cookie };
    const answered = new Map<string, string>();
    const response = { setHeader: (name: string, value: string) => answered.set(name, value) };
    const call = { query, body: '', headers, method: 'GET', address: 'home' };
    const reply: any = await login.routes['api/game/miniWechat'](call, response as unknown as ServerResponse);
    const user = await enter(`wx_${reply.data.platformId}`);
    return { user, cookie: answered.get('Set-Cookie')!.split(';')[0] };
  };
  const mine = await visit('', 'first-id');
  const other = await visit('', 'other-id');
  expect(other.user).not.toBe(mine.user);
  expect(await visit(`theme=dark; ${mine.cookie}`, 'later-id')).toEqual(mine);
  // The page's own id goes first, as long as it has a garden.
  expect(await visit(mine.cookie, 'other-id')).toEqual(other);
  // Another server on this machine, which doesn't know the garden.
  expect((await visit('wx_garden8081=first-id', 'third-id')).user).toBe(other.user + 1);
});

it('knows everybody again after a restart, whatever the name', async () => {
  const names = ['visitor_a', '__proto__', 'constructor'];
  const enterAll = async ({ enter } = start()) => Promise.all(names.map(enter));
  const ids = await enterAll();
  expect(new Set(ids).size).toBe(3);
  expect(await enterAll()).toEqual(ids);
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
