import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';
import { WORKERS } from '../../tools/workers.ts';

/** Journeys play the built game, each in a browser of its own. A machine that has much to do takes its time. */
export default defineConfig({
  test: {
    root: fileURLToPath(new URL('../..', import.meta.url)),
    include: ['test/journeys/*.journey.ts'],
    testTimeout: 600_000,
    hookTimeout: 600_000,
    maxWorkers: WORKERS,
  },
});
