import type { Report } from './content';
import { whenChanged } from './files';

const TOOLS = ['pictures', 'raster', 'rasterWorker', 'pngWorker'].map((tool) => `tools/${tool}.ts`);
const SOURCES = [
  'content/art',
  'content/garden',
  'src/framework/map/mapConstants.ts',
  'tools/mapFiles.ts',
  'tools/mapPieces.ts',
  ...TOOLS,
];
const FLOWERS = ['plantPictures', 'flowerForms', 'flowerKinds', 'flowers', 'petal', 'light', 'colours', 'svg'];

/** Writes the map with everything that stands and grows on it, and the pictures of the shop. Only what changed is drawn again. */
export async function buildMap(report: Report): Promise<void> {
  const things = whenChanged('map', SOURCES, async () => {
    const [{ buildMapFiles }, { buildPictures }, { gardenPictures }] = await Promise.all([
      import('./mapFiles'),
      import('./pictures'),
      import('../content/garden/pictures'),
    ]);
    return (await Promise.all([buildMapFiles(report), buildPictures('garden', gardenPictures, report)])).flat();
  });
  // Flowers take the longest, and change the least.
  const plants = whenChanged(
    'plants',
    [...FLOWERS.map((part) => `content/art/${part}.ts`), 'content/tables/flowers.ts', ...TOOLS],
    async () => {
      const [{ buildPictures }, { plantPictures }] = await Promise.all([
        import('./pictures'),
        import('../content/art/plantPictures'),
      ]);
      return buildPictures('plants', plantPictures, report);
    },
  );
  await Promise.all([things, plants]);
}
