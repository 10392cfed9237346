import { SingletonUtil } from '../../../core/framework/pools/singleton';
import { EnterFrameDispatcher } from '../../../core/framework/time/enterFrameDispatcher';
import { LayerManager } from '../../../core/ui/layers/layerManager';
import { wallClock } from '../../../engine/display/clock';
import type { Sprite } from '../../../engine/display/sprite';

const SWELL = 0.1;

interface Breath {
  /** The plot, which the map leaves out while it is off the screen. */
  plot: Sprite;
  ms: number;
  begin: number;
}

/** Flowers swell and shrink for as long as they stand. There are many of them, so one callback serves all. */
export class Breathing {
  private readonly breaths = new Map<Sprite, Breath>();

  static get me(): Breathing {
    return SingletonUtil.getSingleton(Breathing);
  }

  begin(plot: Sprite, flower: Sprite, ms: number): void {
    this.breaths.set(flower, { plot, ms, begin: wallClock() });
    EnterFrameDispatcher.instance.on(this);
  }

  end(flower: Sprite): void {
    this.breaths.delete(flower);
  }

  onEnterFrame(): void {
    if (LayerManager.instance.get2dLayerByType('map')?.isAsleep) return;
    const now = wallClock();
    for (const [flower, { plot, ms, begin }] of this.breaths) {
      if (flower.destroyed) this.breaths.delete(flower);
      else if (!plot.culled) flower.scaleY = 1 + SWELL * (1 - Math.abs(1 - (((now - begin) / ms) % 1) * 2));
    }
    if (this.breaths.size === 0) EnterFrameDispatcher.instance.off(this);
  }
}
