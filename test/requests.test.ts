import { existsSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { expect, test } from 'vitest';
import { allFeatures } from '../src/boot/features';
import type { Feature } from '../src/core/session/feature';

const SOURCES = join(import.meta.dirname, '../src');
const CONTROLLERS: Record<string, string> = {
  main: 'MainController',
  garden: 'SceneController',
  offers: 'CommonActivityController',
  guild: 'GuildController',
  events: 'ActivityController',
};
/** Only what comes with the request leads there. */
const OPENED_BY_ITS_OWN = [
  'game/commerce/tickets.ts: events.halloweenGameBuy',
  'game/events/cards/cardStory.ts: events.dbStoryReward',
];

const read = (file: string) => readFileSync(join(SOURCES, file), 'utf8');
const found = (file: string, pattern: RegExp) =>
  [...read(file).matchAll(pattern)]
    .map(([, path]) => relative(SOURCES, join(SOURCES, file, '..', `${path}.ts`)).replaceAll('\\', '/'))
    .filter((path) => existsSync(join(SOURCES, path)));
const run = (file: string) => found(file, /^(?:import|export) (?!type )[^;]*?from '(\.[^']+)'/gm);
const broughtLater = (file: string) => found(file, /import\('(\.[^']+)'\)/g);

test('nobody asks the server for what only code that comes after his own can ask', async () => {
  /** When the code of a file is there: 0 at the start, then one part after the other. */
  const comes = new Map<string, number>();
  const come = (file: string, turn: number) => {
    if (comes.has(file)) return;
    comes.set(file, turn);
    for (const one of run(file)) come(one, turn);
  };
  const asked = new Map<string, number>();
  const bring = ({ requests = {} }: Feature, turn: number) => {
    for (const [controller, table] of Object.entries(requests))
      for (const name of Object.keys(table)) asked.set(`${controller}.${name}`, turn);
  };
  come('boot/joinRooms.ts', 0);
  for (const feature of allFeatures) bring(feature, 0);

  const contents = read('boot/features.ts');
  const files = new Map(
    [...contents.matchAll(/import \{ (\w+) \} from '\.\.\/(.+)'/g)].map(([, name, path]) => [name, `${path}.ts`]),
  );
  const order = contents.slice(contents.indexOf('= [')).match(/\w+/g)!;
  const parts = order.flatMap((name) => broughtLater(files.get(name) ?? 'boot/lateFeatures.ts'));
  // A part that has a later one itself puts it at the end.
  for (const [index, part] of parts.entries()) {
    come(part, index + 1);
    for (const feature of Object.values(await import(join(SOURCES, part)))) bring(Object(feature), index + 1);
    parts.push(...broughtLater(part));
  }

  // `?.` says that it can be done without: the code that comes asks for it by itself.
  const early = [...comes].flatMap(([file, turn]) =>
    [...read(file).matchAll(/\bcontrollers\s*\.(\w+)\s*\.(\w+)\(/g)]
      .filter(([, controller, name]) => asked.get(`${CONTROLLERS[controller]}.${name}`)! > turn)
      .map(([, controller, name]) => `${file}: ${controller}.${name}`),
  );
  expect(early.sort()).toEqual(OPENED_BY_ITS_OWN);
  expect(parts.length).toBeGreaterThan(allFeatures.length);
});
