import { RESOURCES, write } from './files';
import { Step } from './steps';
import { inWorker } from './workers';

const SOURCES = ['content/sounds', 'tools/sounds.ts', 'tools/soundWorker.ts', 'tools/soundFiles.ts'];

/** The music and all effects. */
export const sounds = new Step('sounds', SOURCES, async () => {
  const { effects, music } = await import('../content/sounds/all');
  // Music takes the longest, so it starts first.
  return new Map([...Object.keys(music), ...Object.keys(effects)].map((name) => [`sound/${name}`, () => play(name)]));
});

async function play(name: string): Promise<string[]> {
  const files = await inWorker<Record<string, Uint8Array>>('soundWorker', name);
  return Object.entries(files).map(([ending, data]) => {
    const path = `sound/${name}.${ending}`;
    write(RESOURCES + path, data);
    return path;
  });
}
