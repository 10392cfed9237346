import { afterEach, beforeEach, expect, it } from 'vitest';
import { useClock } from '../../engine/display/clock';
import { createTexture } from '../../engine/display/texture';
import { AssetManager } from '../framework/assets/assetManager';
import { SingletonUtil } from '../framework/pools/singleton';
import { loadSkeleton, type SkeletonPaths, type SkeletonUse, skeletonNow } from './skeletonStore';

const skeleton = { bones: [], slots: [], skins: {}, animations: {} };
let now = 1000;
let loads: string[] = [];

const load = (paths: SkeletonPaths) => new Promise<SkeletonUse>((done) => loadSkeleton(paths, done as never));

beforeEach(() => {
  useClock(() => now);
  loads = [];
  AssetManager.instance.registerResLoader({
    loadRes: async (url) => {
      loads.push(url);
      if (url.endsWith('.png')) return createTexture({ width: 8, height: 8 });
      return url.endsWith('.atlas') ? `\n${url.replace('atlas', 'png')}\nhead 0 0 4 4\n` : skeleton;
    },
    disposeRes: () => {},
  });
});
afterEach(() => {
  useClock();
  SingletonUtil.clear();
});

it('keeps forty skeletons, and forgets first what nobody has shown for longest', async () => {
  const paths = Array.from({ length: 44 }, (_, i) => ({ skeleton: `${i}.json`, page: 'page.png' }));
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

it('holds pictures only while they are shown, and brings them back without reading the skeleton again', async () => {
  const paths = { skeleton: 'walker.json', atlas: 'walker.atlas' };
  const first = await load(paths);
  const second = skeletonNow(paths)!;
  expect(second.regions).toBe(first.regions);
  first.release();
  first.release();
  const { cache } = AssetManager.instance;
  const inUse = () => cache.usingAssets().map(({ url }) => url);
  expect(inUse()).toEqual(['walker.png']);
  second.release();
  expect(inUse()).toEqual([]);

  cache.freeAssetBundle('walker.png');
  expect(skeletonNow(paths)).toBeNull();
  loads = [];
  const again = await load(paths);
  expect([loads, again.data === first.data]).toEqual([['walker.png'], true]);
  expect(again.regions.get('head')!.source.destroyed).toBe(false);
  expect(again.regions.get('head')!.source).not.toBe(first.regions.get('head')!.source);
  again.release();
});

it('shows one skeleton with the pictures of either atlas', async () => {
  const [spring, winter] = await Promise.all(
    ['spring', 'winter'].map((suit) => load({ skeleton: 'tree.json', atlas: `${suit}.atlas` })),
  );
  expect(spring.regions.get('head')!.source).not.toBe(winter.regions.get('head')!.source);
  expect(loads).toEqual(expect.arrayContaining(['spring.png', 'winter.png']));
});
