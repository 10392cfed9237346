import { afterEach, beforeEach, expect, it } from 'vitest';
import { stage } from '../../src/engine/display/stage';
import { createTexture } from '../../src/engine/display/texture';
import { clearStage, files, startStage } from '../../test/testStage';
import { FGLoader } from './fgLoader';

beforeEach(startStage);
afterEach(clearStage);

it('shows a texture instead of its own picture, which then comes back', () => {
  const loader = new FGLoader();
  stage.addChild(loader.displayObject);
  loader.url = 'own.png';
  files.arrive();
  const own = loader.texture;
  const other = createTexture({ width: 4, height: 4 });
  loader.texture = other;
  expect(loader.texture).toBe(other);
  loader.texture = null;
  expect([loader.url, loader.texture === own && own !== null]).toEqual(['own.png', true]);
});
