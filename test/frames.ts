import { AssetManager } from '../src/core/framework/assets/assetManager';
import { SingletonUtil } from '../src/core/framework/pools/singleton';
import { EnterFrameDispatcher } from '../src/core/framework/time/enterFrameDispatcher';
import { useClock } from '../src/engine/display/clock';
import { stage } from '../src/engine/display/stage';
import { runTimers } from '../src/engine/display/timers';

// The framework's frames on a clock that the test moves by hand, with files made when somebody asks for them.

let now = 0;

/** For `beforeEach`. */
export function startFrames(files: Readonly<Record<string, () => unknown>>): void {
  now = 10_000;
  useClock(() => now);
  SingletonUtil.clear();
  EnterFrameDispatcher.instance.init([0], 60);
  AssetManager.instance.registerResLoader({ loadRes: async (url) => files[url]?.() ?? null, disposeRes: () => {} });
}

/** For `afterEach`. */
export function endFrames(): void {
  stage.removeChildren();
  useClock();
  SingletonUtil.clear();
}

export async function pass(ms: number): Promise<void> {
  for (const end = now + ms; now < end; ) {
    now += 20;
    runTimers(now);
    EnterFrameDispatcher.instance.afterRender(now);
    await new Promise(setImmediate);
  }
}
