import { readdirSync, readFileSync } from 'node:fs';
import { defineConfig } from 'vitest/config';

const rooms = ['src', 'server', 'tools', 'protocol', 'content', 'interface', 'test'];
const tests = rooms.flatMap((room) =>
  readdirSync(room, { recursive: true, encoding: 'utf8' }).map((file) => `${room}/${file}`),
);
/** Tests that start the whole game, which fills the globals of its process. */
const plays = tests.filter(
  (file) => file.endsWith('.test.ts') && /\/(harness|inGarden|entryLogin)'/.test(readFileSync(file, 'utf8')),
);

const setupFiles = ['test/setup.ts'];

export default defineConfig({
  test: {
    projects: [
      {
        test: {
          name: 'units',
          include: [`{${rooms}}/**/*.test.ts`],
          exclude: plays,
          setupFiles,
          isolate: false,
        },
      },
      { test: { name: 'plays', include: plays, setupFiles, testTimeout: 30_000, hookTimeout: 30_000 } },
    ],
  },
});
