import { ActAndFunType, ProfileType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { eventFeature } from '../../../core/session/events/eventFeature';
import { Mgr } from '../../../core/session/locator/mgr';
import type { RequestMethods } from '../../../core/session/requests/request';
import { MainCmd } from '../../../core/ui/notify/names';
import { cardPlans } from './plan';
import type { cardRequests } from './requests';

const { CARD, STAR_BOOK, STAR_CARD } = ActAndFunType;

/** The pool has a story whose reward waits. */
function hasNewStory({ activityId }: Cfg<'Activity'>): boolean {
  return !!Mgr.cfg.row('Lottery', activityId)?.flowerShow && !Mgr.data.Activity.isStoryId(activityId);
}

/** Cards are drawn from pools; some of these come and go with the stars. */
export const cards = eventFeature(
  cardPlans.map((plan) => ({ plan })),
  {
    iconDots: {
      [ActAndFunType.CARD]: {
        on: [MainCmd.REDPOINT_CARD],
        isDue: () => [CARD, STAR_CARD].some((id) => Mgr.way.getActivityData(id).some(hasNewStory)),
      },
    },
    /** The record has the boxes of the star book that runs: only now it is known which one does. */
    start() {
      const { User, Activity } = Mgr.data;
      const [book] = Mgr.way.getActivityData(STAR_BOOK);
      const taken = User.profile.text(ProfileType.USER_INFO_TYPE_CONSTELLATION).split(',').filter(Boolean);
      if (book) for (const id of taken) Activity.addTaken(book.activityId, Number(id));
    },
    later: () => import('./screens'),
  },
);

declare module '../../../core/session/controller/controllers' {
  interface EventRequests extends RequestMethods<typeof cardRequests> {}
}
