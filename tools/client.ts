import { existsSync, readFileSync } from 'node:fs';
import { fingerprint, hashOf, ROOT, write } from './files';

const STAMP = `${ROOT}build/page/.stamp`;

/** Bundles the client into build/page unless it is up to date. The mode "publish" leaves out what is only for us. */
export async function buildClient(mode = 'production'): Promise<void> {
  const sources = fingerprint(
    'index.html',
    'vite.config.ts',
    'package-lock.json',
    'src',
    'test/pages',
    'build/protocol',
  );
  const wanted = hashOf(sources, mode);
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === wanted) return;
  const { build } = await import('vite');
  await build({ mode, root: ROOT, configFile: `${ROOT}vite.config.ts` });
  write(STAMP, wanted);
}
