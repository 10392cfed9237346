import type { Report } from './content';
import { whenChanged } from './files';

const SOURCES = ['content/garden/pictures.ts', 'tools/mapFiles.ts', 'tools/pictures.ts', 'tools/rasterWorker.ts'];

/** Writes the map with everything that stands and grows on it, and the pictures of the shop. Only what changed is drawn again. */
export function buildMap(report: Report): Promise<void> {
  return whenChanged('map', SOURCES, async () => {
    const [{ buildMapFiles }, { buildPictures }, { gardenPictures }] = await Promise.all([
      import('./mapFiles'),
      import('./pictures'),
      import('../content/garden/pictures'),
    ]);
    return (await Promise.all([buildMapFiles(report), buildPictures('garden', gardenPictures, report)])).flat();
  });
}
