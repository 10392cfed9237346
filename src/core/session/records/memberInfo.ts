import type { MEMBER } from '../../net/messages';

const ORDINARY_MEMBER = 4;

/** A member of the guild. The limited gifts use its `Id` and `Time` for a gift and its end. */
export class MemberInfo {
  Id = 0;
  /** 1 leader, 2 deputy, 3 elite, 4 member. */
  Level = 0;
  /** What the member has given. */
  Money = 0;
  /** When the member joined. */
  Time = 0;

  setData(member: MEMBER): void {
    this.Id = member.userId;
    this.Level = member.position || ORDINARY_MEMBER;
    this.Money = member.money;
    this.Time = member.time;
  }
}
