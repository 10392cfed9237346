import { GuildMemberType } from '../../src/game/guild/rules/positions';
import { type Rows, texts } from './rows';

const { Leader, SubLeader, EliteMember, Member } = GuildMemberType;
const LEVELS = 10;
const YES = 1;

/** What each position may do; members of a lower one than needed ask somebody else. */
const all = { orderCommit: YES };
const helps = { ...all, share: YES, delTask: YES, hire: YES, application: YES };
const runs = {
  ...helps,
  kickingPeople: YES,
  lifting: YES,
  notice: YES,
  slogan: YES,
  requirement: YES,
  joinApprove: YES,
};
const leads = { ...runs, changeName: YES, position: YES, upgrade: YES, acquiring: YES, lang: YES, lowLevel: YES };

/** Guilds: what they grow by, and who may do what. */
export const guildRows: readonly Rows[] = [
  {
    GuildLevel: Array.from({ length: LEVELS }, (_, i) => ({
      level: i + 1,
      money: 500 * (i + 1) ** 2,
      exp: 300 * (i + 1) ** 2,
      num: 15 + 5 * i,
      flowerpotNum: Math.min(18, 3 + 2 * i),
      vicePresident: 1 + Math.floor(i / 3),
      experience: 3 + i,
      upgradeDiamondNum: 10 + 5 * i,
    })),
    GuildPermission: [
      { pos: Leader, defaultName: 'guild_leader', ...leads },
      { pos: SubLeader, defaultName: 'guild_deputy', ...runs },
      { pos: EliteMember, defaultName: 'guild_elite', ...helps },
      { pos: Member, defaultName: 'guild_member', ...all },
    ],
  },
  texts({
    guild_leader: '会长',
    guild_deputy: '副会长',
    guild_elite: '精英',
    guild_member: '成员',
  }),
];
