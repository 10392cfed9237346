import { parseArgs } from 'node:util';
import { buildContent } from './content';
import { progress } from './progress';
import { inWorker, WORKERS } from './workers';

// `npm run random` lets players who never tire do whatever can be done, and tells what doesn't hold. Each takes so many steps:
const LIFE = 1000;

const options = { seed: { type: 'string' }, steps: { type: 'string' } } as const;
try {
  const { seed: first = Date.now() % 1e9, steps: all = LIFE * WORKERS } = parseArgs({ options }).values;
  const [seed, steps] = [first, all].map(Number);
  if (!(Number.isInteger(seed) && Number.isInteger(steps) && seed > 0 && steps > 0)) {
    throw new Error('--seed and --steps take whole numbers from 1 on');
  }
  const bar = progress();
  await buildContent(bar.report);
  let [taken, found] = [0, 0];
  const live = async (_: unknown, i: number) => {
    const life = [seed + i, Math.min(LIFE, steps - i * LIFE)];
    const faults = await inWorker<string>('../test/chance/chancePlayer', life).catch((error) => String(error.stack));
    bar.report('steps', (taken += life[1]), steps);
    if (faults) console.log(`\nSeed ${life[0]}: ${faults}`);
    if (faults) found++;
  };
  await Promise.all(Array.from({ length: Math.ceil(steps / LIFE) }, live));
  bar.end();
  console.log(found > 0 ? `${found} of them found a fault in ${steps} steps` : `All held in ${steps} steps`);
  process.exit(found > 0 ? 1 : 0);
} catch (error) {
  console.error((error as Error).message);
  process.exit(1);
}
