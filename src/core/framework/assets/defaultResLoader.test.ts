import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useClock } from '../../../engine/display/clock';
import { setTransport } from '../../../engine/display/loader';
import { enginePass } from '../../../engine/display/loop';
import { BinLoadManager } from './binLoadManager';
import { DefaultResLoader } from './defaultResLoader';
import type { EngineCustomSpriteSheet } from './engineCustomSpriteSheet';

const utf8 = (text: string) => new TextEncoder().encode(text);

/** The head of a PNG file, which tells its size. */
function png(width: number, height: number): Uint8Array {
  const bytes = new Uint8Array(33);
  bytes.set([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a, 0, 0, 0, 13, 0x49, 0x48, 0x44, 0x52]);
  new DataView(bytes.buffer).setUint32(16, width);
  new DataView(bytes.buffer).setUint32(20, height);
  return bytes;
}

let files: Record<string, Uint8Array> = {};
let asked: string[] = [];
let now = 0;

beforeEach(() => {
  files = {};
  asked = [];
  now = 0;
  useClock(() => now);
  setTransport({
    bytes: async (url) => {
      asked.push(url);
      return files[url] ?? null;
    },
  });
});
afterEach(() => {
  useClock();
  vi.restoreAllMocks();
});

/** Moves the engine on until the load is through. */
async function settle<T>(load: Promise<T>): Promise<T> {
  let open = true;
  const done = load.finally(() => (open = false));
  done.catch(() => {});
  while (open) {
    enginePass();
    await new Promise((next) => setImmediate(next));
  }
  return done;
}

test('files are decoded by their type', async () => {
  const loader = new DefaultResLoader();
  const frame = { x: 2, y: 3, w: 4, h: 5, offX: 1, offY: 1, sourceW: 8, sourceH: 9 };
  files = {
    'a.txt': utf8('\ufeff花🌸'),
    'ui/s.json': utf8(JSON.stringify({ file: 'a.png', frames: { star: frame } })),
    'ui/a.png': png(64, 32),
  };
  expect(await settle(loader.loadRes('a.txt', 'text'))).toBe('花🌸');
  const sheet = (await settle(loader.loadRes('ui/s.json', 'atlas'))) as EngineCustomSpriteSheet;
  expect([sheet.texture.width, sheet.texture.height, sheet.textureKeys]).toEqual([64, 32, ['star']]);
  expect([sheet.getTexture('star')!.width, sheet.getTexture('star')!.frame.x]).toEqual([8, 2]);
  await settle(loader.loadRes('ui/a.png', 'image'));
  expect(asked).toEqual(['a.txt', 'ui/s.json', 'ui/a.png']);
});

test('a broken file is loaded anew', async () => {
  const loader = new DefaultResLoader();
  files = { 'a.json': utf8('<html>') };
  await expect(settle(loader.loadRes('a.json', 'json'))).rejects.toThrow();
  files = { 'a.json': utf8('{"a":1}') };
  expect(await settle(loader.loadRes('a.json', 'json'))).toEqual({ a: 1 });
});

test('bytes over the limit go after a minute without use', async () => {
  const held = new BinLoadManager(25);
  files = { a: new Uint8Array(10), b: new Uint8Array(10), c: new Uint8Array(10) };
  const check = (seconds: number) => {
    now += seconds * 1000;
    enginePass();
  };
  for (const url of ['a', 'b', 'c']) await settle(held.load(url));
  check(59);
  held.useAsset('a');
  expect(held.useAsset('b')).toBeDefined();
  check(5);
  expect(held.useAsset('c')).toBeUndefined();
  check(100);
  expect([held.useAsset('a'), held.useAsset('b')]).not.toContain(undefined);
});
