import { guildLetter } from '../../../../content/tables/letters';
import { ActAndFunType, ProfileType, TaskType } from '../../../../src/core/config/ids';
import { Answer, Batch, Edit } from '../../../../src/game/guild/rules/membership';
import { GuildMemberType, mostOf, type Right } from '../../../../src/game/guild/rules/positions';
import { area, type Game, profileRecord } from '../../area';
import { crown, isGrowing, leaderOf, leaderSeen, mailRewards, owedTo } from '../../guild/growth';
import { about, type Guild, guildLog, type Member, members, noteLine } from '../../guild/guild';
import {
  addApplicant,
  applicants,
  guildOf,
  isFull,
  join,
  leave,
  levelRow,
  memberOf,
  membership,
  nameOf,
  needRight,
  others,
  ownGuild,
  ownPlace,
  tellApplicants,
  waitsFor,
  withdraw,
} from '../../guild/membership';
import { guildMoney } from '../../guild/money';
import { mailOrders } from '../../guild/orders';
import { guildInfo, ownGuildInfo, tellGuild, tellOwnGuild } from '../../guild/told';
import { closeBeds, mailSeason } from '../../league/season';
import { sendLetter } from '../../letters';
import { isReached } from '../../levels';
import type { Player } from '../../player';
import { Code, distinct, need } from '../../refusal';
import { isClean, isName } from '../../words';
import { usersOf } from '../player/account';
import { countWork } from '../progression/tasks';
import { friendIds } from '../social/friends';
import { foundTownGuilds, isGuest } from './life';

/** How many guilds one is shown at a time, and how many stand in the ranking. */
const OFFERED = 8;
const RANKED = 100;
const APPLICANTS_DOT = 12;

/** A name as a player typed it; refused when nobody could read it, or should. */
function named(game: Game, text: string, limit: 'GuildNameLength' | 'GuildRankLength'): string {
  const name = text.trim();
  need(isName(game, name, limit), Code.name);
  return name;
}
function written(game: Game, text: string, limit: 'GuildConditionLength' | 'GuildNoticeLength'): string {
  need([...text].length <= game.tables.number(limit) && isClean(game, text), Code.name);
  return text;
}

const edits: Readonly<Record<number, [Right, (guild: Guild, value: string, player: Player) => void] | undefined>> = {
  [Edit.name]: [
    'changeName',
    (guild, value, player) => {
      const name = named(guild.game, value, 'GuildNameLength');
      // He was asked once more while the first answer was on its way: it has this name, and is paid for.
      if (name === about(guild).name) return;
      player.bag.pay(others(guild.game).changeNameCost);
      about(guild).name = name;
    },
  ],
  [Edit.notice]: [
    'notice',
    (guild, value) => {
      about(guild).notice = written(guild.game, value, 'GuildNoticeLength');
    },
  ],
  [Edit.joinApprove]: [
    'joinApprove',
    (guild, value) => {
      about(guild).joinApprove = value === '1';
    },
  ],
  [Edit.condition]: [
    'requirement',
    (guild, value) => {
      about(guild).condition = written(guild.game, value, 'GuildConditionLength');
    },
  ],
};

function mayJoin(player: Player): void {
  need(isReached(player, ActAndFunType.Guild), Code.level);
  need(!membership(player).guildId, Code.taken);
}
const asked = (player: Player) => ({
  applyList: waitsFor(player),
  leaveGuildCd: membership(player).free,
});
const byRank = (a: Guild, b: Guild) =>
  about(b).level - about(a).level || about(b).activity - about(a).activity || a.id - b.id;

/**
 * Who goes gets by letter what he has earned and hasn't taken. When nobody stays the guild ends, so its beds are paid before.
 */
function payOff(guild: Guild, list: readonly Member[] = members(guild)): void {
  if (list.length === members(guild).length) closeBeds(guild);
  mailRewards(guild, list);
  for (const { userId } of list) {
    const player = guild.game.player(userId)!;
    mailSeason(guild, player);
    mailOrders(guild, player);
  }
}

function quit(guild: Guild, player: Player): void {
  payOff(guild, [memberOf(guild, player.id)!]);
  leave(guild, player);
  noteLine(guild, { type: 'quit', uName1: nameOf(player) });
  findLeader(guild);
  tellGuild(guild);
}

/** A sign of life: a guild whose leader stays away may choose another. */
function show(player: Player): void {
  const guild = guildOf(player);
  if (guild && leaderOf(guild)?.userId === player.id) leaderSeen(guild);
}

/**
 * The highest of those who stay leads on when the leader has gone, and among them who has given most; guests from the town
 * come last.
 */
function findLeader(guild: Guild): void {
  const last = (one: Member) => Number(isGuest(guild, one));
  const [next] = [...members(guild)].sort((a, b) => last(a) - last(b) || a.position - b.position || b.money - a.money);
  if (next && !leaderOf(guild)) lead(guild, next);
}

function lead(guild: Guild, next: Member): void {
  const { game } = guild;
  crown(guild, next);
  const heir = game.player(next.userId)!;
  game.afterwards(() => heir.connection?.push('S_WS_DATA_GUILD_LEADER_ID', { leaderId: next.userId }));
}

/** Guests from the town lead only while they are among themselves. */
function admit(guild: Guild, player: Player): void {
  const areAlone = members(guild).every((one) => isGuest(guild, one));
  join(guild, player);
  const place = memberOf(guild, player.id)!;
  if (areAlone && !isGuest(guild, place)) lead(guild, place);
}

function hasGuild(game: Game, id: number): boolean {
  const player = game.player(id);
  return player !== undefined && membership(player).guildId > 0;
}

/** Older versions left those in their guilds who had deleted their accounts, and listed them twice when they came back. */
function sortOut(game: Game, guildId: number): void {
  const isThere = (id: number) => game.player(id) !== undefined;
  const belongs = ({ userId }: Member, i: number, list: readonly Member[]) =>
    isThere(userId) &&
    membership(game.player(userId)!).guildId === guildId &&
    list.findLastIndex((one) => one.userId === userId) === i;
  const guild = game.guild(guildId)!;
  const list = members(guild);
  list.splice(0, list.length, ...list.filter(belongs));
  applicants(guild, (id) => isThere(id) && !hasGuild(game, id));
  findLeader(guild);
}

/** The member whom somebody wants to do something with; never himself. */
function another(player: Player, targetId: number) {
  need(targetId !== player.id);
  const target = memberOf(ownGuild(player), targetId);
  need(target, Code.nobody);
  return target;
}

/** Guilds and who belongs to them. */
export const guildArea = area({
  items: guildMoney,
  handlers: {
    /** Clients ask each day, and whenever their line is back. */
    C_GUILD(player) {
      show(player);
      return ownGuildInfo(player);
    },
    C_GUILD_CREATE(player, { name }, game) {
      mayJoin(player);
      const given = named(game, name, 'GuildNameLength');
      player.bag.pay(others(game).createCostItems);
      const guild = game.foundGuild();
      about(guild).name = given;
      join(guild, player, GuildMemberType.Leader);
      leaderSeen(guild);
      return { guildId: guild.id };
    },
    C_GUILD_LIST_V2(player, _, game) {
      foundTownGuilds(game);
      const guilds = [...game.allGuilds].sort(byRank).slice(0, RANKED);
      const own = guildOf(player);
      return {
        guildList: guilds.map(guildInfo),
        ...asked(player),
        total: guilds.length,
        ...(own && { myGuildInfo: guildInfo(own) }),
      };
    },
    C_GUILD_LIST_V3(player, { flag }, game) {
      foundTownGuilds(game);
      const open = [...game.allGuilds].filter((guild) => !isFull(guild)).sort(byRank);
      // Another batch begins somewhere else.
      const first = flag === Batch.another && open.length > OFFERED ? game.random(open.length) : 0;
      const batch = [...open.slice(first), ...open.slice(0, first)].slice(0, OFFERED);
      return { guildList: batch.map(guildInfo), ...asked(player) };
    },
    C_GUILD_SEARCH(_player, { guildId }, game) {
      const guild = game.guild(guildId);
      need(guild, Code.nobody);
      return { guildInfo: guildInfo(guild) };
    },
    C_GUILD_APPLY(player, { guildId }, game) {
      mayJoin(player);
      need(membership(player).free <= game.soon, Code.early);
      const guild = game.guild(guildId);
      need(guild, Code.nobody);
      need(!isFull(guild), Code.full);
      countWork(player, TaskType.guildAsked, 1);
      if (!about(guild).joinApprove) {
        admit(guild, player);
        tellGuild(guild);
        return { guildId, isJoin: 1 };
      }
      need(waitsFor(player).size < others(game).applyLimit, Code.spent);
      membership(player).applied[guildId] = game.now;
      addApplicant(guild, player.id);
      tellApplicants(guild);
      return { guildId };
    },
    C_GUILD_APPLY_LIST(player, _, game) {
      needRight(player, 'application');
      return { list: usersOf(game, applicants(ownGuild(player))) };
    },
    C_GUILD_DEAL(player, { uIds, type }, game) {
      needRight(player, 'application');
      const guild = ownGuild(player);
      const asked = distinct(uIds);
      const ids = asked.filter((id) => applicants(guild).includes(id));
      applicants(guild, (id) => !ids.includes(id));
      for (const id of ids) delete membership(game.player(id)!).applied[guild.id];
      const admitted = type === Answer.admit ? ids : [];
      for (const id of admitted) {
        const applicant = game.player(id)!;
        need(!isFull(guild), Code.full);
        admit(guild, applicant);
        game.afterwards(() => applicant.connection?.push('S_WS_DATA_JOIN_GUILD', { guildId: guild.id }));
      }
      // Whoever has joined another guild waits no longer, but this client may not have heard of it yet.
      const isElsewhere = (id: number) => !memberOf(guild, id) && hasGuild(game, id);
      tellApplicants(guild, player.id);
      if (admitted.length > 0) tellGuild(guild);
      return { uIds, type, addNum: admitted.length, hasGuild: type === Answer.admit ? asked.filter(isElsewhere) : [] };
    },
    C_GUILD_MEMBER(player, _, game) {
      const list = members(ownGuild(player));
      return { member: list, userInfo: usersOf(game, list), friendIds: [...friendIds(player)] };
    },
    C_GUILD_LOG: (player) => ({ list: guildLog(ownGuild(player)).lines }),

    C_GUILD_EDIT_V2(player, { params }) {
      const guild = ownGuild(player);
      for (const [key, value] of params) {
        const edit = edits[key];
        need(edit);
        const [right, change] = edit;
        needRight(player, right);
        change(guild, value, player);
      }
      tellGuild(guild);
      return { params };
    },
    C_GUILD_EDIT_POSITION_NAME(player, { position, name }, game) {
      needRight(player, 'position');
      need(game.tables.row('GuildPermission', position));
      const title = named(game, name, 'GuildRankLength');
      about(ownGuild(player)).titles[position] = title;
      tellGuild(ownGuild(player));
      return { position, name: title };
    },
    C_GUILD_CHANGE_PROMOTION(player, { targetId, position }) {
      needRight(player, 'lifting');
      const guild = ownGuild(player);
      const target = another(player, targetId);
      const mine = ownPlace(player).position;
      // Nobody is raised to one's own position, and nobody at it is moved.
      need(target.position > mine && position > mine && position <= GuildMemberType.Member, Code.rights);
      const held = members(guild).filter((one) => one.position === position && one !== target).length;
      need(held < mostOf(position, levelRow(guild)), Code.full);
      target.position = position;
      const moved = guild.game.player(targetId)!;
      noteLine(guild, { type: 'position', uName1: nameOf(player), uName2: nameOf(moved), position });
      tellGuild(guild);
      return { targetId, position };
    },
    C_GUILD_TRANSFER_LEADER(player, { targetId }) {
      const guild = ownGuild(player);
      need(ownPlace(player).position === GuildMemberType.Leader, Code.rights);
      need(!isGrowing(guild) && !owedTo(guild, ownPlace(player)), Code.early);
      crown(guild, another(player, targetId));
      const next = guild.game.player(targetId)!;
      noteLine(guild, { type: 'transfer', uName1: nameOf(player), uName2: nameOf(next) });
      guild.game.afterwards(() => next.connection?.push('S_WS_DATA_GUILD_LEADER_ID', { leaderId: targetId }));
      tellGuild(guild);
      return { targetId };
    },
    C_GUILD_BAN(player, { targetId }) {
      needRight(player, 'kickingPeople');
      const guild = ownGuild(player);
      const target = another(player, targetId);
      need(target.position > ownPlace(player).position, Code.rights);
      const gone = guild.game.player(targetId)!;
      payOff(guild, [target]);
      leave(guild, gone);
      noteLine(guild, { type: 'ban', uName1: nameOf(player), uName2: nameOf(gone) });
      tellOwnGuild(gone);
      sendLetter(gone, guildLetter('left', about(guild).name));
      tellGuild(guild);
      return { targetId };
    },
    C_GUILD_QUIT(player) {
      const guild = ownGuild(player);
      const place = ownPlace(player);
      const isLeader = place.position === GuildMemberType.Leader;
      need(!isLeader || (!isGrowing(guild) && !owedTo(guild, place)), Code.early);
      quit(guild, player);
      return { status: true };
    },
    C_GUILD_DISSOLVE(player, _, game) {
      const guild = ownGuild(player);
      need(ownPlace(player).position === GuildMemberType.Leader, Code.rights);
      need(!isGrowing(guild), Code.early);
      payOff(guild);
      for (const { userId } of [...members(guild)]) {
        const member = game.player(userId)!;
        leave(guild, member);
        if (member === player) continue;
        tellOwnGuild(member);
        sendLetter(member, guildLetter('dissolved', about(guild).name));
      }
      return { status: true };
    },
  },

  start(game) {
    const [first] = game.playerIds;
    const ids = [...game.allGuilds].map(({ id }) => id);
    if (first && ids.length > 0) game.act(first, () => void ids.map((id) => sortOut(game, id)));
  },
  profile(player) {
    const { guildId } = membership(player);
    return guildId ? [profileRecord(ProfileType.USER_INFO_TYPE_GUILD_ID, guildId)] : [];
  },
  redDots(player, game) {
    const guild = guildOf(player);
    const place = guild && memberOf(guild, player.id);
    const isDue =
      place && game.tables.row('GuildPermission', place.position)?.application === 1 && applicants(guild).length > 0;
    return isDue ? [APPLICANTS_DOT] : [];
  },
  leave(player) {
    withdraw(player);
    const guild = guildOf(player);
    if (guild) quit(guild, player);
  },
  login: show,
});
