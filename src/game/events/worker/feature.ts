import { eventFeature } from '../../../core/session/events/eventFeature';
import { workerPlan } from './plan';

/** The gardeners' festival: one pool, and what goes with it. */
export const worker = eventFeature([{ plan: workerPlan }], {
  later: () => import('./screens'),
});
