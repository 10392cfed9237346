import { question, request } from '../../core/session/requests/request';

/** What the ranks show. */
const PAGE = { page: 1, rows: 100 };

/** What all events can ask for. */
export const eventRequests = {
  getActivityReward: request('C_ACTIVITY_PROGRESS_REWARD', (activityId: number, indexId: number) => ({
    activityId,
    indexId,
  })),
  getActivityItem: question('C_ACTIVITY_ITEM', (activityId: number) => ({ activityId })),
  activityLogin: request('C_ACTIVITY_SIGN_IN', (activityId: number, indexId: number) => ({ activityId, indexId })),
  getRankActivity: question('C_RANK_ACTIVITY', (activityId: number) => ({ activityId, ...PAGE })),
  getCollectInfo: question('C_ACTIVITY_COLLECT', (activityId: number) => ({ activityId })),
  getCollectReward: request('C_ACTIVITY_COLLECT_REWARD', (activityId: number, index: number) => ({
    activityId,
    index,
  })),
  /** The points and the rungs that were taken, of any event that has no message of its own for them. */
  getWorkerInfo: question('C_WAY_DAY', (activityId: number) => ({ activityId })),
};

/** Those of the recurring offers' controller. */
export const spendingRequests = {
  getActivityMoneyInfo: question('C_GAME_PAYMENT_ACCUMULATED', (activityId: number) => ({ activityId })),
  getActivityReward: request('C_GAME_PAYMENT_ACCUMULATED_REWARD', (activityId: number, indexId: number) => ({
    activityId,
    indexId,
  })),
};
