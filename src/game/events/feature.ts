import { ProfileType } from '../../core/config/ids';
import { askFor, eventFeature } from '../../core/session/events/eventFeature';
import { allEvents } from '../../core/session/features';
import { Mgr } from '../../core/session/locator/mgr';
import type { RequestMethods } from '../../core/session/requests/request';
import { ofActivity } from '../../core/session/start/firstRequests';
import { ActivityData } from './activityData';
import { eventReplies, spendingReplies } from './eventReplies';
import { eventRequests, spendingRequests } from './eventRequests';
import { SpendingData } from './spendingData';

/** Activities that begin while the garden stands are asked for at once, those of the start one after the other. */
function startActivities(): void {
  for (const event of allEvents()) {
    const { functionId } = event.plan;
    const activityId = Mgr.way.checkOpen(functionId) ? (Mgr.way.firstActivity(functionId)?.activityId ?? 0) : 0;
    const isNew = Mgr.data.Activity.begin(event, activityId);
    // When the line breaks it may be asked again, and be over by then.
    const ask = ofActivity(functionId, (id) => askFor(event, id));
    if (isNew && Mgr.startModule.initComplete) Mgr.startModule.requests.ask(ask);
  }
}

/** What all events share. */
export const events = eventFeature([], {
  hubs: { ActivityData: () => new ActivityData('ActivityData') },
  models: { Spending: () => new SpendingData() },
  requests: { ActivityController: eventRequests, CommonActivityController: spendingRequests },
  replies: { ActivityController: eventReplies, CommonActivityController: spendingReplies },
  profile(records) {
    const { Activity } = Mgr.data;
    Activity.specialGift = records.list(ProfileType.USER_INFO_TYPE_CZTQ_NEW);
    Activity.clearStoryId();
    for (const id of records.list(ProfileType.USER_INFO_TYPE_ZODIAC)) Activity.addStoryId(id);
  },
  onItem: (itemId, count) => Mgr.data.Activity.countPoints(itemId, count),
  onActivities: startActivities,
  later: () => import('./pages/screens'),
});

declare module '../../core/session/models/mainData' {
  interface Models {
    Spending: SpendingData;
  }
}
declare module '../../core/session/controller/controllers' {
  interface EventRequests extends RequestMethods<typeof eventRequests> {}
  interface OfferRequests extends RequestMethods<typeof spendingRequests> {}
}
