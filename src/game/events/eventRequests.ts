import { paid, request } from '../../core/session/requests/request';

/** What the ranks show. */
const PAGE = { page: 1, rows: 100 };

/** What all events can ask for. */
export const eventRequests = {
  GetActivityReward: request(
    'C_ACTIVITY_PROGRESS_REWARD',
    (activityId: number, indexId: number) => ({ activityId, indexId }),
    paid,
  ),
  GetActivityItem: request('C_ACTIVITY_ITEM', (activityId: number) => ({ activityId })),
  ActivityLogin: request(
    'C_ACTIVITY_SIGN_IN',
    (activityId: number, indexId: number) => ({ activityId, indexId }),
    paid,
  ),
  GetRankActivity: request('C_RANK_ACTIVITY', (activityId: number) => ({ activityId, ...PAGE })),
  GetCollectInfo: request('C_ACTIVITY_COLLECT', (activityId: number) => ({ activityId })),
  GetCollectReward: request(
    'C_ACTIVITY_COLLECT_REWARD',
    (activityId: number, index: number) => ({ activityId, index }),
    paid,
  ),
  /** The points and the rungs that were taken, of any event that has no message of its own for them. */
  GetWorkerInfo: request('C_WAY_DAY', (activityId: number) => ({ activityId })),
};

/** Those of the recurring offers' controller. */
export const spendingRequests = {
  GetActivityMoneyInfo: request('C_GAME_PAYMENT_ACCUMULATED', (activityId: number) => ({ activityId })),
  GetActivityReward: request(
    'C_GAME_PAYMENT_ACCUMULATED_REWARD',
    (activityId: number, indexId: number) => ({ activityId, indexId }),
    paid,
  ),
};
