import { features } from '../features';
import { Mgr } from '../locator/mgr';

/** Asks about the first activity of a function, while there is one: for a feature's `firstRequests`. */
export const ofActivity = (functionId: number, ask: (activityId: number) => void) => (): boolean => {
  const activityId = Mgr.way.getActivityData(functionId)[0]?.activityId;
  if (!Mgr.way.checkOpen(functionId) || !activityId) return false;
  ask(activityId);
  return true;
};

/** What is asked soon after the login, feature by feature. What isn't open then is asked when it opens. */
export const firstRequests = (): (() => unknown)[] =>
  features.flatMap(({ firstRequests = [], functions = {} }) => [
    ...firstRequests,
    ...Object.entries(functions).flatMap(([id, { ask }]) => (ask ? () => Mgr.way.checkOpen(Number(id)) && ask() : [])),
  ]);
