import { openSaves, SavesError } from '../server/store/levelStore';
import { ROOT } from './files';

// Whoever reads along, as with `less`, may leave before the end.
process.stdout.on('error', (error: NodeJS.ErrnoException) => {
  if (error.code !== 'EPIPE') throw error;
});

// Prints what the saves hold, a line for each part, or only the lines that begin as asked: `npm run saves player/100001`.
try {
  const store = await openSaves(`${ROOT}saves`, true);
  const [start = ''] = process.argv.slice(2);
  for (const [name, text] of store.read(start)) console.log(`${start}${name} ${text}`);
} catch (error) {
  if (!(error instanceof SavesError)) throw error;
  console.error(error.message);
  process.exitCode = 1;
}
