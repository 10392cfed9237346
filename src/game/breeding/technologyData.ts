import { ActAndFunType } from '../../core/config/ids';
import { MapUnit } from '../../core/config/mapIds';
import { serverTime } from '../../core/framework/time/serverTime';
import { TimeUtil } from '../../core/framework/time/timeUtil';
import type { CultivateResearch } from '../../core/net/messages';
import { Mgr } from '../../core/session/locator/mgr';

const RESEARCHER_AVATAR = 'npc_08';
const RIPE = 1;

/** The research on the six technology plots. */
export class TechnologyData {
  /** What the research asks for; 0 while nothing is offered. */
  TargetId = 0;
  Luck = 0;
  /** What it yields. */
  FlowerId = 0;
  FlowerCount = 0;
  /** Until then no target is shown. */
  Time = 0;
  /** When the target changes. */
  FreshTime = 0;
  /** The result stands ripe on the plots. */
  Status = false;
  /** A harvest waits for its reply. */
  IsHarvesting = false;
  /** The plots are drawn anew when it comes. */
  IsUpdateTechFarm = false;

  parseData(research: CultivateResearch): void {
    this.TargetId = research.itemId;
    this.Luck = research.luckNum;
    this.FlowerId = research.flowerId;
    this.FlowerCount = research.flowerNum;
    this.Time = research.researchTime;
    this.FreshTime = research.refreshTime;
    this.Status = research.status === RIPE;
    Mgr.sceneView.getNpc(MapUnit.Researcher)?.updateIcon();
    Mgr.timer.refreshTechTimer();
  }

  /** The target shows over the building. */
  get canShow(): boolean {
    return !this.Status && this.TargetId !== 0 && serverTime() >= this.Time;
  }

  /** When the server is asked how the research stands. */
  get NextUpdateTime(): number {
    const isOpen = Mgr.way.CheckOpen(ActAndFunType.Technology) && Mgr.actor.IsUnlock(RESEARCHER_AVATAR);
    if (this.Status || !isOpen) return TimeUtil.Max_Time;
    if (this.TargetId === 0) return 0;
    return serverTime() < this.Time ? this.Time : this.FreshTime;
  }
}
