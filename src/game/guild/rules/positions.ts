import type { Cfg } from '../../../core/config/tables';

/** Positions in a guild, the highest first. */
export const GuildMemberType = { Leader: 1, SubLeader: 2, EliteMember: 3, Member: 4 } as const;

/** What a position may do: a column of its row. */
export type Right = Exclude<keyof Cfg<'GuildPermission'>, 'pos' | 'defaultName'>;

const GRANTED = 1;
export const grants = (row: Cfg<'GuildPermission'> | undefined, right: Right): boolean => row?.[right] === GRANTED;

const UNLIMITED = 99_999;
/** How many members may hold a position in a guild of that level. */
export function mostOf(position: number, level: Cfg<'GuildLevel'> | undefined): number {
  if (position === GuildMemberType.Leader) return 1;
  if (position === GuildMemberType.SubLeader) return level?.vicePresident ?? 0;
  return position === GuildMemberType.EliteMember ? (level?.experience ?? 0) : UNLIMITED;
}
