import { ItemInfo } from '../../core/config/itemInfo';
import { allEvents } from '../../core/session/features';
import { settle } from '../../core/session/items/settle';
import { Mgr } from '../../core/session/locator/mgr';
import { RedPointType } from '../../core/session/models/redPointData';
import type { Replies } from '../../core/session/replies/replies';
import { Edispatch } from '../../core/ui/notify/edispatch';
import { ActivityCmd, CommonActivityCmd, MainCmd } from '../../core/ui/notify/names';
import { givenBy } from '../../widgets/rewards';

const signOf = (activityId: number): string | undefined => {
  const functionId = Mgr.cfg.row('Activity', activityId)?.funId;
  return allEvents().find(({ plan }) => plan.functionId === functionId)?.plan.sign;
};

/** What the server answers about any event. A row that the tables lack gives nothing, and is taken all the same. */
export const eventReplies: Replies = {
  S_ACTIVITY_PROGRESS_REWARD({ activityId, indexId }) {
    const rung = Mgr.cfg.row('ActivityProgressReward', indexId);
    if (rung) settle({ rewards: givenBy(rung, false), show: 'dialog', sign: signOf(activityId) });
    Mgr.data.Activity.addTaken(activityId, indexId);
    this.dispatch(ActivityCmd.ACTIVITY_GET_UPDATE);
  },

  S_ACTIVITY_ITEM({ items }) {
    Mgr.data.setItems(ItemInfo.createItemsI(items));
  },

  S_ACTIVITY_SIGN_IN({ activityId, indexId, isReSign }) {
    const { Activity } = Mgr.data;
    Activity.addLogin(activityId, indexId);
    settle({ rewards: Mgr.cfg.row('ActivitySignIn', indexId)?.rewardItems, show: 'fly' });
    Activity.setLoginCount(activityId, Activity.loginCount(activityId) + 1);
    if (isReSign) Activity.setReloginCount(activityId, Activity.reLoginCount(activityId) + 1);
    this.dispatch(ActivityCmd.ACTIVITY_LOGIN_UPDATE);
  },

  S_RANK_ACTIVITY(reply) {
    Mgr.data.Activity.parseRank(reply);
    this.dispatch(ActivityCmd.RANK_ACTIVITY_UPDATE);
  },

  S_ACTIVITY_COLLECT({ activityId, Rewards }) {
    for (const index of Rewards) Mgr.data.Activity.addCollect(activityId, index);
    this.dispatch(ActivityCmd.COLLECT_UPDATE);
  },
  S_ACTIVITY_COLLECT_REWARD({ activityId, index }) {
    if (activityId && index) {
      Mgr.data.Activity.addCollect(activityId, index);
      const row = Mgr.cfg.row('Collect', index);
      if (row) settle({ rewards: givenBy({ ...row, replaceRewards: row.replaceItems }, false), show: 'dialog' });
    }
    this.dispatch(ActivityCmd.COLLECT_UPDATE);
  },

  S_WAY_DAY({ info }) {
    if (info) {
      const { activityId, total, score, reward } = info;
      const { Activity } = Mgr.data;
      Activity.parsePoints(activityId, { total, num: Mgr.data.getItemCount(Activity.pointId(activityId)), reward });
      // The scores of the small game.
      if (Mgr.cfg.lastRow('ActivityGame', { activityId })) Object.assign(Activity.Worker, { all: total, max: score });
    }
    this.dispatch(ActivityCmd.WORKER_UPDATE);
  },
};

/** The red point goes when nothing is left to take. */
function updateSpending(activityId: number): void {
  const { Spending, RedPoint } = Mgr.data.Main;
  const money = Spending.activityMoney(activityId);
  const steps = Mgr.cfg.rowsBy('Cumulative', 'activityId', activityId);
  const isDue = steps.some(({ id, num }) => money >= num && !Spending.activityReward(activityId, id));
  RedPoint.setRedPoint(RedPointType.CHRIS_REWARD, isDue);
  Edispatch.me.dispatch(MainCmd.REDPOINT_CHRIS);
  Edispatch.me.dispatch(CommonActivityCmd.ACTIVITY_MONEY_UPDATE);
}

/** The money that was spent while an event runs, and what it brings. */
export const spendingReplies: Replies = {
  S_GAME_PAYMENT_ACCUMULATED({ activityId, money, info }) {
    const { Spending } = Mgr.data.Main;
    Spending.setActivityMoney(activityId, money);
    Spending.setActivityReward(activityId, info);
    updateSpending(activityId);
  },
  S_GAME_PAYMENT_ACCUMULATED_REWARD({ activityId, indexId }) {
    const row = Mgr.cfg.row('Cumulative', indexId);
    if (row) {
      Mgr.data.Main.Spending.addActivityReward(activityId, indexId);
      settle({ rewards: row.rewardItems, show: 'fly' });
    }
    updateSpending(activityId);
  },
};
