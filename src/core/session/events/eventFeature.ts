import { ModuleId } from '../../ui/screen/moduleId';
import { isRed } from '../dots';
import type { DotRule, EventPart, Feature, FunctionRule, Greeting, RedDot } from '../feature';
import { Mgr } from '../locator/mgr';
import { NotShowTodayType } from '../settings/names';
import { ofActivity } from '../start/firstRequests';
import type { EventPlan } from './plan';
import { askForTasks, dotOf } from './taskLists';

/** A rung of the ladder has been reached, and its reward is still there. */
export function hasRung(activityId: number): boolean {
  const { Activity } = Mgr.data;
  return Mgr.cfg
    .rowsBy('ActivityProgressReward', 'activityId', activityId)
    .some(({ indexId, num }) => Activity.pointAll(activityId) >= num && !Activity.isTaken(activityId, indexId));
}

/** Tells of an event that is open, until the player has had enough of it for today. */
const greeting = ({ functionId, intro }: EventPlan): Greeting[] =>
  intro
    ? [
        {
          place: intro.place,
          module: ModuleId[intro.module],
          isActivity: true,
          isDue: () => Mgr.way.checkOpen(functionId) && !Mgr.local.isNotShowToday(NotShowTodayType[intro.flag]),
        },
      ]
    : [];

export function askFor(event: EventPart, activityId: number): void {
  const { plan, ask } = event;
  Mgr.data.Activity.asked.add(event);
  ask?.(activityId);
  askForTasks(plan, activityId);
}

/** What plans alone say of their events. It counts from the login on. */
function announced(plans: readonly EventPlan[]): Feature {
  const functions: Record<number, FunctionRule> = {};
  for (const { functionId, isPaid } of plans) if (isPaid) functions[functionId] = { isPaid };
  return { functions, greetings: plans.flatMap(greeting) };
}

/** The feature that brings events: what their plans say, and `more`. */
export function eventFeature(events: readonly EventPart[], more: Feature = {}): Feature {
  const plans = events.map(({ plan }) => plan);
  const { functions, greetings = [] } = announced(plans);
  const redDots: Record<number, RedDot> = {};
  const iconDots: Record<number, DotRule> = {};
  for (const plan of plans) {
    const dot = dotOf(plan);
    const [point, told] = dot;
    for (const id of plan.tasks?.dot?.server ?? []) redDots[id] = dot;
    if (plan.tasks?.isOnIcon) iconDots[plan.functionId] = { on: [told], isDue: () => isRed(point) };
  }
  return {
    ...more,
    events,
    functions: { ...functions, ...more.functions },
    redDots: { ...redDots, ...more.redDots },
    iconDots: { ...iconDots, ...more.iconDots },
    greetings: [...greetings, ...(more.greetings ?? [])],
    firstRequests: [
      ...(more.firstRequests ?? []),
      ...events.map((event) => {
        const ask = ofActivity(event.plan.functionId, (activityId) => askFor(event, activityId));
        return () => !Mgr.data.Activity.asked.has(event) && ask();
      }),
    ],
  };
}

/** Events that come whole once the garden stands: until then there is only what their plans and `functions` say. */
export const lateEvents = (
  plans: readonly EventPlan[],
  load: () => Promise<Feature>,
  functions: Feature['functions'] = {},
): Feature => {
  const known = announced(plans);
  return {
    ...known,
    functions: { ...known.functions, ...functions },
    async later() {
      const { greetings: _known, ...later } = await load();
      return { later };
    },
  };
};
