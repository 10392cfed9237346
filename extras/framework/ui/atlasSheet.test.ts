/*
 * Loads one sheet twice from a prepared screen and checks that a sheet disposed before its files
 * arrive stays empty and is never reported as ready.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { createTexture } from '../../../src/engine/display/texture';
import { arrive, clearScreen, startScreen } from '../../ui/testScreen';
import { AtlasSheet } from './atlasSheet';

const data = { file: 'x.png', frames: { rose: { x: 0, y: 0, w: 10, h: 20 } } };
beforeEach(() => startScreen({ 'ui/a.json': data, 'ui/big_a.png': createTexture({ width: 30, height: 30 }) }));
afterEach(clearScreen);

it('fills a sheet when its picture is there too, unless nobody wants it any more', async () => {
  const ready: (number | undefined)[] = [];
  // The prefix leads from ui/a.json to the picture ui/big_a.png.
  const sheets = [0, 1].map(() =>
    AtlasSheet.buildFromAtlasPath('ui/a.json', ({ sheet }) => ready.push(sheet?.getTexture('rose')?.height), 'big_'),
  );
  sheets[0].dispose();
  await arrive();
  expect([ready, sheets[0].sheet]).toEqual([[20], null]);
});
