import { AssetManager } from '../../src/core/framework/assets/assetManager';
import { SingletonUtil } from '../../src/core/framework/pools/singleton';
import { EnterFrameDispatcher } from '../../src/core/framework/time/enterFrameDispatcher';
import { LayerManager } from '../../src/core/ui/layers/layerManager';
import { setAfterPass } from '../../src/engine/display/loop';
import { resizeStage, stage } from '../../src/engine/display/stage';
import { clearStage, pass, startStage } from '../../test/testStage';

// A screen with its layers, a frame loop and files, for the tests of panels.

/** For `beforeEach`. What isn't among the files fails to load. */
export function startScreen(files: Record<string, unknown> = {}): void {
  SingletonUtil.clear();
  startStage();
  resizeStage(750, 1334);
  LayerManager.instance.initLayerManager();
  AssetManager.instance.registerResLoader({ loadRes: async (url) => files[url], disposeRes() {} });
  const frames = EnterFrameDispatcher.instance;
  frames.init();
  setAfterPass((time) => frames.afterRender(time));
}

/** For `afterEach`. */
export function clearScreen(): void {
  const layers = LayerManager.instance;
  stage.offAll('resize');
  layers.root2d.destroy();
  resizeStage(750, 1334);
  setAfterPass(() => {});
  clearStage();
  SingletonUtil.clear();
}

/** Runs frames for so long. */
export function run(ms: number): void {
  for (let left = ms; left > 0; left -= 16) pass(16);
}

/** Lets files arrive, and those that are asked for then. */
export async function arrive(): Promise<void> {
  for (let i = 0; i < 6; i++) {
    run(48);
    await new Promise((next) => setImmediate(next));
  }
}
