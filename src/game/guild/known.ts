import type { S_GUILD } from '../../core/net/messages';
import { Mgr } from '../../core/session/locator/mgr';
import { GuildInfo } from './guildInfo';
import { LeagueData } from './league/leagueData';
import { Buying } from './model/buying';
import { Chat } from './model/chat';
import { Donation } from './model/donation';
import { Election } from './model/election';
import { FlowerStore } from './model/flowerStore';
import { LevelUp } from './model/levelUp';
import { Members } from './model/members';
import { Orders } from './model/orders';
import { Pots } from './model/pots';
import { Sharing } from './model/sharing';
import { Shop } from './model/shop';
import { GuildMemberType } from './rules/positions';

/** What the screens know of a guild: another one begins with new ones. */
export function newParts(): void {
  const { Guild } = Mgr.data;
  Guild.members = new Members();
  Guild.levelUp = new LevelUp();
  Guild.election = new Election();
  Guild.donation = new Donation();
  Guild.orders = new Orders();
  Guild.pots = new Pots();
  Guild.sharing = new Sharing();
  Guild.buying = new Buying();
  Guild.storage = new FlowerStore();
  Guild.shop = new Shop();
}

/** Nothing is known of any guild. */
export function forgetGuild(): void {
  const { Guild } = Mgr.data;
  // What the login told of the league belongs to the first guild that is heard of.
  if (Guild.info.id !== 0) Guild.league = new LeagueData();
  Guild.info = new GuildInfo();
  Guild.myLevel = GuildMemberType.Member;
  Guild.myMoney = undefined;
  Guild.myInTime = 0;
  Guild.chat = new Chat();
  newParts();
}

/** Answers whether it is another guild than before. Without one, nothing is known of any. */
export function parseInfo(reply: S_GUILD): boolean {
  const { guildInfo, info } = reply;
  const { Guild } = Mgr.data;
  const isOther = (guildInfo?.guildId ?? 0) !== Guild.info.id;
  if (isOther) forgetGuild();
  if (!guildInfo) return isOther;
  Guild.info.setData(guildInfo, true);
  Guild.myLevel = info?.position || GuildMemberType.Member;
  Guild.myMoney = info?.money ?? 0;
  Guild.myInTime = info?.time ?? 0;
  if (info) Guild.sharing.parseShareUnlocked(guildInfo);
  Guild.members.levelName = new Map(reply.positionNameList.map(({ position, name }) => [position, name]));
  Guild.donation.myDonateTimes = reply.other?.myDonate ?? 0;
  Guild.levelUp.parseUpgradeInfo(reply.upgradeInfo);
  Guild.election.canElection = reply.isCanElection;
  Guild.election.electionTime = reply.electionEndTime;
  return isOther;
}
