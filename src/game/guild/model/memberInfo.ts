import type { MEMBER } from '../../../core/net/messages';

const ORDINARY_MEMBER = 4;

/** A member of the guild. */
export class MemberInfo {
  id = 0;
  /** 1 leader, 2 deputy, 3 elite, 4 member. */
  level = 0;
  /** What the member has given. */
  money = 0;
  /** When the member joined. */
  time = 0;

  setData(member: MEMBER): void {
    this.id = member.userId;
    this.level = member.position || ORDINARY_MEMBER;
    this.money = member.money;
    this.time = member.time;
  }
}
