import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import type { WebSocket } from 'ws';
import { frameOf } from '../test/bareClient';
import { connect } from '../test/networkClient';
import { type RunningServer, startServer } from './main';

let server: RunningServer;
beforeAll(async () => {
  server = await startServer({ folders: ['/nowhere'] });
});
afterAll(() => server.close());

const ask = (path: string, host = `localhost:${server.port}`) =>
  new Promise<[status: number, text: string]>((resolve, reject) => {
    const asked = request({ port: server.port, host: '127.0.0.1', path, headers: { host } }, async (answer) => {
      resolve([answer.statusCode!, (await answer.toArray()).join('')]);
    });
    asked.on('error', reject).end();
  });

it.each([
  ['/configSetting.js', 'localhost', 200],
  ['/configSetting.js', '127.0.0.1:8080', 200],
  ['/configSetting.js', 'garden.example', 421],
  ['/configSetting.js', 'localhost.garden.example:8080', 421],
  ['/%', 'localhost', 400],
  ['//%e0%a4%a', 'localhost', 400],
  ['/', 'localhost', 404],
])('answers %s of %s with %i', async (path, host, status) => {
  const [answered, text] = await ask(path, host);
  expect([answered, text.includes('signKey')]).toEqual([status, status === 200]);
});

it('answers with a file that is still being made when it is there', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'bloomwick-'));
  const ready = async (path: string) => writeFileSync(join(folder, path), 'red');
  const making = await startServer({ folders: [folder], ready });
  expect(await (await fetch(`${making.address}rose.txt`)).text()).toBe('red');
  await making.close();
  rmSync(folder, { recursive: true });
});

it('forgets an upload that breaks off, and lets no page frame the counter', async () => {
  const told = vi.spyOn(console, 'error').mockReturnValue();
  const headers = { 'Content-Length': 100, Expect: '100-continue' };
  const upload = request(`${server.address}api/game/login`, { method: 'POST', headers });
  upload.on('error', () => {}).flushHeaders();
  await new Promise((resolve) => upload.once('continue', resolve));
  upload.destroy();
  const counter = await fetch(`${server.address}counter`);
  expect(counter.headers.get('Content-Security-Policy')).toContain("frame-ancestors 'none'");
  expect(told).not.toHaveBeenCalled();
  told.mockRestore();
});

it('ends the line to a client that never reads', async () => {
  const client = await connect(server.address, 'deaf');
  client.pause();
  const ended = new Promise((resolve) => client.once('close', resolve));
  const { game } = server;
  const player = game.player(game.playerIds.at(-1)!)!;
  const connection = player.connection!;
  for (let i = 0; i < 100 && connection.isOpen; i++) {
    connection.write(new Uint8Array(1 << 20));
    await new Promise(setImmediate);
  }
  expect(connection.isOpen).toBe(false);
  client.resume();
  await ended;
});

it('lets nobody wait for a client that sends much, and cuts off who sends too much', async () => {
  const [flood, other] = await Promise.all(['flood', 'other'].map((name) => connect(server.address, name)));
  const answers: WebSocket[] = [];
  const count = 2000;
  const done = new Promise<void>((resolve) => {
    for (const client of [flood, other]) {
      client.on('message', () => answers.push(client) > count && resolve());
    }
  });
  const request = frameOf('C_FRIEND_RECOMMEND', {});
  flood.send(Buffer.concat(Array(count).fill(request)));
  other.send(request);
  await done;
  expect(answers.indexOf(other)).toBeLessThan(count / 2);

  const ended = Promise.all([flood, other].map((client) => new Promise((resolve) => client.once('close', resolve))));
  flood.send(Buffer.alloc(1 << 20));
  for (let i = 0; i < 8; i++) other.send(Buffer.concat(Array(1000).fill(request)));
  await ended;
});
