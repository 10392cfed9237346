import { existsSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { ROOT } from '../tools/files';

const PAGES = ['README.md', 'docs/code.md', 'docs/names.md', 'docs/publish.md'];
/** The example of a new feature. */
const EXAMPLE = 'lantern';

test.each(PAGES)('the files that %s names are there', (page) => {
  const names = [...readFileSync(ROOT + page, 'utf8').matchAll(/`([\w./]+\/[\w.]+\.\w+)`/g)].map(([, name]) => name);
  const isThere = (name: string) => ['', 'src/game/'].some((folder) => existsSync(ROOT + folder + name));
  expect(names.filter((name) => !name.includes(EXAMPLE) && !isThere(name))).toEqual([]);
});
