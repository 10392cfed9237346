import type { Cfg } from '../../../core/config/tables';
import { Mgr } from '../../../core/session/locator/mgr';

/** The rewards for one of the things that the ladder counts, the nearest first. */
export const rungsOf = (activityId: number, counted: number): Cfg<'ActivityProgressReward'>[] =>
  Mgr.cfg
    .rowsBy('ActivityProgressReward', 'activityId', activityId)
    .filter(({ type }) => type === counted)
    .sort((a, b) => a.num - b.num);
