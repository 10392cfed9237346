import { serverTime } from '../../../core/framework/time/serverTime';
import type { S_GUILD_APPLY_LIST, S_GUILD_LOG, S_GUILD_MEMBER } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { filled } from '../../../core/session/records/filled';
import { cachePlayer } from '../../../core/session/records/playerRecord';
import { GuildMemberType, mostOf } from '../rules/positions';
import { LogInfo } from './logInfo';
import { MemberInfo } from './memberInfo';

/** The guild's members, who would like to be one, and what happened to them. */
export class Members {
  memberList: MemberInfo[] = [];
  /** How many of them hold each position. */
  levelCount = new Map<number, number>();
  /** The guild's own titles for the positions. */
  levelName = new Map<number, string>();
  /** Ids of the players who wait to be admitted. */
  applyList: number[] = [];
  memberLogList: LogInfo[] = [];

  parseMemberList({ member, userInfo, friendIds }: S_GUILD_MEMBER): void {
    this.levelCount = new Map();
    this.memberList = member.map((one) => filled(MemberInfo, one));
    for (const { level } of this.memberList) this.countMembers(level, 1);
    for (const user of userInfo) cachePlayer(user);
    for (const id of friendIds) Mgr.data.Main.addFriend(id);
  }

  /** How many members may hold a position. */
  mostOf(position: number): number {
    return mostOf(position, Mgr.cfg.row('GuildLevel', Mgr.data.Guild.info.level));
  }

  /** There are so many more, or less, of a position. */
  countMembers(position: number, change: number): void {
    this.levelCount.set(position, Math.max(0, (this.levelCount.get(position) ?? 0) + change));
  }

  addNewMember(userId: number): void {
    const ordinary = GuildMemberType.Member;
    this.memberList.push(
      Object.assign(new MemberInfo(), { id: userId, level: ordinary, money: 0, time: serverTime() }),
    );
  }

  parseApplyList({ list }: S_GUILD_APPLY_LIST): void {
    this.applyList = list.map(({ userId }) => userId);
    for (const user of list) cachePlayer(user);
  }

  parseMemberLog({ list }: S_GUILD_LOG): void {
    this.memberLogList = list.map((line) => filled(LogInfo, line));
  }
}
