import { appendFileSync, cpSync, readFileSync, rmSync } from 'node:fs';
import { relative } from 'node:path';
import { buildClient } from './client';
import { buildContent } from './content';
import { filesIn, hashOf, ROOT, write } from './files';
import { progress } from './progress';

/**
 * The published build: the page, and every resource under a folder of its own version, so that hosts may keep it for
 * ever. `version.json` is the map that the host hands to the page together with the start-up configuration.
 */
const bar = progress();
await buildContent(bar.report);
const page = await buildClient('publish');

const target = `${ROOT}dist/`;
rmSync(target, { recursive: true, force: true });
cpSync(page, target, { recursive: true, filter: (path) => !path.endsWith('.stamp') });
const verDic: Record<string, string> = {};
for (const file of filesIn('build/resource')) {
  const path = relative(`${ROOT}build`, file).replaceAll('\\', '/');
  const content = readFileSync(file);
  verDic[path] = hashOf(content).slice(0, 10);
  write(`${target}ver/${verDic[path]}/${path}`, content);
}
// The bundler names the libraries there, but knows nothing of the fonts.
const font = '@fontsource/noto-sans-sc';
const terms = readFileSync(`${ROOT}node_modules/${font}/LICENSE`, 'utf8');
appendFileSync(`${target}licenses.txt`, `\n## ${font}\n\n${terms}`);
write(`${target}version.json`, JSON.stringify({ verDic, defaultVer: '1' }));
bar.end();
