/** How a player stands with the daily sign-in. */
export interface SignIn {
  /** Days signed in, of the seven. */
  readonly day: number;
  /** Which rows of the seven days hold: 1 the first time, 0 from then on. */
  readonly isFirst: number;
  /** Days that count for the boxes, and the boxes that were opened. */
  readonly progress: number;
  readonly opened: readonly number[];
  /** When the boxes began anew (ms); 0 as long as they are the first ones. */
  readonly resetTime: number;
  /** The last sign-in (ms). */
  readonly updateTime: number;
}

/** What the tables say of it. */
export interface SignInRows {
  readonly days: readonly { readonly isFirst: number; readonly day: number }[];
  readonly boxes: readonly { readonly isFirst: number; readonly indexId: number }[];
}

export const firstSign: SignIn = { day: 0, isFirst: 1, progress: 0, opened: [], resetTime: 0, updateTime: 0 };

/** Which rows of the boxes hold. */
export const boxRun = ({ resetTime }: SignIn): number => (resetTime > 0 ? 0 : 1);

const dayOf = (time: number) => new Date(time).setHours(0, 0, 0, 0);
export const isSigned = ({ updateTime }: SignIn, now: number): boolean => dayOf(updateTime) === dayOf(now);

/** How the player stands now: on the day after the last of the seven they begin anew. */
export function current(sign: SignIn, { days }: SignInRows, now: number): SignIn {
  const last = Math.max(0, ...days.filter(({ isFirst }) => isFirst === sign.isFirst).map(({ day }) => day));
  const isOver = last > 0 && sign.day >= last && !isSigned(sign, now);
  return isOver ? { ...sign, day: 0, isFirst: 0 } : sign;
}

/** The player signs in. Once all boxes are open, new ones come. */
export function signed(before: SignIn, rows: SignInRows, now: number): SignIn {
  const sign = current(before, rows, now);
  const boxes = rows.boxes.filter(({ isFirst }) => isFirst === boxRun(sign));
  const areOpen = boxes.length > 0 && boxes.every(({ indexId }) => sign.opened.includes(indexId));
  return {
    ...sign,
    ...(areOpen && { opened: [], resetTime: now }),
    day: sign.day + 1,
    progress: areOpen ? 1 : sign.progress + 1,
    updateTime: now,
  };
}
