import { Mgr } from '../../core/session/locator/mgr';
import { BaseData } from '../../core/ui/mvc/baseData';
import { GuildInfo } from './guildInfo';
import { LeagueData } from './league/leagueData';
import type { Buying } from './model/buying';
import { Chat } from './model/chat';
import type { Donation } from './model/donation';
import type { Election } from './model/election';
import type { FlowerStore } from './model/flowerStore';
import { Joining } from './model/joining';
import type { LevelUp } from './model/levelUp';
import type { Members } from './model/members';
import type { Orders } from './model/orders';
import type { Pots } from './model/pots';
import type { Sharing } from './model/sharing';
import type { Shop } from './model/shop';
import { GuildMemberType, grants, type Right } from './rules/positions';

/** The player's guild, what he is in it, and all that is known of it. */
export class GuildData extends BaseData {
  info = new GuildInfo();
  /** His position, a `GuildMemberType`. */
  myLevel: number = GuildMemberType.Member;
  /** What he may spend; unset until the guild is known. */
  myMoney: number | undefined = undefined;
  /** When he joined (ms). */
  myInTime = 0;

  league = new LeagueData();
  chat = new Chat();

  // What only the guild's screens ask for comes with them: see `newParts`.
  members!: Members;
  levelUp!: LevelUp;
  election!: Election;
  donation!: Donation;
  orders!: Orders;
  pots!: Pots;
  sharing!: Sharing;
  buying!: Buying;
  storage!: FlowerStore;
  shop!: Shop;

  // What stays his own, whatever guild he is in.
  readonly joining = new Joining();
  /** The paid refresh of league tasks that he has chosen, 1 to 3. */
  matchFreshType = 1;
  /** He is on his way to the league: the guild's house opens it with the next answer. */
  isLeagueNext = false;

  /** What his position lets him do. */
  may(right: Right): boolean {
    return grants(Mgr.cfg.row('GuildPermission', this.myLevel), right);
  }
}
