import type { Report } from './content';
import { whenChanged } from './files';

const TOOLS = ['map', 'mapFiles', 'mapPieces', 'pictures', 'raster', 'rasterWorker', 'pngWorker'];
const SOURCES = [
  'content/art',
  'content/garden',
  'content/tables/flowers.ts',
  'src/framework/map/mapConstants.ts',
  ...TOOLS.map((tool) => `tools/${tool}.ts`),
];

/** Writes the map with everything that stands on it, and the pictures of plots and shop. Only what changed is drawn again. */
export const buildMap = (report: Report) =>
  whenChanged('map', SOURCES, async () => {
    const [{ buildMapFiles }, { buildPictures }, { gardenPictures }] = await Promise.all([
      import('./mapFiles'),
      import('./pictures'),
      import('../content/garden/pictures'),
    ]);
    return (await Promise.all([buildMapFiles(report), buildPictures('garden', gardenPictures, report)])).flat();
  });
