import { LeagueData } from '../league/leagueData';
import type { S_GUILD } from '../net/messages';
import { Chat } from './model/chat';
import { Donation } from './model/donation';
import { Election } from './model/election';
import { GuildLists } from './model/guildList';
import { type AllOf, addMethods, begin } from './model/joined';
import { LevelUp } from './model/levelUp';
import { Members } from './model/members';
import { Orders } from './model/orders';
import { OwnGuild } from './model/ownGuild';
import { Pots } from './model/pots';
import { Sharing } from './model/sharing';
import { Shop } from './model/shop';

/** What belongs to the guild: another guild begins with new ones. */
const ofGuild = [OwnGuild, Members, LevelUp, Election, Chat, Donation, Orders, Pots, Sharing, Shop] as const;
const parts = [...ofGuild, GuildLists] as const;

/** The base has the fields and methods of all parts. */
const Parts = LeagueData as unknown as new (name: string) => LeagueData & AllOf<typeof parts>;

/** The player's guild with all that is known of it, and its league. */
export class GuildData extends Parts {
  constructor(name: string) {
    super(name);
    begin(this, parts);
  }

  /** Answers whether it is another guild than before. Without one, nothing is known of any. */
  parseInfo(reply: S_GUILD): boolean {
    const { guildInfo, info, other, upgradeInfo } = reply;
    const isOther = (guildInfo?.guildId ?? 0) !== this.Info.Id;
    if (isOther) {
      begin(this, ofGuild);
      this.emptyLeague();
    }
    if (!guildInfo) return isOther;
    this.parseOwn(reply);
    if (info) this.parseShareUnlocked(guildInfo);
    this.parseDonateTimes(other);
    this.parseUpgradeInfo(upgradeInfo);
    this.CanElection = reply.isCanElection;
    this.ElectionTime = reply.electionEndTime;
    return isOther;
  }
}
addMethods(GuildData, parts);
