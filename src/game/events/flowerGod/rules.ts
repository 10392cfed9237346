import type { Cfg } from '../../../core/config/tables';

// The rules of the flower god's feast, for the client and for the server.

/** How far all players together have come, in percent. It may be more than all. */
export const percentOf = (points: number, goal: number): number => (goal > 0 ? (points / goal) * 100 : 0);

type Gift = Pick<Cfg<'FlowerGodGift'>, 'targetPoint' | 'giftId'>;
/** The `giftType` of a pack of things; the others hold a flower. */
export const GOOD = 1;
export const isFree = ({ giftId }: Pick<Gift, 'giftId'>): boolean => giftId === 0;
export const isReached = ({ targetPoint }: Pick<Gift, 'targetPoint'>, percent: number): boolean =>
  percent >= targetPoint;

const HOUR = 3_600_000;
const MINUTE = 60_000;
type Others = Pick<Cfg<'FlowerGodAutoPoint'>, 'startHour' | 'endHour' | 'point' | 'time'>;

/** What gardens far away have fed so long after the beginning (ms): between two hours so much, every so many minutes. */
export const fedElsewhere = (rows: readonly Others[], passed: number): number =>
  rows.reduce((sum, { startHour, endHour, point, time }) => {
    const spent = Math.min(passed, endHour * HOUR) - startHour * HOUR;
    return sum + (spent > 0 && time > 0 ? Math.floor(spent / (time * MINUTE)) * point : 0);
  }, 0);

export interface Shelf {
  /** Small boxes that fill a line. */
  readonly perLine: number;
  readonly wide: number;
  readonly high: number;
  /** Where large boxes begin. */
  readonly inset?: number;
}

/** Where boxes lie: small ones side by side, each large one on a line of its own. */
export function shelve(areSmall: readonly boolean[], { perLine, wide, high, inset = 0 }: Shelf) {
  let [line, column] = [0, 0];
  return areSmall.map((isSmall) => {
    if (column > 0 && (!isSmall || column === perLine)) {
      line++;
      column = 0;
    }
    const place = { x: isSmall ? column * wide : inset, y: line * high };
    if (isSmall) column++;
    else line++;
    return place;
  });
}
