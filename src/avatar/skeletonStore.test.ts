import { afterEach, expect, it } from 'vitest';
import { useClock } from '../engine/clock';
import { createTexture } from '../engine/texture';
import { AssetManager } from '../framework/assets/assetManager';
import { SinglonUtil } from '../framework/pools/singleton';
import { loadSkeleton, type SkeletonUse, skeletonNow } from './skeletonStore';

afterEach(() => {
  useClock();
  SinglonUtil.clear();
});

it('keeps forty skeletons, and forgets first what nobody has shown for longest', async () => {
  let now = 1000;
  useClock(() => now);
  const skeleton = { bones: [], slots: [], skins: {}, animations: {} };
  const picture = createTexture({ width: 8, height: 8 });
  AssetManager.instance.registerResLoader({
    loadRes: async (url) => (url.endsWith('.png') ? picture : skeleton),
    disposeRes: () => {},
  });
  const paths = Array.from({ length: 44 }, (_, i) => ({ skeleton: `${i}.json`, page: 'page.png' }));
  const load = (path: (typeof paths)[number]) => new Promise<SkeletonUse>((done) => loadSkeleton(path, done as never));
  const uses = await Promise.all(paths.map(load));
  for (const use of uses.slice(1).reverse()) {
    now++;
    use.release();
  }
  now += 16_000;
  uses[0].release();
  const left = paths.map(skeletonNow);
  // Skeletons of other tests may be among the forty.
  expect(left.filter(Boolean).length).toBeLessThanOrEqual(40);
  expect(left.findIndex((use) => !use)).toBeGreaterThan(20);
  for (const use of left) use?.release();
});
