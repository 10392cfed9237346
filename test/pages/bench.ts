import { Engine2D } from '../../src/boot/engine2D';

/** What `npm run bench` measures inside a page. Each starts on a page of its own. */
Object.assign(globalThis, {
  bench: {
    async scene(ours: boolean) {
      return (await import('../bench/engine.bench')).benchScene(ours);
    },
    async skeletons() {
      await Engine2D.initEngineStage();
      return (await import('../bench/skeletons.bench')).benchSkeletons();
    },
    async opening() {
      await Engine2D.initEngineStage();
      return (await import('../bench/screen.bench')).benchOpening();
    },
  },
});
