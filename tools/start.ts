import { cpSync, existsSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { inScenario } from '../server/scenario';
import { buildClient } from './client';
import { buildContent } from './content';
import { ROOT } from './files';
import { gameTables } from './gameData';
import { progress } from './progress';

const FASTEST = 1000;

function end(message: string): never {
  console.error(message);
  process.exit(1);
}

/** What was asked for, before anything is built. */
function readOptions() {
  try {
    const { values } = parseArgs({
      options: { test: { type: 'boolean' }, scenario: { type: 'string' }, speed: { type: 'string' } },
    });
    const speed = Number(values.speed ?? 1);
    if (!(speed >= 1 && speed <= FASTEST)) throw new Error(`--speed takes a number from 1 to ${FASTEST}`);
    inScenario(gameTables(), values.scenario ?? '', Date.now());
    return { testMode: values.test, scenario: values.scenario, speed };
  } catch (error) {
    return end((error as Error).message);
  }
}

const port = Number(process.env.PORT ?? 8080);
const options = readOptions();
const bar = progress();
await buildContent(bar.report);
bar.report('client', 0, 1);
await buildClient();
bar.end();

let saves = `${ROOT}saves`;
if (options.scenario || options.speed > 1) {
  // The gardens don't come back from days that haven't been yet: a copy of them is played with, and thrown away.
  const copy = mkdtempSync(join(tmpdir(), 'bloomwick-'));
  process.on('exit', () => rmSync(copy, { recursive: true, force: true }));
  if (existsSync(saves)) cpSync(saves, copy, { recursive: true });
  saves = copy;
}

// The server speaks the messages that have just been built.
const { startServer } = await import('../server/main');
const server = await startServer({ port, saves, ...options }).catch((error) => {
  if (error.code !== 'EADDRINUSE') throw error;
  end(`Port ${port} is taken. Choose another: PORT=8081 npm start`);
});
console.log(`Bloomwick runs at ${server.address}`);
for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.once(signal, () => void server.close().then(() => process.exit(0)));
}
