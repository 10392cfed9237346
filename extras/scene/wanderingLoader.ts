import { LogUtil } from '../../src/core/framework/log/logUtil';
import { MapLoaderMgr, windowAround } from '../../src/game/scene/map/mapLoaderMgr';

/** Hands out more of the map wherever the view goes. */
export class WanderingLoader extends MapLoaderMgr {
  updateCameraFocus(tileX: number, tileY: number): void {
    if (!this.isComplete) this.onFocusMove(tileX, tileY, 12, 9);
  }

  onFocusMove(tileX: number, tileY: number, left: number, right: number, up = 40, down = 40): void {
    const batch = this.takeWaiting().filter(windowAround(tileX, tileY, { up, down, left, right }));
    if (batch.length === 0) return;
    for (const toft of batch) this.handedOut.add(toft.key);
    LogUtil.me.log(`场景剩余渲染资源数:${this.total}`, this);
    this.handOut(batch);
  }
}
