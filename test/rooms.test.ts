import { readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { expect, test } from 'vitest';

/** The rooms of the client in their order: what a room runs stands in itself or in a room before it. */
// biome-ignore format: a line for each floor
const ROOMS = [
  'engine/display', 'engine/skeletal', 'engine/toolkit',
  'core/framework', 'core/avatar', 'core/config', 'core/net', 'core/ui', 'core/platform', 'core/session',
  'widgets',
  'game/scene', 'game/hud', 'game/farm', 'game/progression', 'game/commerce', 'game/arranging', 'game/book',
  'game/breeding', 'game/decoration', 'game/minigames', 'game/orders', 'game/social', 'game/events', 'game/player',
  'game/guild', 'game/league', 'game/magic',
  'boot',
];
const SOURCES = join(import.meta.dirname, '../src');

const roomOf = (file: string): number => ROOMS.findIndex((room) => file.startsWith(`${room}/`));

/** The files that a file runs; types bind nothing. */
const imports = (code: string): string[] =>
  [
    ...code.matchAll(
      /^(?:import|export)\s(?!type\s)([^;']*?)\s?from '(\.[^']+)'|^import '(\.[^']+)'|import\('(\.[^']+)'\)/gm,
    ),
  ]
    .filter(([, names]) => !names || !/^\{(?:\s*type [^,}]+,?)+\s*\}$/.test(names))
    .map(([, , from, bare, late]) => from ?? bare ?? late);

test('no room runs what stands in a room after it', () => {
  const files = readdirSync(SOURCES, { recursive: true, encoding: 'utf8' })
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => /(?<!\.test)\.ts$/.test(file));
  expect(files.filter((file) => roomOf(file) < 0)).toEqual([]);
  const backwards: string[] = [];
  let count = 0;
  for (const file of files) {
    for (const path of imports(readFileSync(join(SOURCES, file), 'utf8'))) {
      const target = relative(SOURCES, join(SOURCES, file, '..', path)).replaceAll('\\', '/');
      if (target.startsWith('..')) continue;
      count++;
      if (roomOf(target) > roomOf(file)) backwards.push(`${file} imports ${target}`);
    }
  }
  expect(backwards).toEqual([]);
  expect(count).toBeGreaterThan(files.length);
});
