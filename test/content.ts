import { spawnSync } from 'node:child_process';
import { ROOT } from '../tools/files';

/** Tests load what the game loads: it is also there for whoever starts them from an editor. */
export function setup(): void {
  const { status } = spawnSync(process.execPath, ['--import', 'tsx', 'tools/buildTests.ts'], {
    cwd: ROOT,
    stdio: 'inherit',
  });
  if (status !== 0) throw new Error('What the tests load could not be built');
}
