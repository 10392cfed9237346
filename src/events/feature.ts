import { ActAndFunType } from '../config/ids';
import { serverTime } from '../framework/time/serverTime';
import type { EventPart } from '../session/feature';
import { allEvents } from '../session/features';
import { Mgr } from '../session/locator/mgr';
import type { RequestMethods } from '../session/requests/request';
import { ActivityData } from './activityData';
import { eventDots } from './eventDots';
import { eventReplies, spendingReplies } from './eventReplies';
import { eventRequests, spendingRequests } from './eventRequests';
import { askFor, eventFeature } from './kit/eventFeature';
import { PKData } from './pkData';
import { eventPlans } from './plans';

const F = ActAndFunType;

const models: Record<number, EventPart['models']> = {
  [F.WEEKEND_PK]: { PK: () => new PKData() },
};

/** Activities that begin while the garden stands are asked for at once, those of the start one after the other. */
function startActivities(): void {
  for (const event of allEvents()) {
    const { functionId } = event.plan;
    const activityId = Mgr.way.CheckOpen(functionId) ? (Mgr.way.firstActivity(functionId)?.activityId ?? 0) : 0;
    const isNew = Mgr.data.Activity.begin(event, activityId);
    if (isNew && Mgr.startModule.initComplete) askFor(event, activityId);
  }
}

/** What all events share, and those that have no folder of their own yet. */
export const events = eventFeature(
  eventPlans.map((plan) => ({ plan, models: models[plan.functionId] })),
  {
    hubs: { ActivityData: () => new ActivityData('ActivityData') },
    requests: { ActivityController: eventRequests, CommonActivityController: spendingRequests },
    replies: { ActivityController: eventReplies, CommonActivityController: spendingReplies },
    iconDots: eventDots,
    functions: {
      // The button comes with the vote.
      [F.WEEKEND_PK]: {
        wakes: ({ param }) => Number.parseInt(String(param), 10) || 0,
        hasIcon() {
          const vote = Mgr.way.firstActivity(F.WEEKEND_PK);
          return vote !== undefined && serverTime() > 1000 * Number.parseInt(String(vote.param), 10);
        },
      },
    },
    onItem: (itemId, count) => Mgr.data.Activity.countPoints(itemId, count),
    onActivities: startActivities,
    later: () => import('./pages/screens'),
  },
);

declare module './activityData' {
  interface EventModels {
    PK: PKData;
  }
}
declare module '../session/controller/controllers' {
  interface EventRequests extends RequestMethods<typeof eventRequests> {}
  interface OfferRequests extends RequestMethods<typeof spendingRequests> {}
}
