import { afterEach, beforeEach, expect, it } from 'vitest';
import { stage } from '../../../src/engine/display/stage';
import { createTexture } from '../../../src/engine/display/texture';
import { files } from '../../../test/testStage';
import { clearScreen, run, startScreen } from '../testScreen';
import { type ImagePool, TextureText } from './textureText';

beforeEach(() => startScreen());
afterEach(clearScreen);

it('lays its pictures out when they have come, and shares those that are free', () => {
  const pool: ImagePool = new Map();
  const [text, other] = [0, 1].map(() => stage.addChild(new TextureText('num/', pool)));
  text.updateText('12', { 1: 'one', 2: 'two' }, 2, 1);
  expect(text.totalWidth).toBe(2);
  files.cache.set('num/one.png', createTexture({ width: 20, height: 30 }));
  files.cache.set('num/two.png', createTexture({ width: 22, height: 30 }));
  files.arrive();
  run(16);
  const [one, two] = text.children;
  expect([text.totalWidth, one.x, two.x]).toEqual([44, -22, 0]);
  text.updateText('2', { 2: 'two' });
  other.updateText('1', { prefix: 'x', 1: 'one' }, 0, 2);
  expect([other.children[0], other.children[0].x]).toEqual([one, -20]);
});
