import { TimeMgr } from '../../core/framework/time/timeMgr';
import { Mgr } from '../../core/session/locator/mgr';
import type { FarmInfo } from './farmInfo';

/** A request without a reply counts as refused after this. */
const REPLY_TIME = 3000;

/** Free plots that show a seed before the server has planted it. What it doesn't plant is taken away again. */
export class Sowing {
  /** The server hasn't been asked for these yet. */
  private readonly shown = new Set<FarmInfo>();
  private readonly asked = new Set<FarmInfo>();
  private timer = 0;

  show(plot: FarmInfo, flowerId: number): void {
    this.shown.add(plot);
    plot.itemId = flowerId;
    plot.status = 0;
    Mgr.sceneView.farms.getValue(plot.farmId)?.setData(plot);
  }

  /** The request has left. One before it may have been lost with the connection. */
  wait(): void {
    for (const plot of this.shown) this.asked.add(plot);
    this.shown.clear();
    TimeMgr.me.clearTimeOut(this.timer);
    this.timer = TimeMgr.me.setTimeOut(this.end, this, REPLY_TIME);
  }

  planted(plot: FarmInfo): void {
    this.asked.delete(plot);
  }

  /** The reply has come, or won't come any more. */
  end(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    empty(this.asked);
  }

  /** The server won't be asked. */
  takeBack(): void {
    empty(this.shown);
  }

  /** The records show another garden now. */
  forget(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    this.shown.clear();
    this.asked.clear();
  }
}

function empty(plots: Set<FarmInfo>): void {
  for (const plot of plots) {
    plot.itemId = 0;
    Mgr.sceneView.farms.getValue(plot.farmId)?.setData(plot);
  }
  plots.clear();
}
