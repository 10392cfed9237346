import { Config } from '../../../core/config/constants';
import { ActAndFunType } from '../../../core/config/ids';
import { ItemInfo } from '../../../core/config/itemInfo';
import { controllers } from '../../../core/session/controller/controllers';
import { isNewToday, isRed } from '../../../core/session/dots';
import { eventFeature } from '../../../core/session/events/eventFeature';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { TodayOpenType } from '../../../core/session/settings/names';
import type { GameController } from '../../../core/ui/mvc/gameController';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { ChrisData } from './chrisData';
import { christmasPlan, spendingPlan } from './plan';

const { CHRIS_REWARD, CHRIS_TASK, CHRIS_RECORD, CHRIS_COMPOSE } = RedPointType;

/** The player's own tree. */
const OWN = 1;
const byActivity = (activityId: number) => ({ activityId });

const requests = {
  getChrisInfo: question('C_GAME_CHRISTMAS', (activityId: number) => ({ activityId, type: OWN })),
  getChrisFriendList: question('C_GAME_CHRISTMAS_FRIEND', byActivity),
  chrisStealFriend: request('C_GAME_CHRISTMAS_STEAL', (activityId: number, friendId: number) => ({
    activityId,
    friendId,
  })),
  getChrisLog: question('C_GAME_CHRISTMAS_LOG', byActivity),
  getChrisLogReward: request('C_GAME_CHRISTMAS_LOG_REWARD', (activityId: number, logId: string) => ({
    activityId,
    logId,
  })),
  chrisSpeedUp: request('C_GAME_CHRISTMAS_SPEEDUP', (activityId: number) => ({ activityId, num: 1 })),
  chrisCompose: request('C_GAME_CHRISTMAS_COMPOSE', byActivity),
  getChrisTreeReward: request('C_GAME_CHRISTMAS_TREE_REWARD', byActivity),
};

const chris = () => Mgr.data.Activity.Chris;
/** The tree has changed, and with it what can be made of its gifts. */
function tell(controller: GameController): void {
  controller.dispatch(ActivityCmd.CHRIS_UPDATE);
  chris().checkCompose();
}
function tellLog(controller: GameController): void {
  controller.dispatch(ActivityCmd.CHRIS_LOG_UPDATE);
  Mgr.data.Main.RedPoint.setRedPoint(
    CHRIS_RECORD,
    chris().logs.some(({ isTaken }) => !isTaken),
  );
  controller.dispatch(MainCmd.REDPOINT_CHRIS);
}
function showGains(items: ItemInfo[]): void {
  if (items.length > 0) Mgr.module.openModule(ModuleId.ChrisRewardAlertModule, items);
}

const replies: Replies = {
  S_GAME_CHRISTMAS(reply) {
    chris().parseInfo(reply);
    tell(this);
  },
  S_GAME_CHRISTMAS_TREE_REWARD(reply) {
    const gains = ItemInfo.createItemsI(
      new Map([...reply.treeItems].map(([id, count]) => [id, count - Mgr.data.getItemCount(id)])),
    );
    showGains(gains);
    chris().parseTreeReward(reply);
    tell(this);
  },
  S_GAME_CHRISTMAS_SPEEDUP(reply) {
    chris().parseSpeedUp(reply);
    this.dispatch(ActivityCmd.CHRIS_UPDATE);
  },
  S_GAME_CHRISTMAS_COMPOSE({ status }) {
    if (!status) return;
    const { combineCost, combineTarget } = Config.ChrisCfg;
    settle({ costs: combineCost, rewards: combineTarget, show: 'fly' });
    tell(this);
  },
  S_GAME_CHRISTMAS_FRIEND(reply) {
    chris().parseFriendList(reply);
    this.dispatch(ActivityCmd.CHRIS_FRIEND_UPDATE);
  },
  S_GAME_CHRISTMAS_STEAL(reply) {
    chris().parseFriendSteal(reply);
    if (reply.status) {
      const { pickReward, stealId } = Config.ChrisCfg;
      settle({ costs: new Map([[stealId, 1]]), rewards: pickReward, show: 'nothing' });
      showGains(ItemInfo.createItemsC(pickReward));
    } else {
      // Its owner may just have emptied the tree: more will grow on it today.
      const activity = Mgr.way.firstActivity(christmasPlan.functionId);
      if (activity) controllers.events.getChrisFriendList(activity.activityId);
    }
    this.dispatch(ActivityCmd.CHRIS_UPDATE);
    this.dispatch(ActivityCmd.CHRIS_FRIEND_UPDATE);
  },
  S_GAME_CHRISTMAS_LOG(reply) {
    chris().parseLog(reply);
    tellLog(this);
  },
  S_GAME_CHRISTMAS_LOG_REWARD(reply) {
    chris().parseLogReward(reply);
    settle({ rewards: reply.rewardItems, show: 'fly' });
    tellLog(this);
  },
};

/** Christmas: a tree on which gifts grow, friends who come for some, and a star that is made of them. */
export const christmas = eventFeature(
  [
    {
      plan: christmasPlan,
      models: { Chris: () => new ChrisData() },
      ask: (activityId) => controllers.events.getChrisInfo(activityId),
    },
    { plan: spendingPlan, ask: (activityId) => controllers.offers.getActivityMoneyInfo(activityId) },
  ],
  {
    requests: { ActivityController: requests },
    replies: { ActivityController: replies },
    redDots: {
      19: [CHRIS_REWARD, MainCmd.REDPOINT_CHRIS],
      21: [CHRIS_RECORD, MainCmd.REDPOINT_CHRIS],
    },
    iconDots: {
      [ActAndFunType.Chris]: {
        on: [MainCmd.REDPOINT_CHRIS],
        isDue: () =>
          [CHRIS_REWARD, CHRIS_TASK, CHRIS_RECORD, CHRIS_COMPOSE].some(isRed) || isNewToday(TodayOpenType.CHRIS_SHOP),
      },
      [ActAndFunType.ACT_Reward]: { on: [MainCmd.REDPOINT_CHRIS], isDue: () => isRed(CHRIS_REWARD) },
    },
    start: () => Edispatch.me.on(MainCmd.AMOUNT_UPDATE, () => chris().checkCompose()),
    later: () => import('./screens'),
  },
);

declare module '../activityData' {
  interface EventModels {
    Chris: ChrisData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface EventRequests extends RequestMethods<typeof requests> {}
}
