import { createServer } from 'node:net';
import { parseArgs } from 'node:util';
import { inScenario } from '../server/scenario';
import { buildClient } from './client';
import { buildGarden, buildRest, buildTexts, ready } from './content';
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

/** Why nothing can be served there. */
function refuse(port: number, { code, message }: NodeJS.ErrnoException): never {
  // Each shell of Windows sets variables in its own way; this one runs in all of them.
  const again = process.platform === 'win32' ? 'cmd /c "set PORT=8081 && npm start"' : 'PORT=8081 npm start';
  return end(`${code === 'EADDRINUSE' ? `Port ${port} is taken` : message}. Choose another: ${again}`);
}

/** The port that was asked for. It is tried before anything is built. */
async function readPort(): Promise<number> {
  const port = Number(process.env.PORT || 8080);
  if (!(Number.isInteger(port) && port >= 0 && port < 1 << 16)) end('PORT takes a number from 0 to 65535');
  const trial = createServer();
  await new Promise<void>((resolve, reject) => {
    trial.once('error', reject).listen(port, '127.0.0.1', () => trial.close(() => resolve()));
  }).catch((error) => refuse(port, error));
  return port;
}

const options = readOptions();
const port = await readPort();
const bar = progress();
await buildTexts();
bar.report('client', 0, 1);
const [{ startServer }, { SavesError }] = await Promise.all([
  // The server speaks the messages that have just been built.
  import('../server/main'),
  import('../server/store/levelStore'),
  buildClient(),
  buildGarden(bar.report),
]);
bar.end();

const server = await startServer({ port, saves: `${ROOT}saves`, ready, ...options }).catch((error) => {
  if (error instanceof SavesError) end(error.message);
  if (error.syscall !== 'listen') throw error;
  return refuse(port, error);
});
console.log(`Bloomwick runs at ${server.address}`);
void buildRest();
let endedAt = 0;
// The last one comes when the terminal is closed.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) {
  process.on(signal, () => {
    if (!endedAt) void server.close().then(() => process.exit(0));
    // One press of Ctrl+C comes from the terminal and from whoever has started this. Another one won't wait.
    else if (Date.now() - endedAt > 1000) process.exit(1);
    endedAt ||= Date.now();
  });
}
