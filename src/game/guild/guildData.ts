import type { S_GUILD } from '../../core/net/messages';
import type { houses } from './economy/houses';
import { LeagueData } from './league/leagueData';
import { Chat } from './model/chat';
import { Donation } from './model/donation';
import { Election } from './model/election';
import { GuildLists } from './model/guildList';
import { type AllOf, addMethods, begin } from './model/joined';
import { LevelUp } from './model/levelUp';
import { Members } from './model/members';
import { OwnGuild } from './model/ownGuild';
import { Sharing } from './model/sharing';

/** What belongs to the guild: another guild begins with new ones. */
const ofGuild = [OwnGuild, Members, LevelUp, Election, Chat, Donation, Sharing] as const;
const parts = [...ofGuild, GuildLists] as const;
/** What comes with the screens that alone ask for it. */
let later: readonly (new () => object)[] = [];

/** The base has the fields and methods of all parts. */
const Parts = LeagueData as unknown as new (name: string) => LeagueData & AllOf<typeof parts> & AllOf<typeof houses>;

/** The player's guild with all that is known of it, and its league. */
export class GuildData extends Parts {
  constructor(name: string) {
    super(name);
    begin(this, parts);
    begin(this, later);
  }

  /** From now on every guild has these parts as well. */
  static furnish(more: typeof later, guild: GuildData | undefined): void {
    later = more;
    addMethods(GuildData, later);
    if (guild) begin(guild, later);
  }

  /** Nothing is known of any guild. */
  forget(): void {
    // What the login told of the league belongs to the first guild that is heard of.
    if (this.info.id !== 0) this.emptyLeague();
    begin(this, ofGuild);
    begin(this, later);
  }

  /** Answers whether it is another guild than before. Without one, nothing is known of any. */
  parseInfo(reply: S_GUILD): boolean {
    const { guildInfo, info, other, upgradeInfo } = reply;
    const isOther = (guildInfo?.guildId ?? 0) !== this.info.id;
    if (isOther) this.forget();
    if (!guildInfo) return isOther;
    this.parseOwn(reply);
    if (info) this.parseShareUnlocked(guildInfo);
    this.parseDonateTimes(other);
    this.parseUpgradeInfo(upgradeInfo);
    this.canElection = reply.isCanElection;
    this.electionTime = reply.electionEndTime;
    return isOther;
  }
}
addMethods(GuildData, parts);
