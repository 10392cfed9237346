import type { Cfg } from '../../../core/config/tables';
import type { CfgItem } from '../../../core/config/tables/cells';

// What client and server agree on.

/** Opens a game's round. */
export const PARK_COIN = 20030039;
/** Is won in the games, and spent in the park's shop. */
export const PARK_TICKET = 20030040;

/** How a game's rounds count: for the score of the day, or level by level. */
export const GameType = { score: 1, level: 2 } as const;
/** Any other number stands for a game that is still to come. */
export const PLAYABLE = 1;
export const Outcome = { won: 1, lost: 2 } as const;

/** The first level is open, and each one whose previous level was won. */
export const isLevelOpen = (level: number, isFinished: (level: number) => boolean): boolean =>
  level === 1 || isFinished(level - 1);

/** What a round brings in a score game. Where something was left over, the reward is larger the less it was. */
export function scoreReward(
  { successItems, failItems, failTimes }: Cfg<'HappyParadiseV2'>,
  isWon: boolean,
  left = 0,
): CfgItem {
  if (isWon) return successItems[0];
  const { entityID, value } = failItems[0];
  const times = left > 0 ? failTimes.find((step) => Number(step.entityID) >= left)?.value : 1;
  return { entityID, value: Number(value) * Number(times ?? 1) };
}

/** What a place of a daily rank brings, the first place being 1. */
export const bandOf = (bands: readonly Cfg<'RankDailyReward'>[], place: number): Cfg<'RankDailyReward'> | undefined =>
  bands.find(({ min, max }) => min <= place && (place <= max || max === 0));
