import { Mgr } from '../locator/mgr';

/** Asks about the first activity of a function, while there is one: for a feature's `firstRequests`. */
export const ofActivity = (functionId: number, ask: (activityId: number) => void) => (): boolean => {
  const activityId = Mgr.way.GetActivityData(functionId)[0]?.activityId;
  if (!Mgr.way.CheckOpen(functionId) || !activityId) return false;
  ask(activityId);
  return true;
};
