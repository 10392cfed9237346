import { GuildMemberType } from '../../src/game/guild/rules/positions';
import { townspeople } from './people';

const { Leader, SubLeader, EliteMember, Member } = GuildMemberType;

/** A guild that people of the town have founded: the first of them leads it. */
export interface TownGuild {
  readonly name: string;
  readonly notice: string;
  readonly condition: string;
  readonly joinApprove: boolean;
  readonly level: number;
  /** Its leader never comes: the members may choose another one. */
  readonly isLeaderAway?: boolean;
  readonly people: readonly { readonly id: number; readonly position: number }[];
}

const GUILD_LEVEL = 12;
const POSITIONS = [Leader, SubLeader, EliteMember];
/** Who has come furthest leads. Nobody is in a guild before players may be. */
const peopleFrom = (first: number, step: number) =>
  townspeople
    .filter(({ level }, i) => i % step === first && level >= GUILD_LEVEL)
    .sort((a, b) => b.level - a.level)
    .map(({ id }, i) => ({ id, position: POSITIONS[i] ?? Member }));

export const townGuilds: readonly TownGuild[] = [
  {
    name: '晨露花坊',
    level: 2,
    joinApprove: false,
    people: peopleFrom(0, 3),
    notice: '早上好！今天也一起种花吧。',
    condition: '爱花就行，欢迎每一位新朋友。',
  },
  {
    name: '云上花园',
    level: 4,
    joinApprove: true,
    people: peopleFrom(1, 3),
    notice: '订单板上有热门花，记得去看看。',
    condition: '每天来浇浇水，和大家打声招呼。',
  },
  {
    name: '夜来香',
    level: 3,
    joinApprove: true,
    people: peopleFrom(2, 3),
    isLeaderAway: true,
    notice: '晚睡的园丁都在这里。',
    condition: '夜猫子优先。',
  },
];
