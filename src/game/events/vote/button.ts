import { serverTime } from '../../../core/framework/time/serverTime';
import type { FunctionRule } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { votePlan } from './plan';

/** The button comes with the vote, which may begin later than its activity (s). */
const begins = (param: unknown): number => Number.parseInt(String(param), 10) || 0;

export const voteButton: Record<number, FunctionRule> = {
  [votePlan.functionId]: {
    wakes: ({ param }) => begins(param),
    hasIcon() {
      const activity = Mgr.way.firstActivity(votePlan.functionId);
      return activity !== undefined && serverTime() > 1000 * begins(activity.param);
    },
  },
};
