import { request } from 'node:http';
import { afterAll, beforeAll, expect, it } from 'vitest';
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

it('ends the line to a client that never reads', async () => {
  const client = await connect(server.address, 'deaf');
  client.pause();
  const ended = new Promise((resolve) => client.once('close', resolve));
  const { game } = server;
  const player = game.player(game.playerIds.at(-1)!)!;
  for (let i = 0; i < 100 && player.connection; i++) {
    player.connection.write(new Uint8Array(1 << 20));
    await new Promise(setImmediate);
  }
  expect(player.connection).toBe(null);
  client.resume();
  await ended;
});
