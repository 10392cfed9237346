import type { Cfg } from '../../core/config/tables';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import type { BoxStep } from '../../widgets/boxBar';

/** A reward of an event as one of the boxes over a bar. */
export const boxStep = ({ activityId, indexId, num, rewardItems }: Cfg<'ActivityProgressReward'>): BoxStep => ({
  target: num,
  rewards: rewardItems,
  isTaken: () => Mgr.data.Activity.isTaken(activityId, indexId),
  take: () => controllers.events.getActivityReward(activityId, indexId),
});
