import { SingletonUtil } from '../../../core/framework/pools/singleton';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Mgr } from '../../../core/session/locator/mgr';

/** Tells the plots when they ripen: the server doesn't. Runs only while something grows. */
export class Ripening {
  /** When the next crop ripens (server ms); 0 while nothing grows. */
  private next = 0;
  private tick = 0;

  static get me(): Ripening {
    return SingletonUtil.getSingleton(Ripening);
  }

  checkGrowing(): void {
    TimeMgr.me.removeFromSecond(this.tick);
    this.tick = 0;
    const now = serverTime();
    const times = this.plots
      .filter((plot) => plot.harvestTime > now && !plot.isWaiting)
      .map((plot) => plot.harvestTime);
    this.next = times.length > 0 ? Math.min(...times) : 0;
    if (this.next) this.tick = TimeMgr.me.addSecond(this.onTick, this);
  }

  private onTick(): void {
    if (serverTime() <= this.next) return;
    TimeMgr.me.removeFromSecond(this.tick);
    TimeMgr.me.doNext(this.ripen, this);
  }

  private ripen(): void {
    for (const { farmId, harvestTime, isWaiting } of this.plots) {
      if (harvestTime === this.next && !isWaiting) Mgr.sceneView.farms.getValue(farmId)?.playRipe();
    }
    this.checkGrowing();
  }

  private get plots() {
    return Mgr.data.Scene.farms;
  }
}
