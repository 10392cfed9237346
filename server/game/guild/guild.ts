import { Kept } from '../kept';
import { withLine } from '../logs';

/** A guild. What it is made of stands in its parts; see `guildPart`. */
export class Guild extends Kept {
  protected readonly kind = 'guild';

  /** Its last member has left. */
  get isGone(): boolean {
    return members(this).length === 0;
  }
}

/** Declares a part of what is kept of each guild, as `statePart` does for players. */
export const guildPart =
  <T extends object>(name: string, start: (guild: Guild) => T): ((guild: Guild) => T) =>
  (guild) =>
    guild.part(name, start);

export interface Member {
  userId: number;
  /** A `GuildMemberType`. */
  position: number;
  /** What he has contributed and not spent yet. */
  money: number;
  /** When he joined (ms). */
  time: number;
}

const roll = guildPart('members', () => ({ list: [] as Member[] }));
/** The first one joined first. */
export const members = (guild: Guild): Member[] => roll(guild).list;

/** What it says of itself, and what it has earned. */
export const about = guildPart('about', () => ({
  name: '',
  notice: '',
  condition: '',
  /** The leaders say who may join. */
  joinApprove: false,
  level: 1,
  exp: 0,
  money: 0,
  activity: 0,
  /** Its tier in the league. */
  quality: 0,
  /** Its own titles, by position. */
  titles: {} as Record<number, string>,
  /** Sharing boxes that are open to everybody. */
  shareBoxes: [] as number[],
}));

export interface LogLine {
  type: 'join' | 'ban' | 'quit' | 'position' | 'transfer';
  time: number;
  uName1: string;
  uName2?: string;
  position?: number;
}
/** What happened to its members, the latest first. */
export const guildLog = guildPart('log', () => ({ lines: [] as LogLine[] }));
const LONGEST_LOG = 100;
export function noteLine(guild: Guild, line: Omit<LogLine, 'time'>): void {
  const log = guildLog(guild);
  log.lines = withLine(log.lines, { ...line, time: guild.game.now }, LONGEST_LOG);
}
