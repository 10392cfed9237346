import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import type {
  BED,
  COMPETITION_LOG,
  guildCompetition,
  MY_TASK,
  S_GUILD_COMPETITION,
  S_GUILD_COMPETITION_BED,
  S_GUILD_COMPETITION_BED_LOG,
  S_GUILD_COMPETITION_HIRE,
  S_GUILD_COMPETITION_HIRE_CHANGE,
  S_GUILD_COMPETITION_HIRE_LIST,
  S_GUILD_COMPETITION_LOG,
  S_GUILD_COMPETITION_MEMBER,
  S_GUILD_COMPETITION_TASK,
} from '../../../core/net/messages';
import { controllers } from '../../../core/session/controller/controllers';
import { countsWork } from '../../../core/session/events/taskRules';
import { Mgr } from '../../../core/session/locator/mgr';
import { filled } from '../../../core/session/records/filled';
import { cachePlayer } from '../../../core/session/records/playerRecord';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { GuildCmd } from '../../../core/ui/notify/names';
import { services } from '../../../core/ui/services';
import {
  GuildMatchFlowerInfo,
  GuildMatchFlowerLogInfo,
  GuildMatchHireInfo,
  GuildMatchMemberInfo,
} from '../guildMatchRecords';
import { GuildMatchInfo } from './leagueGuild';
import { GuildMatchTaskInfo } from './leagueTask';
import { isWithin } from './rules';

const NEVER = TimeUtil.maxTime;
/** So long (ms) the times of a battle may be on their way. */
const PATIENCE = 10_000;

/** What the player knows of his guild's league. */
export class LeagueData {
  MatchList: GuildMatchInfo[] = [];
  MatchHistory = new Map<number, number>();
  MatchHightestPoint = 0;
  MatchBattleStartTime = 0;
  MatchBattleEndTime = 0;
  MatchNextStartTime = 0;
  MatchRestStartTime = 0;
  MatchRestEndTime = 0;
  MatchReadyStartTime = 0;
  MatchReadyEndTime = 0;
  /** Keys that wait to be claimed. */
  MatchFlagCanGet = 0;
  readonly MatchSelfInfo = new GuildMatchMemberInfo();
  /** The season's head frame waits to be handed over; when it expires. */
  LastRankRewardTime = 0;
  /** A battle ran at login. Until the server tells its times, that counts. */
  LoginBattle = false;
  /** When the times of the next battle are asked for (ms); at once in another guild. */
  private askTime = 0;

  MatchTasks = new Map<number, GuildMatchTaskInfo>();
  /** No task may be given up before. */
  MatchGiveUpTime = 0;
  MatchMemberList: GuildMatchMemberInfo[] = [];
  MatchTaskLogs: COMPETITION_LOG[] = [];

  MyHire = new Map<number, GuildMatchHireInfo>();
  /** When the first of the hired helpers leaves. */
  private hireEnd: number = NEVER;

  MatchFlower = new Map<number, GuildMatchFlowerInfo>();
  /** Beds that the player uses. */
  MatchFlowerCount = 0;
  MatchFlowerLog: GuildMatchFlowerLogInfo[] = [];

  // The season

  parseMatchInfo(reply: S_GUILD_COMPETITION): void {
    const { history, competitionTimes: times, self } = reply;
    this.MatchList = reply.guildList.map((guild) => filled(GuildMatchInfo, guild));
    const counts = [history?.bronze, history?.silver, history?.gold, history?.diamond];
    this.MatchHistory = new Map(counts.map((count = 0, i) => [i + 1, count]));
    this.MatchHightestPoint = history?.highest ?? 0;
    this.MatchBattleStartTime = times?.startTime ?? 0;
    this.MatchBattleEndTime = times?.endTime ?? 0;
    this.MatchNextStartTime = times?.nextStartTime ?? 0;
    this.MatchRestStartTime = times?.restStartTime ?? 0;
    this.MatchRestEndTime = times?.restEndTime ?? 0;
    this.MatchReadyStartTime = times?.readyStartTime ?? 0;
    this.MatchReadyEndTime = times?.readyEndTime ?? 0;
    this.askTime = this.MatchNextStartTime;
    Mgr.data.Guild.info.rank = reply.quality;
    this.MatchFlagCanGet = reply.canRewardFlag;
    if (self) this.MatchSelfInfo.setData(self);
    for (const hire of reply.hireList) this.getMatch(hire.guildId)?.setNPC(hire);
    this.LastRankRewardTime ||= reply.expireTime;
  }

  /** The next battle is on the main screen also for those who don't look at the league. A lost answer is asked for again. */
  checkBattle(now: number): void {
    if (now < this.askTime || !Mgr.data.User.isJoinGuild || !services.connection.isConnected) return;
    this.askTime = now + PATIENCE;
    controllers.guild.getMatchInfo?.();
  }

  getMatch(guildId: number): GuildMatchInfo | undefined {
    return this.MatchList.find(({ id }) => id === guildId);
  }

  /** Empty while the own guild takes no part. */
  get mySelfMatch(): GuildMatchInfo {
    return this.getMatch(Mgr.data.Guild.info.id) ?? new GuildMatchInfo();
  }

  get isJoinMatch(): boolean {
    return this.getMatch(Mgr.data.Guild.info.id) !== undefined;
  }

  get isBattle(): boolean {
    return isWithin(this.MatchBattleStartTime, this.MatchBattleEndTime, serverTime());
  }

  get isRest(): boolean {
    return isWithin(this.MatchRestStartTime, this.MatchRestEndTime, serverTime());
  }

  get isReady(): boolean {
    return isWithin(this.MatchReadyStartTime, this.MatchReadyEndTime, serverTime());
  }

  getHistory(tier: number): number {
    return this.MatchHistory.get(tier) ?? 0;
  }

  // The task board

  /** The player's own task may have run out while the line was cut. */
  parseMatchTaskInfo(reply: S_GUILD_COMPETITION_TASK): void {
    if (reply.self) this.MatchSelfInfo.setData(reply.self);
    this.MatchTasks = new Map(reply.taskList.map((task) => [task.pos, filled(GuildMatchTaskInfo, task)]));
    for (const user of reply.userInfo) cachePlayer(user);
    this.MatchGiveUpTime = reply.giveCdTime;
  }

  /** The player's own place goes with the records: one that names him is his, one that names another no longer. */
  parseMatchTaskUpdate(task: guildCompetition.TASK): void {
    const known = this.MatchTasks.get(task.pos);
    if (known) known.setData(task);
    else this.MatchTasks.set(task.pos, filled(GuildMatchTaskInfo, task));
    const isMine = task.userId === Mgr.data.User.userId;
    if (isMine) this.MatchSelfInfo.taskIndex = task.pos;
    else if (task.pos === this.MatchSelfInfo.taskIndex) this.MatchSelfInfo.taskIndex = 0;
  }

  parseLoginGuildTask({ inProgress, quality, self, data }: MY_TASK): void {
    this.LoginBattle = inProgress && quality !== 0;
    // Battles begin at midnight. Before, the last one's head frame waits for whoever looks at the league.
    if (Mgr.data.User.isJoinGuild && !this.LoginBattle) this.askTime = TimeUtil.dayZeroTime();
    if (this.LoginBattle) {
      if (self) this.MatchSelfInfo.setData(self);
      if (data) this.parseMatchTaskUpdate(data);
      Mgr.data.Guild.info.rank = quality;
    }
    Edispatch.me.dispatch(GuildCmd.GUILD_MATCH_TASK_UPDATE);
  }

  /** The player has done something: does the task that he holds count it? */
  addTaskValue(counter: number, amount: number, itemId = 0): void {
    const isKnown = this.MatchBattleStartTime !== 0 || this.MatchBattleEndTime !== 0;
    const task = this.getMatchTask(this.MatchSelfInfo.taskIndex);
    if (!task?.isActive || task.isComplete || !(isKnown ? this.isBattle : this.LoginBattle)) return;
    const taskType = Mgr.cfg.row('GuildCompetitionTask', task.taskId)?.taskType ?? 0;
    if (!countsWork({ taskType, itemId: task.targetId }, counter, itemId)) return;
    task.progress += amount;
    Edispatch.me.dispatch(GuildCmd.GUILD_MATCH_TASK_UPDATE);
  }

  getMatchTaskIndex(): number[] {
    return [...this.MatchTasks.keys()];
  }

  getMatchTask(index: number): GuildMatchTaskInfo | undefined {
    return this.MatchTasks.get(index);
  }

  /** Tasks that the player may still hand in this season. */
  get matchLeftTimes(): number {
    return this.matchMaxTimes - this.MatchSelfInfo.count;
  }

  get matchMaxTimes(): number {
    const { rank } = Mgr.data.Guild.info;
    return (Mgr.cfg.row('GuildCompetitionRank', rank)?.taskLimit ?? 0) + this.MatchSelfInfo.buyCount;
  }

  parseMatchMemberInfo({ list }: S_GUILD_COMPETITION_MEMBER): void {
    this.MatchMemberList = list.map((member) => filled(GuildMatchMemberInfo, member));
  }

  getMatchMember(userId: number): GuildMatchMemberInfo | undefined {
    return this.MatchMemberList.find(({ id }) => id === userId);
  }

  parseTaskLog({ list }: S_GUILD_COMPETITION_LOG): void {
    this.MatchTaskLogs = list;
  }

  // Hired helpers

  parseMatchHireList({ list }: S_GUILD_COMPETITION_HIRE_LIST): void {
    this.MyHire = new Map(list.map((hire) => [hire.hireId, filled(GuildMatchHireInfo, hire)]));
    this.updateHireEnd();
  }

  parseMatchHireUpdate({ data }: S_GUILD_COMPETITION_HIRE): void {
    if (data) {
      this.MyHire.set(data.hireId, filled(GuildMatchHireInfo, data));
      this.getMatch(Mgr.data.Guild.info.id)?.addHire(data.hireId);
    }
    this.updateHireEnd();
  }

  parseMatchHireChange({ hireId, isAutoRenewal }: S_GUILD_COMPETITION_HIRE_CHANGE): void {
    const hire = this.getMyHire(hireId);
    if (hire) hire.isAuto = isAutoRenewal === 1;
    this.updateHireEnd();
  }

  getMyHire(hireId: number): GuildMatchHireInfo | undefined {
    return this.MyHire.get(hireId);
  }

  private updateHireEnd(): void {
    this.hireEnd = Math.min(NEVER, ...this.activeHires.map(({ endTime }) => endTime));
  }

  /** One of the helpers leaves: who is there now is asked for once. */
  checkHelpers(now: number): void {
    if (now < this.hireEnd) return;
    this.hireEnd = NEVER;
    controllers.guild.matchHireList?.();
  }

  get hireRewardCount(): number {
    return this.activeHires.reduce((sum, { id }) => sum + (Mgr.cfg.row('GuildCompetitionHire', id)?.point ?? 0), 0);
  }

  private get activeHires(): GuildMatchHireInfo[] {
    return [...this.MyHire.values()].filter(({ isActive }) => isActive);
  }

  // Beds

  /** One that the server hasn't told of is free. */
  getMatchFlower(index: number): GuildMatchFlowerInfo {
    let bed = this.MatchFlower.get(index);
    if (!bed) {
      bed = new GuildMatchFlowerInfo();
      bed.index = index;
      this.MatchFlower.set(index, bed);
    }
    return bed;
  }

  parseMatchFlowerInfo({ list }: S_GUILD_COMPETITION_BED): void {
    this.MatchFlower = new Map(list.map((bed) => [bed.pos, filled(GuildMatchFlowerInfo, bed)]));
    this.countBeds();
  }

  parseMatchFlowerUpDown(isUp: boolean, index: number): void {
    const bed = this.getMatchFlower(index);
    if (isUp) bed.up();
    else bed.down();
    this.countBeds();
  }

  parseMatchFlowerUpdate(bed: BED): void {
    this.getMatchFlower(bed.pos).setData(bed);
    this.countBeds();
  }

  parseMatchFlowerLog({ list }: S_GUILD_COMPETITION_BED_LOG): void {
    this.MatchFlowerLog = list.map((line) => filled(GuildMatchFlowerLogInfo, line));
  }

  private countBeds(): void {
    const { userId } = Mgr.data.User;
    this.MatchFlowerCount = [...this.MatchFlower.values()].filter(({ id }) => id === userId).length;
  }
}
