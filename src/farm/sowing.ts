import { TimeMgr } from '../framework/time/timeMgr';
import { SceneView } from '../scene/units/sceneView';
import type { FarmInfo } from './farmInfo';

/** A request without a reply counts as refused after this. */
const REPLY_TIME = 3000;

/** Free plots that show a seed before the server has planted it. What it doesn't plant is taken away again. */
export class Sowing {
  private readonly plots = new Set<FarmInfo>();
  private timer = 0;

  show(plot: FarmInfo, flowerId: number): void {
    this.plots.add(plot);
    plot.itemId = flowerId;
    plot.statue = 0;
    SceneView.me.farms.getValue(plot.farmId)?.setData(plot);
  }

  /** The request has left. */
  wait(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    this.timer = TimeMgr.me.setTimeOut(this.takeBack, this, REPLY_TIME);
  }

  planted(plot: FarmInfo): void {
    this.plots.delete(plot);
  }

  takeBack(): void {
    const plots = [...this.plots];
    this.forget();
    for (const plot of plots) {
      plot.itemId = 0;
      SceneView.me.farms.getValue(plot.farmId)?.setData(plot);
    }
  }

  /** The records show another garden now. */
  forget(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    this.plots.clear();
  }
}
