import { afterEach, expect, it } from 'vitest';
import { live, work } from './chancePlayer';
import { steps } from './steps';

const SEED = 14;
const { log, warn, error } = console;
const sound = { ...steps };
afterEach(() => {
  Object.assign(console, { log, warn, error });
  Object.assign(steps, sound);
});

it('does the same for the same seed, and finds nothing in a sound game', async () => {
  const first = await live(SEED, 60);
  expect([first.steps.length, first.faults]).toEqual([60, []]);
  expect(await live(SEED, 60)).toEqual(first);
});

it('finds the shortest way to a fault', async () => {
  const broken = () => {
    throw new Error('no way');
  };
  Object.assign(steps, { way: [steps.way[0], steps.way[1], broken] });
  expect(await work([SEED, 100])).toMatch(/^Error: no way[^[]+\[\n {2}"way( \d+){3}"\n\]\);$/);
});
