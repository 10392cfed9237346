import type { Report } from './content';
import { whenChanged } from './files';

const SOURCES = ['tools/mapFiles.ts', 'tools/rasterWorker.ts'];

/** Writes the map with everything that stands and grows on it. Only what changed is drawn again. */
export function buildMap(report: Report): Promise<void> {
  return whenChanged('map', SOURCES, async () => {
    const { buildMapFiles } = await import('./mapFiles');
    return buildMapFiles(report);
  });
}
