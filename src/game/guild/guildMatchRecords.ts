import { Config } from '../../core/config/constants';
import { jsonMap } from '../../core/framework/text/json';
import { serverTime } from '../../core/framework/time/serverTime';
import type { BED, BED_LOG, HIRE, MEMBER_DATA } from '../../core/net/messages';
import { Mgr } from '../../core/session/locator/mgr';
import { whole } from '../../core/session/records/numbers';
import { bedLasts, bedPoints, bedUsed } from './league/rules';

/** How a member stands in the guild league. */
export class GuildMatchMemberInfo {
  id = 0;
  point = 0;
  /** Place on the board of the task that the member has taken. */
  taskIndex = 0;
  count = 0;
  /** Tasks bought beyond the free ones. */
  buyCount = 0;

  setData(member: MEMBER_DATA): void {
    this.id = member.userId;
    this.point = member.point;
    this.taskIndex = member.nowTask;
    this.count = member.progress;
    this.buyCount = member.buyTaskNum;
  }
}

/** A hired helper of the guild league. */
export class GuildMatchHireInfo {
  id = 0;
  time = 0;
  /** The hire begins anew when it ends. */
  isAuto = false;
  endTime = 0;

  setData(hire: HIRE): void {
    this.id = hire.hireId;
    this.time = hire.duration;
    this.isAuto = hire.isAutoRenewal === 1;
    this.endTime = hire.endTime;
  }

  /** He has begun when one hears of him, whatever the device's clock says. */
  get isActive(): boolean {
    return serverTime() < this.endTime;
  }
}

/** A bed on which one member at a time turns arrangements into league points. */
export class GuildMatchFlowerInfo {
  index = 0;
  /** The member who uses it; 0 while it is free. */
  id = 0;
  startTime = 0;
  endTime = 0;

  setData(bed: BED): void {
    this.index = bed.pos;
    this.id = bed.userId;
    this.startTime = bed.startTime;
    this.endTime = bed.endTime;
  }

  /** The player puts arrangements on it. */
  up(): void {
    this.id = Mgr.data.User.userId;
    this.startTime = serverTime();
    this.endTime = this.startTime + bedLasts(this.num, Config.MatchOther);
  }

  down(): void {
    this.id = 0;
    this.startTime = 0;
    this.endTime = 0;
  }

  get isDoing(): boolean {
    return this.id !== 0 && serverTime() < this.endTime;
  }

  get isMy(): boolean {
    return this.isDoing && this.id === Mgr.data.User.userId;
  }

  /** League points earned so far; only whole periods count. */
  get rewardCount(): number {
    const arrangement = Mgr.cfg.row('GuildCompetitionBed', this.index)?.ikebanaId ?? 0;
    const used = bedUsed(serverTime() - this.startTime, this.num, Config.MatchOther);
    return bedPoints(used, Mgr.cfg.row('Ikebana', arrangement)?.integral ?? 0);
  }

  /** How many arrangements it takes. */
  private get num(): number {
    return Mgr.cfg.row('GuildCompetitionBed', this.index)?.num ?? 0;
  }
}

/** What happened on a bed. */
export class GuildMatchFlowerLogInfo {
  type = 0;
  time = 0;
  name = '';
  index = 0;
  gold = 0;
  point = 0;

  setData(line: BED_LOG): void {
    const params = jsonMap(line.params);
    this.type = line.type;
    this.time = line.time;
    this.name = line.name;
    this.index = whole(params.pos);
    this.gold = whole(params.gold);
    this.point = whole(params.integral);
  }
}
