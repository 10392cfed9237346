import { readdirSync, readFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { defineConfig } from 'vitest/config';
import { WORKERS } from './tools/workers.ts';

/** Tests can be started from any folder inside. */
const root = import.meta.dirname;
const rooms = ['src', 'extras', 'server', 'tools', 'protocol', 'content', 'interface', 'test'];
const tests = rooms.flatMap((room) =>
  readdirSync(join(root, room), { recursive: true, encoding: 'utf8' }).map((file) =>
    `${room}/${file}`.replaceAll('\\', '/'),
  ),
);
/** Tests that start the whole game, which fills the globals of its process. */
const plays = tests.filter(
  (file) =>
    file.endsWith('.test.ts') &&
    /\/(harness|inGarden|openScreens|entryLogin|chancePlayer)'/.test(readFileSync(join(root, file), 'utf8')),
);

/** How long a test may take that hangs (ms): no machine is as slow as that. */
const HANGS = 600_000;
/** What tests import is read once; each sets up its own game or session. */
const common = {
  setupFiles: ['test/setup.ts'],
  isolate: false,
  testTimeout: HANGS,
  hookTimeout: HANGS,
  // A game is short-lived here, and swept away less often when there is room for it.
  execArgv: ['--max-semi-space-size=64'],
};

export default defineConfig({
  test: {
    root,
    globalSetup: 'test/content.ts',
    // With memory enough, the runner knows best.
    maxWorkers: WORKERS < availableParallelism() ? WORKERS : undefined,
    // What has been compiled once is there for all processes, and for the next run.
    experimental: { fsModuleCache: true },
    projects: [
      { test: { ...common, name: 'units', include: [`{${rooms}}/**/*.test.ts`], exclude: plays } },
      { test: { ...common, name: 'plays', include: plays } },
    ],
  },
});
