import { SingletonUtil } from '../../../core/framework/pools/singleton';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import { PlotStyle } from '../farmInfo';

/** Tells the plots when they ripen: the server doesn't. Runs only while something grows. */
export class Ripening {
  /** When the next crop ripens (server ms); 0 while nothing grows. */
  private next = 0;
  private tick = 0;

  static get me(): Ripening {
    return SingletonUtil.getSingleton(Ripening);
  }

  /** Shows what has ripened since the last look: several may have, most of all while the device slept. */
  checkGrowing(): void {
    TimeMgr.me.removeFromSecond(this.tick);
    this.tick = 0;
    const now = serverTime();
    const crops = Mgr.data.Scene.farms.filter(({ isWaiting }) => !isWaiting);
    for (const { farmId } of crops.filter(({ canReap }) => canReap)) {
      const unit = Mgr.sceneView.farms.getValue(farmId);
      if (unit?.plotStyle !== PlotStyle.ripe) unit?.playRipe();
    }
    const times = crops.map(({ harvestTime }) => harvestTime).filter((time) => time >= now);
    this.next = times.length > 0 ? Math.min(...times) : 0;
    if (this.next) this.tick = TimeMgr.me.addSecond(this.onTick, this);
  }

  private onTick(): void {
    if (serverTime() > this.next) this.checkGrowing();
  }
}
