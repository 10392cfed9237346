import { existsSync, readFileSync } from 'node:fs';
import { fingerprint, hashOf, ROOT, write } from './files';
import { inWorker } from './workers';

/** The keys that the code knows texts by, without what they say. */
const textKeys = () => readFileSync(`${ROOT}build/texts.ts`, 'utf8').replace(/\/\*\*.*\*\//g, '');

const FOLDERS = { production: 'page', publish: 'published', trial: 'trial' };

/**
 * Bundles the client unless it is up to date, and answers its folder. The mode "publish" leaves out what is only for us,
 * so its page is no good for the local server; "trial" is the same page with the host that the local server needs.
 */
export async function buildClient(mode: keyof typeof FOLDERS = 'production'): Promise<string> {
  const folder = `${ROOT}build/${FOLDERS[mode]}`;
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
  const wanted = hashOf(sources, textKeys(), mode);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return folder;
  await inWorker('clientWorker', { mode, folder });
  write(stamp, wanted);
  return folder;
}
