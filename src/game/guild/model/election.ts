import type { S_GUILD_ELECTION_MEMBER } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { filled } from '../../../core/session/records/filled';
import { cachePlayer } from '../../../core/session/records/playerRecord';
import { MemberInfo } from './memberInfo';

/** Members may elect another leader when theirs has been away for long. */
export class Election {
  /** One may be started. */
  canElection = false;
  /** When the running one ends (ms); 0 while there is none. */
  electionTime = 0;
  electionList: MemberInfo[] = [];

  parseElectionData({ member, userInfo }: S_GUILD_ELECTION_MEMBER): void {
    this.electionList = member.map((one) => filled(MemberInfo, one));
    for (const user of userInfo) cachePlayer(user);
  }

  isJoinElection(): boolean {
    return this.electionList.some(({ id }) => id === Mgr.data.User.userId);
  }
}
