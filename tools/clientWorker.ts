import { build } from 'vite';
import { ROOT } from './files';

/** Bundles the client into a folder. */
export async function work({ mode, folder }: { mode: string; folder: string }): Promise<void> {
  await build({ mode, root: ROOT, configFile: `${ROOT}vite.config.ts`, build: { outDir: folder } });
}
