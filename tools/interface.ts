import { fileURLToPath } from 'node:url';
import type { Report } from './content';
import { whenChanged } from './files';
import { buildFonts } from './fonts';
import { progress } from './progress';

const SOURCES = ['interface', 'tools/packages.ts', 'tools/rasterWorker.ts'];

/** Writes all UI packages with their atlases, and the fonts. Only what changed is drawn again. */
export async function buildInterface(report: Report): Promise<void> {
  const fonts = buildFonts();
  await whenChanged('interface', SOURCES, async () => {
    // What draws is loaded only when there is something to draw.
    const { buildPackages } = await import('./packages');
    return buildPackages(report);
  });
  await fonts;
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const bar = progress();
  await buildInterface(bar.report);
  bar.end();
}
