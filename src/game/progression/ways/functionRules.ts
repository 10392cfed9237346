import type { Cfg } from '../../../core/config/tables';
import { ruleOf } from '../../../core/session/features';

const BY_CALENDAR = 1;
const BY_LEVEL = 1;
const WITH_ACTIVITY = 2;

type Activities = (functionId: number) => readonly Cfg<'Activity'>[];

/** Whether an activity can take place for a player of this level at some time. */
export const isPlanned = ({ level, timeType }: Cfg<'Activity'>, playerLevel: number): boolean =>
  playerLevel >= level && timeType === BY_CALENDAR;

/** Whether it takes place now (seconds). */
export const isRunning = (row: Cfg<'Activity'>, now: number): boolean =>
  row.startTime <= now && now < row.endTime && (ruleOf(row.funId)?.takesPlace?.(row) ?? true);

/** When it has to be looked at again (seconds). */
export const wakeTimes = (row: Cfg<'Activity'>, now: number): number[] =>
  [row.startTime, row.endTime, ruleOf(row.funId)?.wakes?.(row) ?? 0].filter((time) => time > now);

export const isReached = ({ condtions, minLevel }: Cfg<'FunOpen'>, level: number): boolean =>
  condtions === BY_LEVEL && level >= minLevel;

/** `canPay`: something can be bought here. */
export function isFunctionOpen(row: Cfg<'FunOpen'>, level: number, canPay: boolean, activities: Activities): boolean {
  const rule = ruleOf(row.funId);
  if (!isReached(row, level) || (rule?.isPaid && !canPay)) return false;
  return rule?.isOpen?.(activities) ?? (row.isCommon !== WITH_ACTIVITY || activities(row.funId).length > 0);
}
