import type { Draft, Messages } from '../../../src/core/net/messages';
import { GuildMemberType, grants, type Right } from '../../../src/game/guild/rules/positions';
import { byNumber } from '../amounts';
import type { Game } from '../area';
import { identity, userOf, usersOf } from '../areas/player/account';
import type { Player } from '../player';
import { Code, need } from '../refusal';
import { statePart } from '../state';
import { about, type Guild, type Member, members, noteLine } from './guild';

/** Where a player belongs, and where he would like to. */
export const membership = statePart('guild', () => ({
  guildId: 0,
  /** Until then (ms) he can't join another. */
  free: 0,
  /** Guilds that were asked, and when (ms). */
  applied: {} as Record<number, number>,
}));

export const others = (game: Game) => game.tables.row('GuildOthers', 1)!;
export const levelRow = (guild: Guild) => guild.game.tables.row('GuildLevel', about(guild).level);
export const memberOf = (guild: Guild, userId: number): Member | undefined =>
  members(guild).find((one) => one.userId === userId);

/** The guild of a player, if he has one. */
export const guildOf = (player: Player): Guild | undefined => player.game.guild(membership(player).guildId);

/** Empty for somebody without one. */
export function guildName(player: Player): string {
  const guild = guildOf(player);
  return guild ? about(guild).name : '';
}

/** Refuses who has no guild. */
export function ownGuild(player: Player): Guild {
  const guild = guildOf(player);
  need(guild, Code.locked);
  return guild;
}
export const ownPlace = (player: Player): Member => memberOf(ownGuild(player), player.id)!;

export const may = (player: Player, right: Right): boolean =>
  grants(player.game.tables.row('GuildPermission', ownPlace(player).position), right);
/** Refuses whose position doesn't have the right. */
export const needRight = (player: Player, right: Right): void => need(may(player, right), Code.rights);

export const isFull = (guild: Guild): boolean => members(guild).length >= (levelRow(guild)?.num ?? 0);

export function join(guild: Guild, player: Player, position: number = GuildMemberType.Member): void {
  const { now } = guild.game;
  need(!membership(player).guildId, Code.taken);
  withdraw(player);
  membership(player).guildId = guild.id;
  members(guild).push({ userId: player.id, position, money: 0, time: now });
  noteLine(guild, { type: 'join', uName1: nameOf(player) });
  tellMembers(guild, 'S_WS_DATA_JOIN_GUILD_MEMBER', { userInfo: userOf(player) }, player.id);
}

export function leave(guild: Guild, player: Player): void {
  const list = members(guild);
  list.splice(
    list.findIndex(({ userId }) => userId === player.id),
    1,
  );
  Object.assign(membership(player), { guildId: 0, free: guild.game.now + 1000 * others(guild.game).leaveCd });
}

/** The guilds that may still admit him, and when he asked them (ms). Others are gone, or let everybody in by now. */
export function waitsFor(player: Player): Map<number, number> {
  const isOpen = ([id]: [number, number]) => {
    const guild = player.game.guild(id);
    return guild && about(guild).joinApprove && applicants(guild).includes(player.id);
  };
  return new Map([...byNumber(membership(player).applied)].filter(isOpen));
}

/** He waits for no guild any more. */
export function withdraw(player: Player): void {
  const own = membership(player);
  for (const id of Object.keys(own.applied)) {
    const asked = player.game.guild(Number(id));
    if (!asked) continue;
    applicants(asked, (one) => one !== player.id);
    tellApplicants(asked);
  }
  own.applied = {};
}

export const nameOf = (player: Player): string => identity(player).name;
const applying = (guild: Guild) =>
  guild.part('applicants', () => ({
    /** Players who wait to be admitted. */
    ids: [] as number[],
  }));
/** Who waits to be admitted; with a test, those go who fail it. */
export function applicants(guild: Guild, stays?: (id: number) => boolean): readonly number[] {
  const state = applying(guild);
  if (stays && !state.ids.every(stays)) state.ids = state.ids.filter(stays);
  return state.ids;
}
export const addApplicant = (guild: Guild, id: number): void => {
  const state = applying(guild);
  if (!state.ids.includes(id)) state.ids.push(id);
};

/** Those of its members who are connected. */
export function presentMembers(guild: Guild): Player[] {
  const ids = new Set(members(guild).map(({ userId }) => userId));
  return [...guild.game.present].filter(({ id }) => ids.has(id));
}

/** Those who may admit somebody see who would like to join. */
export function tellApplicants(guild: Guild, exceptId = 0): void {
  const { game } = guild;
  game.afterwards(() => {
    const list = usersOf(game, applicants(guild));
    for (const player of presentMembers(guild)) {
      if (player.id !== exceptId && may(player, 'application')) player.connection?.push('S_GUILD_APPLY_LIST', { list });
    }
  });
}

/** Tells the members who are connected, once the answer to the request has left. */
export function tellMembers<N extends keyof Messages>(
  guild: Guild,
  name: N,
  message: Draft<Messages[N]> | ((player: Player) => Draft<Messages[N]>),
  exceptId = 0,
): void {
  guild.game.afterwards(() => {
    for (const player of presentMembers(guild)) {
      if (player.id === exceptId) continue;
      player.connection?.push(name, typeof message === 'function' ? message(player) : message);
    }
  });
}
