import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './paths';

const sources = ['index.html', 'vite.config.ts', 'package-lock.json', 'src', 'build/protocol'];

/** Changes when any file that reaches the bundle does. Times and sizes are enough and quick to read. */
function fingerprint(): string {
  const hash = createHash('sha1');
  const visit = (path: string) => {
    const info = statSync(path, { throwIfNoEntry: false });
    if (!info) return;
    if (info.isDirectory()) for (const name of readdirSync(path).sort()) visit(join(path, name));
    else if (!path.endsWith('.test.ts')) hash.update(`${path}:${info.size}:${info.mtimeMs}\n`);
  };
  for (const source of sources) visit(join(root, source));
  return hash.digest('hex');
}

/** Bundles the client into build/page unless it is up to date. Answers whether there was something to do. */
export async function buildClient(): Promise<boolean> {
  const stamp = join(root, 'build/page/.stamp');
  const wanted = fingerprint();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return false;
  const { build } = await import('vite');
  await build({ root, configFile: join(root, 'vite.config.ts') });
  writeFileSync(stamp, wanted);
  return true;
}
