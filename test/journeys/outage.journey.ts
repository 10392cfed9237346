import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Route } from 'playwright-core';
import { afterAll, expect, it } from 'vitest';
import { startServer } from '../../server/main';
import { FixedItemId } from '../../src/core/config/ids';
import { type Place, visit } from './visitor';

const BOOK: Place = [690, 1180];
const FILTER: Place = [590, 1260];
const NAME: Place = [520, 1115];

const saves = mkdtempSync(join(tmpdir(), 'garden-'));
afterAll(() => rmSync(saves, { recursive: true }));
const trip = visit({ saves });

it('goes on after the server has ended while a screen was loading', async () => {
  const { visitor } = trip;
  await visitor.open(trip.server.address);
  const id = trip.server.game.playerIds.at(-1)!;
  // The book opens at the second level.
  trip.server.game.act(id, ({ bag }) => bag.add(FixedItemId.Exp, 20));
  await visitor.open(trip.server.address);
  await visitor.wait(3000);

  const { port } = trip.server;
  const ended = new Promise<void>((resolve) => {
    const end = async (route: Route) => {
      await trip.server.close();
      await route.abort();
      resolve();
    };
    visitor.page.route(/vasebook/, end, { times: 1 });
  });
  await visitor.tap(BOOK);
  await ended;
  await visitor.wait(2000);
  await visitor.picture('outage');

  trip.server = await startServer({ saves, port });
  // Taps show that the game waits for the connection, and open nothing until it is back.
  let status = 0;
  visitor.page.on('response', (response) => {
    if (/vasebook/.test(response.url())) status = response.status();
  });
  while (!status) await visitor.tap(BOOK, 2000);
  expect(status).toBe(200);
  await visitor.tap(FILTER);
  await visitor.type(NAME, '粉');
  await visitor.wait(1500);
  await visitor.picture('book');
  // The garden of before.
  expect(trip.server.game.player(id)!.bag.level).toBe(2);
});

it('begins again when the device takes the graphics away, and goes on with the same garden', async () => {
  const { server, visitor } = trip;
  await visitor.open(server.address);
  const players = server.game.playerIds;
  const again = visitor.page.waitForEvent('load');
  await visitor.page.evaluate(() => {
    const graphics = document.querySelector('canvas')!.getContext('webgl2')!;
    graphics.getExtension('WEBGL_lose_context')!.loseContext();
  });
  await again;
  await visitor.untilPlayable();
  expect(server.game.playerIds).toEqual(players);
});
