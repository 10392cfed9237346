import { Step } from './steps';

/** The map with everything that stands and grows on it. */
export const map = new Step('map', ['tools/mapFiles.ts', 'tools/rasterWorker.ts'], async () => {
  const { buildMapFiles } = await import('./mapFiles');
  return new Map([['map', buildMapFiles]]);
});
