import type { Cfg } from '../../../core/config/tables';
import type { CfgItem } from '../../../core/config/tables/cells';
import { plain } from '../../../core/session/items/prices';

/** The rules of the guild league, for the client and for the server. Times are the server's, in ms. */

const MINUTE = 60_000;

/** Tiers, as the guild's record holds them; 0 is a guild that doesn't take part yet. */
export const Tier = { none: 0, bronze: 1, silver: 2, gold: 3, diamond: 4 } as const;

/** Products like 100 x 1.1 are a hair off, and must not bring one more. */
const up = (value: number): number => Math.ceil(plain(value));

/** Both ends lie outside. */
export const isWithin = (start: number, end: number, now: number): boolean => start < now && now < end;

// ---- tasks

/** League points of a task. */
export const taskPoints = (count: number, score: number): number => up(count * score);

/** What is asked for once the task is golden. */
export const goldenCount = (count: number, factor: number): number => up(count * factor);

/** Diamonds that make a task golden: the points that it brings more have their price. */
export const goldenPrice = (count: number, factor: number, score: number, price: number): number =>
  up((taskPoints(goldenCount(count, factor), score) - taskPoints(count, score)) * price);

type RefreshCosts = Pick<Cfg<'GuildCompetitionOther'>, 'taskRefreshCost0' | 'taskRefreshCost1' | 'taskRefreshCost2'>;

/** What another task costs, by the kind of refresh: the first three are paid, the last one was earned by a video. */
export const refreshCost = (costs: RefreshCosts, kind: number): readonly CfgItem[] | undefined =>
  [costs.taskRefreshCost0, costs.taskRefreshCost1, costs.taskRefreshCost2][kind];
export const BY_VIDEO = 3;

/** What the log tells of tasks. */
export const TaskLine = { done: 1, givenUp: 3 } as const;

// ---- beds

/** What the log tells of beds. */
export const BedLine = { up: 1, sold: 2, takenBack: 3 } as const;

export type BedPace = Pick<Cfg<'GuildCompetitionOther'>, 'bedCostNum' | 'bedTime'>;

/** How long a bed takes for its arrangements. */
export const bedLasts = (num: number, { bedCostNum, bedTime }: BedPace): number =>
  bedCostNum > 0 ? (num / bedCostNum) * bedTime * MINUTE : 0;

/** Arrangements that a bed has used up: only whole periods count. */
export function bedUsed(passed: number, num: number, { bedCostNum, bedTime }: BedPace): number {
  if (bedTime <= 0) return 0;
  return Math.min(num, Math.max(0, Math.floor(passed / (bedTime * MINUTE))) * bedCostNum);
}

export const bedPoints = (used: number, integral: number): number => up(used * integral);

// ---- guilds

type Zones = Pick<Cfg<'GuildCompetitionRank'>, 'promotion'>;

/** What a place (from 0) means for the next season: 1 up, -1 down, 0 stay. `promotion` tells how many go up and down. */
export function moveOf(place: number, guilds: number, { promotion: [rising = 0, falling = 0] }: Zones): -1 | 0 | 1 {
  if (place < rising) return 1;
  return place < guilds && place >= guilds - falling ? -1 : 0;
}

/** Keys that a guild's points have brought to each of its members. */
export const keysFor = (
  points: number,
  { flagNum, flagDistance }: Pick<Cfg<'GuildCompetitionRank'>, 'flagNum' | 'flagDistance'>,
): number => (flagDistance > 0 ? Math.min(flagNum, Math.floor(points / flagDistance)) : 0);

/** The price of a hire of so many hours, in the guild's funds; nothing when it isn't offered. */
export const hirePrice = (
  { hireCost }: Pick<Cfg<'GuildCompetitionHire'>, 'hireCost'>,
  hours: number,
): number | undefined => hireCost.find(({ entityID }) => Number(entityID) === hours)?.value;
