import { Config } from '../../../core/config/constants';
import { serverTime } from '../../../core/framework/time/serverTime';
import type { guildCompetition } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { goldenCount, goldenPrice, taskPoints } from './rules';

const GOLD = 1;
const UPGRADED = 1;

/** One place of the guild's task board, with the task that stands there. */
export class GuildMatchTaskInfo {
  index = 0;
  taskId = 0;
  /** Of what; 0 for anything. */
  targetId = 0;
  isGold = false;
  count = 0;
  progress = 0;
  /** The place is empty until then. */
  cdTime = 0;
  /** How long the holder has (s). */
  time = 0;
  /** The holder; 0 while it is free. */
  id = 0;
  endTime = 0;
  isUp = false;

  setData(task: guildCompetition.TASK): void {
    this.index = task.pos;
    this.taskId = task.taskId;
    this.targetId = task.itemId;
    this.isGold = task.type === GOLD;
    this.count = task.needProcess;
    this.progress = task.process;
    this.cdTime = task.cdTime;
    this.time = task.timeRange;
    this.id = task.userId;
    this.endTime = task.endTime;
    this.isUp = task.isUpgrade === UPGRADED;
  }

  get isActive(): boolean {
    return this.id !== 0 && serverTime() < this.endTime;
  }

  get isComplete(): boolean {
    return this.progress >= this.count;
  }

  /** Never more than is asked for. */
  get finishCount(): number {
    return Math.min(this.progress, this.count);
  }

  /** It has come to its place. */
  get isThere(): boolean {
    return serverTime() >= this.cdTime;
  }

  get rewardCount(): number {
    return taskPoints(this.count, this.score);
  }

  get upgradeCount(): number {
    return goldenCount(this.count, this.factor);
  }

  get upgradeRewardCount(): number {
    return taskPoints(this.upgradeCount, this.score);
  }

  /** In diamonds. */
  get upgradeCost(): number {
    return this.isGold ? 0 : goldenPrice(this.count, this.factor, this.score, Config.MatchOther.goldenNum);
  }

  private get score(): number {
    return Mgr.cfg.row('GuildCompetitionTask', this.taskId)?.score ?? 0;
  }

  private get factor(): number {
    return Mgr.cfg.row('GuildCompetitionRank', Mgr.data.Guild.info.rank)?.goldenRequireNum ?? 1;
  }
}
