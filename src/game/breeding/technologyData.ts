import { ActAndFunType } from '../../core/config/ids';
import { Avatar, MapUnit } from '../../core/config/mapIds';
import { serverTime } from '../../core/framework/time/serverTime';
import { TimeUtil } from '../../core/framework/time/timeUtil';
import type { CultivateResearch } from '../../core/net/messages';
import { Mgr } from '../../core/session/locator/mgr';

const RIPE = 1;

/** The research on the six technology plots. */
export class TechnologyData {
  /** What the research asks for; 0 while nothing is offered. */
  targetId = 0;
  luck = 0;
  /** What it yields. */
  flowerId = 0;
  flowerCount = 0;
  /** Until then no target is shown. */
  time = 0;
  /** When the target changes. */
  freshTime = 0;
  /** When the server is asked how the research stands. */
  askTime: number = TimeUtil.maxTime;
  /** The result stands ripe on the plots. */
  status = false;
  /** A harvest waits for its reply. */
  isHarvesting = false;
  /** The plots are drawn anew when it comes. */
  isUpdateTechFarm = false;

  parseData(research: CultivateResearch): void {
    this.targetId = research.itemId;
    this.luck = research.luckNum;
    this.flowerId = research.flowerId;
    this.flowerCount = research.flowerNum;
    this.time = research.researchTime;
    this.freshTime = research.refreshTime;
    this.status = research.status === RIPE;
    Mgr.sceneView.getNpc(MapUnit.Researcher)?.updateIcon();
    this.updateAskTime();
  }

  /** The target shows over the building. */
  get canShow(): boolean {
    return !this.status && this.targetId !== 0 && serverTime() >= this.time;
  }

  updateAskTime(): void {
    const isOpen = Mgr.way.checkOpen(ActAndFunType.Technology) && Mgr.actor.known.isUnlock(Avatar.Researcher);
    if (this.status || !isOpen) this.askTime = TimeUtil.maxTime;
    else if (this.targetId === 0) this.askTime = 0;
    else this.askTime = serverTime() < this.time ? this.time : this.freshTime;
  }
}
