import { useClock } from '../src/engine/clock';
import { stage } from '../src/engine/stage';
import { runTimers } from '../src/engine/timers';
import { AssetManager } from '../src/framework/assets/assetManager';
import { SinglonUtil } from '../src/framework/pools/singleton';
import { EnterFrameDispatcher } from '../src/framework/time/enterFrameDispatcher';

// The framework's frames on a clock that the test moves by hand, with files made when somebody asks for them.

let now = 0;

/** For `beforeEach`. */
export function startFrames(files: Readonly<Record<string, () => unknown>>): void {
  now = 10_000;
  useClock(() => now);
  SinglonUtil.clear();
  EnterFrameDispatcher.instance.init([0], 60);
  AssetManager.instance.registerResLoader({ loadRes: async (url) => files[url]?.() ?? null, disposeRes: () => {} });
}

/** For `afterEach`. */
export function endFrames(): void {
  stage.removeChildren();
  useClock();
  SinglonUtil.clear();
}

export async function pass(ms: number): Promise<void> {
  for (const end = now + ms; now < end; ) {
    now += 20;
    runTimers(now);
    EnterFrameDispatcher.instance.afterRender(now);
    await new Promise(setImmediate);
  }
}
