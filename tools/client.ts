import { existsSync, readFileSync } from 'node:fs';
import { fingerprint, hashOf, ROOT, write } from './files';

/**
 * Bundles the client unless it is up to date, and answers its folder. The mode "publish" leaves out what is only for us,
 * so its page is no good for the local server and has a folder of its own.
 */
export async function buildClient(mode: 'production' | 'publish' = 'production'): Promise<string> {
  const folder = `${ROOT}build/${mode === 'publish' ? 'published' : 'page'}`;
  const stamp = `${folder}/.stamp`;
  const sources = fingerprint(
    'index.html',
    'vite.config.ts',
    'package-lock.json',
    'src',
    'extras',
    'test/pages',
    'build/protocol',
  );
  const wanted = hashOf(sources, mode);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return folder;
  const { build } = await import('vite');
  await build({ mode, root: ROOT, configFile: `${ROOT}vite.config.ts`, build: { outDir: folder } });
  write(stamp, wanted);
  return folder;
}
