import { guildLetter } from '../../../content/tables/letters';
import { diamond } from '../../../content/tables/rows';
import { GuildMemberType } from '../../../src/game/guild/rules/positions';
import { sendLetter } from '../letters';
import { about, type Guild, guildPart, type Member, members } from './guild';
import { memberOf, others } from './membership';

/** The level-up that was begun last: it takes a while, and whoever joins it is rewarded. */
export const levelUp = guildPart('levelUp', () => ({
  /** What each who has joined gets (diamonds). */
  reward: 0,
  begun: 0,
  ends: 0,
  joined: [] as number[],
  rewarded: [] as number[],
  /** The new level is reached. */
  isDone: true,
}));
export const isGrowing = (guild: Guild): boolean => !levelUp(guild).isDone;

/** The diamonds that the last level-up has brought a member, and that he has yet to take. */
export function owedTo(guild: Guild, { userId, time }: Member): number {
  const { begun, joined, rewarded, reward, isDone } = levelUp(guild);
  if (!isDone || time >= begun || rewarded.includes(userId)) return 0;
  const before = guild.game.tables.row('GuildLevel', about(guild).level - 1);
  return joined.includes(userId) ? reward : (before?.upgradeDiamondNum ?? 0);
}

/** Nobody can take the reward any more: it comes by mail. */
export function mailRewards(guild: Guild, list: readonly Member[] = members(guild)): void {
  for (const member of list) {
    const owed = owedTo(guild, member);
    const player = guild.game.player(member.userId);
    if (!owed || !player) continue;
    levelUp(guild).rewarded.push(member.userId);
    sendLetter(player, { ...guildLetter('risen', about(guild).name), items: [diamond(owed)] });
  }
}

/** Candidates in the order in which they stood; none runs while `ends` is 0. */
export const election = guildPart('election', () => ({ ends: 0, candidates: [] as number[] }));

/** Long without a word from its leader, a guild may choose another (ms). */
const LEADER_AWAY = 3 * 86_400_000;
export function electionOf(guild: Guild) {
  const { ends } = election(guild);
  return { isCanElection: !ends && isLeaderAway(guild), electionEndTime: ends };
}
export const leaderOf = (guild: Guild): Member | undefined =>
  members(guild).find(({ position }) => position === GuildMemberType.Leader);
const seen = guildPart('leader', ({ game }) => ({ seen: game.now }));
export const leaderSeen = (guild: Guild): void => void (seen(guild).seen = guild.game.now);
const isLeaderAway = (guild: Guild): boolean => {
  const { notLoggedIn } = others(guild.game);
  return guild.game.now - seen(guild).seen > (notLoggedIn * 86_400_000 || LEADER_AWAY);
};

/** The largest contribution wins, and among equals who stood first. */
export function winnerOf(guild: Guild): Member | undefined {
  const candidates = election(guild).candidates.flatMap((id) => memberOf(guild, id) ?? []);
  return candidates.reduce<Member | undefined>(
    (best, one) => (best && best.money >= one.money ? best : one),
    undefined,
  );
}

/** Somebody else leads; the one before him becomes a member. */
export function crown(guild: Guild, next: Member): void {
  const before = leaderOf(guild);
  if (before) before.position = GuildMemberType.Member;
  next.position = GuildMemberType.Leader;
  leaderSeen(guild);
}

export const canGrow = (guild: Guild): boolean => {
  const { level, exp, money } = about(guild);
  const { tables } = guild.game;
  const row = tables.row('GuildLevel', level);
  return !!row && !!tables.row('GuildLevel', level + 1) && exp >= row.exp && money >= row.money;
};
