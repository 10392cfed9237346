import type { Draft, GUILD_INFO, GUILD_UPGRADE, Messages } from '../../../src/core/net/messages';
import type { Player } from '../player';
import { donationsOf } from './donations';
import { electionOf, levelUp } from './growth';
import { about, type Guild, members } from './guild';
import { guildOf, memberOf, tellMembers } from './membership';

/** How everybody sees a guild. */
export function guildInfo(guild: Guild): Draft<GUILD_INFO> {
  const { joinApprove, condition, shareBoxes, titles: _titles, ...rest } = about(guild);
  return {
    ...rest,
    guildId: guild.id,
    num: members(guild).length,
    requirement: condition,
    lang: 1,
    joinApprove: joinApprove ? 1 : 0,
    shareBox: JSON.stringify(shareBoxes),
  };
}

/** The level-up that was begun last, as the client reads it. */
export function upgradeInfo(guild: Guild): Draft<GUILD_UPGRADE> {
  const { reward, begun, ends, joined, rewarded } = levelUp(guild);
  return {
    guildId: guild.id,
    num: reward,
    commitTime: begun,
    completionTime: ends,
    joinUserIds: joined.join('|'),
    getRewardUserIds: rewarded.join('|'),
  };
}

/** A player's guild; without one, nothing is told of any. */
export function ownGuildInfo(player: Player): Draft<Messages['S_GUILD']> {
  const guild = guildOf(player);
  if (!guild) return {};
  return {
    guildInfo: guildInfo(guild),
    info: memberOf(guild, player.id),
    positionNameList: Object.entries(about(guild).titles).map(([position, name]) => ({
      position: Number(position),
      name,
    })),
    other: donationsOf(player, guild),
    upgradeInfo: upgradeInfo(guild),
    ...electionOf(guild),
  };
}

/** All who are connected hear how their guild stands. */
export const tellGuild = (guild: Guild): void => tellMembers(guild, 'S_GUILD', ownGuildInfo);
/** The same for one player, who may just have left. */
export const tellOwnGuild = (player: Player): void =>
  player.game.afterwards(() => player.connection?.push('S_GUILD', ownGuildInfo(player)));
