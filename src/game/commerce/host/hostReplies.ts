import { cellsOf } from '../../../core/config/itemInfo';
import { LogUtil } from '../../../core/framework/log/logUtil';
import type { MainController } from '../../../core/session/controller/mainController';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import { settingItems } from '../../../core/session/records/setting';
import type { Replies } from '../../../core/session/replies/replies';
import { MainCmd } from '../../../core/ui/notify/names';
import { sidebarDay } from './rules';

const grantSetting = (name: 'SubscribeReward' | 'DesktopReward') =>
  settle({ rewards: cellsOf(settingItems(name)), show: 'dialog' });

function grantSubscription(controller: MainController, status: boolean): void {
  if (!status) return;
  Mgr.data.User.subscribeRewardSign = 1;
  grantSetting('SubscribeReward');
  controller.dispatch(MainCmd.SUBSCRIBE_REWARD);
}

function grantSidebar(controller: MainController, status: boolean): void {
  if (!status) return;
  const { User } = Mgr.data;
  const row = Mgr.cfg.row('TtSidebarReward', sidebarDay(User.ttSliderRewardDays));
  User.isSidebarTaken = true;
  settle({ rewards: row?.rewardItems, show: 'dialog' });
  controller.dispatch(MainCmd.GET_TT_REWARD);
}

const taskRewards = (index: number) => Mgr.cfg.row('GameCircleTask', index)?.rewardItems;
/** What the game club gives: where it is noted, and where it stands. */
const clubRewards = [
  { taken: 'signIn', rewards: (index: number) => Mgr.cfg.row('GameCircleSignIn', index)?.rewardItems },
  { taken: 'training', rewards: taskRewards },
  { taken: 'dailyTask', rewards: taskRewards },
] as const;

export const hostReplies: Replies<MainController> = {
  S_WX_SUBSCRIBE() {
    this.dispatch(MainCmd.SUBSCRIBE_UPDATE);
  },
  S_TT_SUBSCRIBE() {
    this.dispatch(MainCmd.SUBSCRIBE_UPDATE);
  },
  S_WX_SUBSCRIBE_REWARD({ status }) {
    grantSubscription(this, status);
  },
  S_TT_SUBSCRIBE_REWARD({ status }) {
    LogUtil.me.trace('订阅奖励返回:', status);
    grantSubscription(this, status);
  },
  S_TT_FEED_SUBSCRIBE() {},
  S_SIDEBAR_REWARD({ status }) {
    grantSidebar(this, status);
  },
  S_SIDEBAR_REWARD_V2({ status }) {
    grantSidebar(this, status);
  },
  S_COLLECT_REWARD({ status }) {
    if (!status) return;
    Mgr.data.User.isDesktopTaken = true;
    grantSetting('DesktopReward');
    this.dispatch(MainCmd.GET_TT_REWARD2);
  },
  S_GAME_CIRCLE(reply) {
    const { gameClub } = Mgr.data.User;
    const { dailyTask, signIn, signInDays, training, list } = reply;
    Object.assign(gameClub, { dailyTask, signIn, signInDays, training });
    for (const [key, value] of list) gameClub.gameData.set(key, value);
    this.dispatch(MainCmd.S_GAME_CIRCLE, reply);
  },
  S_GAME_CIRCLE_REWARD({ type, index }) {
    const kind = clubRewards[type];
    if (kind) {
      const taken = Mgr.data.User.gameClub[kind.taken];
      if (!taken.includes(index)) taken.push(index);
      settle({ rewards: kind.rewards(index), show: 'fly' });
    }
    this.dispatch(MainCmd.S_GAME_CIRCLE_REWARD, type);
  },
};
