import { mkdtempSync, rmSync } from 'node:fs';
import { startServer } from '../../server/main';
import { ROOT } from '../../tools/files';
import { inWorker } from '../../tools/workers';

const PLAYERS = 500;
const ROUNDS = 9;

/** How long replies take while many play, with saving and without. The players have a thread of their own. */
export async function benchServer(): Promise<Record<string, string>[]> {
  const rows: Record<string, string>[] = [];
  for (const saving of ['off', 'on']) {
    const saves = saving === 'on' ? mkdtempSync(`${ROOT}build/saves-`) : undefined;
    const server = await startServer({ saves });
    try {
      const crowd = { server: server.address, players: PLAYERS, rounds: ROUNDS };
      const times = await inWorker<number[]>('../test/bench/players', crowd);
      const at = (share: number) => `${times[Math.floor(times.length * share)].toFixed(1)} ms`;
      rows.push({ saving, replies: String(times.length), median: at(0.5), p95: at(0.95), p99: at(0.99) });
    } finally {
      await server.close();
      if (saves) rmSync(saves, { recursive: true });
    }
  }
  return rows;
}
