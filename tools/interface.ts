import { existsSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Report } from './content';
import { CACHE, fingerprint, RESOURCES, write } from './files';
import { buildFonts } from './fonts';
import { progress } from './progress';

const TOOLS = ['packages', 'packageCompiler', 'pictures', 'raster', 'rasterWorker', 'atlas', 'pngWorker'];
const SOURCES = [
  'interface',
  'content/art',
  'content/pictures.ts',
  'src/toolkit/packageData.ts',
  ...TOOLS.map((tool) => `tools/${tool}.ts`),
];

/** Writes all UI packages with their atlases, the pictures that lie alone, and the fonts. Only what changed is drawn again. */
export async function buildInterface(report: Report): Promise<void> {
  const fonts = buildFonts();
  const stamp = `${CACHE}interface`;
  const wanted = fingerprint(...SOURCES);
  const [built, ...files] = existsSync(stamp) ? readFileSync(stamp, 'utf8').split('\n') : [''];
  if (built !== wanted || !files.every((file) => existsSync(RESOURCES + file))) {
    // What draws is loaded only when there is something to draw.
    const [{ buildPackages }, { buildPictures }] = await Promise.all([import('./packages'), import('./pictures')]);
    const written = (await Promise.all([buildPackages(report), buildPictures(report)])).flat();
    write(stamp, [wanted, ...written].join('\n'));
  }
  await fonts;
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const bar = progress();
  await buildInterface(bar.report);
  bar.end();
}
