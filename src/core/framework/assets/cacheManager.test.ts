import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useClock } from '../../../engine/display/clock';
import { enginePass } from '../../../engine/display/loop';
import { createTexture } from '../../../engine/display/texture';
import { CacheManager } from './cacheManager';

const MI = 1024 * 1024;
let now = 0;
let released: string[] = [];
let cache: CacheManager;

beforeEach(() => {
  now = 0;
  released = [];
  useClock(() => now);
  cache = new CacheManager((url) => released.push(url));
});
afterEach(() => useClock());

/** Lets the cache tick, once a second. */
function wait(seconds: number): void {
  for (let i = 0; i < seconds; i++) {
    now += 1000;
    enginePass();
  }
}

/** A picture of whole megabytes. */
const picture = (size: number) => createTexture({ width: 512 * size, height: 512 });

test('unused pictures over the budget go after 15 s, the longest unused first, five a tick', () => {
  for (let i = 0; i < 16; i++) cache.cache(`${i}`, 'image', picture(6.5));
  cache.markAssetAlwaysKeep('0');
  const first = cache.getCache('1')!;
  first.dispose();
  wait(14);
  expect(released).toEqual([]);
  wait(1);
  expect(released).toEqual(['2']);

  for (let i = 20; i < 30; i++) cache.cache(`${i}`, 'image', picture(6.5));
  wait(1);
  expect(released.slice(1)).toEqual(['3', '4', '5', '6', '7']);
  wait(1);
  expect(released.slice(6)).toEqual(['8', '9', '10', '11', '12']);
});

test('a resource is free when its last use is given back', () => {
  const texture = picture(200);
  cache.cache('big', 'image', texture);
  const [one, other] = [cache.getCache('big')!, cache.getCache('big')!];
  one.dispose();
  one.dispose();
  wait(20);
  expect([released, texture.destroyed, other.data]).toEqual([[], false, texture]);
  other.dispose();
  wait(14);
  expect(cache.canUseCache('big')).toBe(true);
  wait(14);
  expect(released).toEqual([]);
  wait(1);
  expect([released, texture.destroyed, cache.getCache('big')]).toEqual([['big'], true, null]);
});

test('a resource that is not to be kept goes as soon as nobody uses it', () => {
  cache.cache('free', 'text', 'a');
  cache.cache('used', 'binary', new Uint8Array(MI));
  const wrapper = cache.getCache('used')!;
  cache.markAssetNotCache('free');
  cache.markAssetNotCache('used');
  expect(released).toEqual(['free']);
  wrapper.dispose();
  expect(released).toEqual(['free', 'used']);
});

test('the first content of an address stays', () => {
  const log = vi.spyOn(console, 'log').mockReturnValue();
  cache.cache('a', 'text', 'first');
  cache.cache('a', 'text', 'second');
  expect(cache.getCache('a')!.data).toBe('first');
  expect(log.mock.calls[0][0]).toContain('asset cache existed!a');
  log.mockRestore();
});
