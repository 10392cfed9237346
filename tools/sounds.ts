import type { Report } from './content';
import { RESOURCES, whenChanged, write } from './files';
import { inWorker } from './workers';

const SOURCES = ['content/sounds', 'tools/sounds.ts', 'tools/soundWorker.ts', 'tools/soundFiles.ts'];

/** Plays the music and all effects into files. */
export function buildSounds(report: Report): Promise<void> {
  return whenChanged('sounds', SOURCES, async () => {
    const { effects, music } = await import('../content/sounds/all');
    // Music takes the longest, so it starts first.
    const names = [...Object.keys(music), ...Object.keys(effects)];
    let done = 0;
    report('sounds', done, names.length);
    const written = names.map(async (name) => {
      const files = await inWorker<Record<string, Uint8Array>>('soundWorker', name);
      const paths = Object.entries(files).map(([ending, data]) => {
        const path = `sound/${name}.${ending}`;
        write(RESOURCES + path, data);
        return path;
      });
      report('sounds', ++done, names.length);
      return paths;
    });
    return (await Promise.all(written)).flat();
  });
}
