import { Step } from './steps';

/** All UI packages with their atlases. */
export const userInterface = new Step(
  'interface',
  ['interface', 'tools/packages.ts', 'tools/rasterWorker.ts'],
  async () => {
    const { packageParts } = await import('./packages');
    return packageParts();
  },
);
