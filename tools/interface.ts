import { fileURLToPath } from 'node:url';
import type { Report } from './content';
import { whenChanged } from './files';
import { buildFonts } from './fonts';
import { progress } from './progress';

const SOURCES = ['interface', 'content/pictures.ts', 'tools/packages.ts', 'tools/pictures.ts', 'tools/rasterWorker.ts'];

/** Writes all UI packages with their atlases, the pictures that lie alone, and the fonts. Only what changed is drawn again. */
export async function buildInterface(report: Report): Promise<void> {
  const fonts = buildFonts();
  await whenChanged('interface', SOURCES, async () => {
    // What draws is loaded only when there is something to draw.
    const [{ buildPackages }, { buildPictures }, { PICTURES }] = await Promise.all([
      import('./packages'),
      import('./pictures'),
      import('../content/pictures'),
    ]);
    const pictures = buildPictures('pictures', PICTURES, report);
    return (await Promise.all([buildPackages(report), pictures])).flat();
  });
  await fonts;
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const bar = progress();
  await buildInterface(bar.report);
  bar.end();
}
