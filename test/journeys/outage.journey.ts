import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Route } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { type RunningServer, startServer } from '../../server/main';
import { FixedItemId } from '../../src/config/ids';
import { type Place, Visitor } from './visitor';

const CLOSE_NOTICE: Place = [673, 232];
const BOOK: Place = [690, 1180];
const FILTER: Place = [590, 1260];
const NAME: Place = [520, 1115];

const saves = mkdtempSync(join(tmpdir(), 'garden-'));
let server: RunningServer;
let visitor: Visitor;

beforeAll(async () => {
  server = await startServer({ saves });
  visitor = await Visitor.arrive();
});
afterAll(async () => {
  await visitor.leave();
  await server.close();
  rmSync(saves, { recursive: true });
});

it('goes on after the server has ended while a screen was loading', async () => {
  await visitor.open(server.address);
  const id = server.game.playerIds.at(-1)!;
  server.game.act(id, ({ bag }) => bag.add(FixedItemId.Exp, 100));
  await visitor.open(server.address);
  await visitor.wait(3000);
  await visitor.picture('notice');
  await visitor.tap(CLOSE_NOTICE);

  const { port } = server;
  const ended = new Promise<void>((resolve) => {
    const end = async (route: Route) => {
      await server.close();
      await route.abort();
      resolve();
    };
    visitor.page.route(/vasebook/, end, { times: 1 });
  });
  await visitor.tap(BOOK);
  await ended;
  await visitor.wait(2000);
  await visitor.picture('outage');

  server = await startServer({ saves, port });
  await visitor.wait(5000);
  const loaded = visitor.page.waitForResponse(/vasebook/);
  await visitor.tap(BOOK, 2000);
  expect((await loaded).ok()).toBe(true);
  await visitor.tap(FILTER);
  await visitor.type(NAME, '粉');
  await visitor.wait(1500);
  await visitor.picture('book');
  // The garden of before.
  expect(server.game.player(id)!.bag.level).toBeGreaterThan(1);
});
