import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createTexture, setPictureSource, type Texture } from '../../../engine/display/texture';
import { HeldTexture } from '../../../engine/toolkit/heldTexture';
import { SingletonUtil } from '../pools/singleton';
import { AssetManager } from './assetManager';
import { EngineCustomSpriteSheet } from './engineCustomSpriteSheet';
import { PicturePages } from './picturePages';
import { TextureHolder } from './textureHolder';

let answers: Record<string, (data: unknown) => void> = {};
let shown: Texture | null = null;
let holder: HeldTexture;

const picture = () => createTexture({ width: 8, height: 8 });
const inUse = () => AssetManager.instance.cache.usingAssets().map(({ url }) => url);

async function arrive(url: string, data: unknown): Promise<void> {
  answers[url](data);
  await new Promise((next) => setImmediate(next));
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  SingletonUtil.clear();
  answers = {};
  shown = null;
  AssetManager.instance.registerResLoader({
    loadRes: (url) => new Promise((resolve) => (answers[url] = resolve)),
    disposeRes: () => {},
  });
  setPictureSource(TextureHolder);
  holder = new HeldTexture((texture) => (shown = texture));
});
afterEach(() => {
  setPictureSource({ get: () => null, load: (_url, done) => done(null) });
  SingletonUtil.clear();
  vi.restoreAllMocks();
});

test('what is on the stage holds its picture, and nothing else does', async () => {
  const [first, second] = [picture(), picture()];
  holder.ask('a.png');
  expect(answers).toEqual({});
  holder.join();
  holder.ask('b.png');
  await arrive('b.png', second);
  await arrive('a.png', first);
  expect([shown, inUse()]).toEqual([second, ['b.png']]);
  holder.leave();
  expect([shown, inUse()]).toEqual([null, []]);
  holder.join();
  expect([shown, inUse()]).toEqual([second, ['b.png']]);
});

test('a display that leaves and comes back while its picture loads still gets it, once', async () => {
  holder.ask('a.png');
  holder.join();
  holder.leave();
  holder.join();
  await arrive('a.png', picture());
  expect(inUse()).toEqual(['a.png']);
  holder.leave();
  expect(inUse()).toEqual([]);
});

test('pictures that lie on a page come with it, and hold it together', async () => {
  const tree = { x: 2, y: 0, w: 4, h: 4, offX: 1, offY: 1, sourceW: 9, sourceH: 6 };
  PicturePages.me.add([{ file: 'page.png', frames: { 'tree.png': tree, 'bush.png': { x: 0, y: 4, w: 3, h: 3 } } }]);
  let bush: Texture | null = null;
  const other = new HeldTexture((texture) => (bush = texture));
  for (const [display, url] of [[holder, 'tree.png'] as const, [other, 'bush.png'] as const]) {
    display.ask(url);
    display.join();
  }
  expect(Object.keys(answers)).toEqual(['page.png']);
  await arrive('page.png', picture());
  const { frame, width, height, source } = shown!;
  expect([frame.x, frame.y, width, height]).toEqual([2, 0, 9, 6]);
  expect([bush!.width, bush!.source === source]).toEqual([3, true]);

  holder.leave();
  expect(inUse()).toEqual(['page.png']);
  other.leave();
  expect(inUse()).toEqual([]);
});

test('a frame comes out of its sprite sheet, and what is missing shows nothing', async () => {
  const frame = { x: 0, y: 0, w: 2, h: 2, offX: 0, offY: 0, sourceW: 2, sourceH: 2 };
  const sheet = new EngineCustomSpriteSheet({ file: 'icons.png', frames: { star: frame } }, picture());
  holder.ask('ui/icons.json_star');
  holder.join();
  await arrive('ui/icons.json', sheet);
  expect([shown, inUse()]).toEqual([sheet.getTexture('star'), ['ui/icons.json']]);
  holder.ask('ui/icons.json_moon');
  expect([shown, inUse()]).toEqual([null, []]);
  holder.ask('gone.png');
  await arrive('gone.png', null);
  expect([shown, inUse()]).toEqual([null, []]);
});
