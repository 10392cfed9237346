import { Config } from '../../../core/config/constants';
import { serverTime } from '../../../core/framework/time/serverTime';
import type { guildCompetition } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { goldenCount, goldenPrice, taskPoints } from './rules';

const GOLD = 1;
const UPGRADED = 1;

/** One place of the guild's task board, with the task that stands there. */
export class GuildMatchTaskInfo {
  Index = 0;
  TaskId = 0;
  /** Of what; 0 for anything. */
  TargetId = 0;
  isGold = false;
  Count = 0;
  progress = 0;
  /** The place is empty until then. */
  CDTime = 0;
  /** How long the holder has (s). */
  Time = 0;
  /** The holder; 0 while it is free. */
  Id = 0;
  EndTime = 0;
  GetTime = 0;
  isUp = false;

  setData(task: guildCompetition.TASK): void {
    this.Index = task.pos;
    this.TaskId = task.taskId;
    this.TargetId = task.itemId;
    this.isGold = task.type === GOLD;
    this.Count = task.needProcess;
    this.progress = task.process;
    this.CDTime = task.cdTime;
    this.Time = task.timeRange;
    this.Id = task.userId;
    this.EndTime = task.endTime;
    this.GetTime = task.handleTime;
    this.isUp = task.isUpgrade === UPGRADED;
  }

  get IsActive(): boolean {
    return this.Id !== 0 && serverTime() < this.EndTime;
  }

  get isComplete(): boolean {
    return this.progress >= this.Count;
  }

  /** Never more than is asked for. */
  get FinishCount(): number {
    return Math.min(this.progress, this.Count);
  }

  get canShow(): boolean {
    return serverTime() >= this.CDTime;
  }

  get RewardCount(): number {
    return taskPoints(this.Count, this.score);
  }

  get UpgradeCount(): number {
    return goldenCount(this.Count, this.factor);
  }

  get UpgradeRewardCount(): number {
    return taskPoints(this.UpgradeCount, this.score);
  }

  /** In diamonds. */
  get UpgradeCost(): number {
    return this.isGold ? 0 : goldenPrice(this.Count, this.factor, this.score, Config.MatchOther.goldenNum);
  }

  private get score(): number {
    return Mgr.cfg.row('GuildCompetitionTask', this.TaskId)?.score ?? 0;
  }

  private get factor(): number {
    return Mgr.cfg.row('GuildCompetitionRank', Mgr.data.Guild.Info.Rank)?.goldenRequireNum ?? 1;
  }
}
