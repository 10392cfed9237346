import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { enginePass } from '../../../engine/display/loop';
import { createTexture } from '../../../engine/display/texture';
import { UIPackage } from '../../../engine/toolkit/package';
import { AssetManager } from '../../framework/assets/assetManager';
import { SingletonUtil } from '../../framework/pools/singleton';
import { GUIBuilder } from './guiBuilder';

let heard: string[] = [];
/** What the server has; a missing file fails. */
let files: Record<string, unknown> = {};
let packages = 0;
let name = '';

const hear = (word: string) => (builder: GUIBuilder) => heard.push(`${word} ${builder.isBuilding}`);
const newBuilder = () => new GUIBuilder(null, hear('complete'), hear('before'), hear('failed'));
const inUse = () => AssetManager.instance.cache.usingAssets().map(({ url }) => url.slice(url.lastIndexOf('_')));

async function arrive(): Promise<void> {
  for (let i = 0; i < 4; i++) {
    enginePass();
    await new Promise((next) => setImmediate(next));
  }
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  SingletonUtil.clear();
  heard = [];
  // Packages stay for the run, so each test has its own.
  name = `builderTest${packages++}`;
  const data = { id: name.padStart(16, '0'), name, atlases: ['atlas0.png', 'atlas1.png'], items: [] };
  files = {
    [`resource/UI/${name}.bin`]: new TextEncoder().encode(JSON.stringify(data)),
    [`resource/UI/${name}_atlas0.png`]: createTexture({ width: 4, height: 4 }),
    [`resource/UI/${name}_atlas1.png`]: createTexture({ width: 4, height: 4 }),
  };
  AssetManager.instance.registerResLoader({ loadRes: async (url) => files[url], disposeRes: () => {} });
});
afterEach(() => {
  SingletonUtil.clear();
  vi.restoreAllMocks();
});

test('the first builder of a package holds its atlases until it leaves', async () => {
  const first = newBuilder();
  first.enter(name);
  first.enter(name);
  expect(heard).toEqual([]);
  await arrive();
  expect(heard).toEqual(['before true', 'complete true']);
  expect([first.isComplete, inUse()]).toEqual([true, ['_atlas0.png', '_atlas1.png']]);

  const second = newBuilder();
  second.enter(name);
  expect([heard.length, second.isComplete, second.isBuilding]).toEqual([3, false, true]);
  first.exit();
  expect(inUse()).toEqual([]);
});

test('a builder that left takes nothing of what arrives later', async () => {
  const builder = newBuilder();
  builder.enter(name);
  builder.exit();
  await arrive();
  expect([heard, inUse(), UIPackage.getByName(name)]).toEqual([[], [], null]);
});

test.each(['.bin', '_atlas1.png'])('a missing %s fails, and the next entry loads again', async (ending) => {
  const url = `resource/UI/${name}${ending}`;
  const file = files[url];
  files[url] = null;
  const builder = newBuilder();
  builder.enter(name);
  await arrive();
  expect(heard.at(-1)).toBe('failed false');
  expect(inUse()).toEqual([]);
  files[url] = file;
  builder.enter(name);
  await arrive();
  expect(heard.at(-1)).toBe('complete true');
});

test('a broken package file is loaded anew', async () => {
  const url = `resource/UI/${name}.bin`;
  const file = files[url];
  files[url] = new TextEncoder().encode('<html>');
  const builder = newBuilder();
  builder.enter(name);
  await arrive();
  expect(heard).toEqual(['before true', 'failed false']);
  files[url] = file;
  builder.enter(name);
  await arrive();
  expect(heard.at(-1)).toBe('complete true');
});
