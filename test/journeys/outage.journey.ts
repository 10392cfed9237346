import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { type RunningServer, startServer } from '../../server/main';
import { type Place, Visitor } from './visitor';

const BOOK: Place = [690, 1180];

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
  await visitor.wait(1500);
  const { port } = server;
  const ended = new Promise<void>((resolve) => {
    visitor.page.route(/vasebook/, async (route) => {
      await visitor.page.unroute(/vasebook/);
      await server.close();
      await route.abort();
      resolve();
    });
  });
  await visitor.tap(BOOK);
  await ended;
  await visitor.wait(2000);
  await visitor.picture('outage');

  server = await startServer({ saves, port });
  await visitor.wait(5000);
  await visitor.picture('back');
  await visitor.tap(BOOK, 2000);
  await visitor.picture('book');
});
