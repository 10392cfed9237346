import { buildClient } from './client';
import { buildContent } from './content';
import { ROOT } from './files';
import { progress } from './progress';

const port = Number(process.env.PORT ?? 8080);
const bar = progress();
await buildContent(bar.report);
bar.report('client', 0, 1);
await buildClient();
bar.end();

// The server speaks the messages that have just been built.
const { startServer } = await import('../server/main');
const server = await startServer({ port, saves: `${ROOT}saves`, testMode: process.argv.includes('--test') }).catch(
  (error) => {
    if (error.code !== 'EADDRINUSE') throw error;
    console.error(`Port ${port} is taken. Choose another: PORT=8081 npm start`);
    process.exit(1);
  },
);
console.log(`Bloomwick runs at ${server.address}`);
for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.once(signal, () => void server.close().then(() => process.exit(0)));
}
