import { eventFeature } from '../../../core/session/events/eventFeature';
import { springPlan } from './plan';

/** The feast of spring: kites to let go, and an album of what one owns. */
export const spring = eventFeature([{ plan: springPlan }], {
  later: () => import('./screens'),
});
