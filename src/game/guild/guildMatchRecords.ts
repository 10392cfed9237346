import { Config } from '../../core/config/constants';
import { jsonMap } from '../../core/framework/text/json';
import { serverTime } from '../../core/framework/time/serverTime';
import type { BED, BED_LOG, HIRE, MEMBER_DATA } from '../../core/net/messages';
import { Mgr } from '../../core/session/locator/mgr';
import { whole } from '../../core/session/records/numbers';
import { bedLasts, bedPoints, bedUsed } from './league/rules';

/** How a member stands in the guild league. */
export class GuildMatchMemberInfo {
  Id = 0;
  Point = 0;
  /** Place on the board of the task that the member has taken. */
  TaskIndex = 0;
  Count = 0;
  /** Tasks bought beyond the free ones. */
  BuyCount = 0;

  setData(member: MEMBER_DATA): void {
    this.Id = member.userId;
    this.Point = member.point;
    this.TaskIndex = member.nowTask;
    this.Count = member.progress;
    this.BuyCount = member.buyTaskNum;
  }
}

/** A hired helper of the guild league. */
export class GuildMatchHireInfo {
  Id = 0;
  Time = 0;
  /** The hire begins anew when it ends. */
  IsAuto = false;
  StartTime = 0;
  EndTime = 0;

  setData(hire: HIRE): void {
    this.Id = hire.hireId;
    this.Time = hire.duration;
    this.IsAuto = hire.isAutoRenewal === 1;
    this.StartTime = hire.startTime;
    this.EndTime = hire.endTime;
  }

  get IsActive(): boolean {
    const now = serverTime();
    return this.StartTime < now && now < this.EndTime;
  }
}

/** A bed on which one member at a time turns arrangements into league points. */
export class GuildMatchFlowerInfo {
  Index = 0;
  /** The member who uses it; 0 while it is free. */
  Id = 0;
  StartTime = 0;
  EndTime = 0;

  setData(bed: BED): void {
    this.Index = bed.pos;
    this.Id = bed.userId;
    this.StartTime = bed.startTime;
    this.EndTime = bed.endTime;
  }

  /** The player puts arrangements on it. */
  Up(): void {
    this.Id = Mgr.data.User.UserId;
    this.StartTime = serverTime();
    this.EndTime = this.StartTime + bedLasts(this.num, Config.MatchOther);
  }

  Down(): void {
    this.Id = 0;
    this.StartTime = 0;
    this.EndTime = 0;
  }

  get IsDoing(): boolean {
    return this.Id !== 0 && serverTime() < this.EndTime;
  }

  get IsMy(): boolean {
    return this.IsDoing && this.Id === Mgr.data.User.UserId;
  }

  /** League points earned so far; only whole periods count. */
  get RewardCount(): number {
    const arrangement = Mgr.cfg.row('GuildCompetitionBed', this.Index)?.ikebanaId ?? 0;
    const used = bedUsed(serverTime() - this.StartTime, this.num, Config.MatchOther);
    return bedPoints(used, Mgr.cfg.row('Ikebana', arrangement)?.integral ?? 0);
  }

  /** How many arrangements it takes. */
  private get num(): number {
    return Mgr.cfg.row('GuildCompetitionBed', this.Index)?.num ?? 0;
  }
}

/** What happened on a bed. */
export class GuildMatchFlowerLogInfo {
  Type = 0;
  Time = 0;
  Id = 0;
  Name = '';
  Index = 0;
  Gold = 0;
  Point = 0;

  setData(line: BED_LOG): void {
    const params = jsonMap(line.params);
    this.Type = line.type;
    this.Time = line.time;
    this.Id = line.userId;
    this.Name = line.name;
    this.Index = whole(params.pos);
    this.Gold = whole(params.gold);
    this.Point = whole(params.integral);
  }
}
