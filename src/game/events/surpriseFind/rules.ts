import type { Cfg } from '../../../core/config/tables';
import { Find } from './plan';

// The rules of the treasure hunt, for the client and for the server.

/** What is done with a gift: it is given, or taken for nothing or for its price. */
export const Gift = { send: 1, free: 2, paid: 3 } as const;
/** What is asked for: friends, or the gifts that came. */
export const Ask = { friends: 1, gifts: 2 } as const;

type Exchange = Cfg<'TreasureExchange'>;
const RISING = 1;
const FREE_AT_LAST = 1;

export const isRising = ({ type }: Exchange): boolean => type === RISING;

/** What so many exchanges cost of the first thing, when `used` were made before. */
export function priceOf(row: Exchange, used: number, count: number): number {
  const price = Number(row.costItems[0]?.value ?? 0);
  if (!isRising(row)) return price * count;
  let sum = 0;
  for (let i = used; i < used + count; i++) sum += price * (Math.min(i, row.maxTimes - 1) + 1);
  return sum;
}

/** Some exchanges have no limit on the last day. An event that ends at midnight has its last day before. */
export const isUnlimited = (
  { lastLimitType }: Exchange,
  { endTime }: Pick<Cfg<'Activity'>, 'endTime'>,
  isToday: (ms: number) => boolean,
): boolean => lastLimitType === FREE_AT_LAST && isToday(endTime * 1000 - 1);

/** Shovels are of no use any more once nothing is left to dig. */
export const isUseless = ({ rewardItems }: Exchange, isDugUp: boolean): boolean =>
  isDugUp && Number(rewardItems[0]?.entityID) === Find.stamina;

type Floors = 1 | 2 | 3;
/** What belongs to one floor: its box and key, where they come from, and what the box holds. */
export const floorOf = (row: Cfg<'Treasure'>, floor: number) => {
  const n = floor as Floors;
  return {
    box: row[`boxId${n}`],
    key: row[`keyId${n}`],
    boxFrom: row[`boxFrom${n}`],
    keyFrom: row[`keyFrom${n}`],
    reward: row[`boxReward${n}`],
  };
};
export const FLOORS = [1, 2, 3] as const;

export const isBoxOrKey = (row: Cfg<'Treasure'>, itemId: number): boolean =>
  FLOORS.some((floor) => [floorOf(row, floor).box, floorOf(row, floor).key].includes(itemId));
