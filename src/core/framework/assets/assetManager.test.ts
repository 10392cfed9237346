import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { enginePass } from '../../../engine/display/loop';
import { createTexture } from '../../../engine/display/texture';
import { AssetManager } from './assetManager';
import type { AssetType } from './assetTypes';

let assets: AssetManager;
/** Requests that wait for their answer. */
let requests: { url: string; type: AssetType; answer: (data: unknown) => Promise<void> }[] = [];
let heard: string[] = [];
const hear = (word: string) => (what: string) => heard.push(`${word} ${what}`);

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  requests = [];
  heard = [];
  assets = new AssetManager();
  assets.registerResLoader({
    loadRes: (url, type) =>
      new Promise((resolve) => {
        const answer = (data: unknown) => {
          resolve(data);
          return new Promise<void>((done) => setImmediate(done));
        };
        requests.push({ url, type, answer });
      }),
    disposeRes: () => {},
  });
});
afterEach(() => vi.restoreAllMocks());

test('one request serves all who wait, in their order', async () => {
  const twice = hear('twice');
  const owner = {};
  assets.loadAsset('a.txt', hear('first'));
  assets.loadAsset('a.txt', twice, owner);
  assets.loadAsset('a.txt', twice, {});
  assets.loadAsset('a.txt', twice, owner, null, null, hear('refused'));
  assets.loadAsset('a.txt', () => {
    throw new Error('broken caller');
  });
  const gone = hear('gone');
  assets.loadAsset('a.txt', gone);
  assets.loadAsset('a.txt', hear('last'));
  assets.cancelLoad('a.txt', gone);
  expect(requests.length).toBe(1);
  await requests[0].answer('text');
  expect(heard).toEqual([
    'refused res callback registered!a.txt',
    'first a.txt',
    'twice a.txt',
    'twice a.txt',
    'last a.txt',
  ]);
});

test('a file that is there answers in the next pass, never inside the call', () => {
  assets.cache.cache('a.txt', 'text', 'content');
  const loaded = hear('loaded');
  const progress = (url: string, fraction: number) => heard.push(`progress ${url} ${fraction}`);
  assets.loadAsset('a.txt', loaded, null, 'text', progress);
  assets.loadAsset('a.txt', loaded, null, 'text', progress);
  const gone = hear('gone');
  assets.loadAsset('a.txt', gone);
  assets.cancelLoad('a.txt', gone);
  expect(heard).toEqual([]);
  enginePass();
  expect(heard).toEqual(['progress a.txt 1', 'loaded a.txt']);
  expect(requests).toEqual([]);
});

test('what arrives decides the type', async () => {
  const cases: [string, AssetType | null, unknown, string][] = [
    ['a.json', 'json', { a: 1 }, 'json'],
    ['b.json', 'text', '{}', 'text'],
    ['c.bin', null, new Uint8Array(1), 'binary'],
    ['d.png', null, createTexture({ width: 4, height: 4 }), 'image'],
    ['e.ogg', null, new Uint8Array(1), 'sound'],
    ['f.part', 'json', { a: 1 }, 'unknown type!f.part,[object Object]|f.part'],
    ['g.png', null, null, 'null object!|g.png'],
  ];
  for (const [url, asked, data, expected] of cases) {
    let result = '';
    const loaded = () => {
      assets.getAssetWrapper(url);
      result = assets.cache.usingAssets().find((bundle) => bundle.url === url)!.assetType;
    };
    assets.loadAsset(url, loaded, null, asked, null, (reason) => (result = reason));
    await requests.pop()!.answer(data);
    expect(result).toBe(expected);
  }
});

test('a failed file is loaded anew by the next request', async () => {
  assets.loadAsset('a.txt', hear('loaded'), null, null, null, hear('failed'));
  await requests[0].answer(null);
  assets.loadAsset('a.txt', hear('loaded'));
  await requests[1].answer('text');
  expect(heard).toEqual(['failed null object!|a.txt', 'loaded a.txt']);
});

test('a list completes once, also an empty one, and fails once', async () => {
  assets.loadAssetList(['a', 'b'], () => heard.push('all'));
  await requests[1].answer('text');
  expect(heard).toEqual([]);
  await requests[0].answer('text');
  assets.loadAssetList([], () => heard.push('none'));
  expect(heard).toEqual(['all']);
  enginePass();
  expect(heard).toEqual(['all', 'none']);

  assets.loadAssetList(['c', 'd'], () => heard.push('never'), null, hear('failed'));
  await requests[2].answer(null);
  await requests[3].answer(null);
  expect(heard.slice(2)).toEqual(['failed null object!|c']);
});
