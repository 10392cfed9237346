import { Config } from '../../../core/config/constants';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import type { flowerGod as messages } from '../../../core/net/messages';
import { Msg } from '../../../core/platform/prompt/msg';
import { eventFeature } from '../../../core/session/events/eventFeature';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';
import { FlowerGodData } from './flowerGodData';
import { flowerGodPlan, POINT } from './plan';

const byActivity = (activityId: number) => ({ activityId });

const requests = {
  getFlowerGodInfo: question('C_FLOWER_GOD', byActivity),
  flowerGodFeed: request('C_FLOWER_GOD_FEEDING', (activityId: number, itemId: number, num: number) => ({
    activityId,
    itemId,
    num,
  })),
  getFlowerGodReward: request('C_FLOWER_GOD_FREE_REWARD', (activityId: number, indexId: number) => ({
    activityId,
    indexId,
  })),
  getFlowerGodDailyInfo: question('C_FLOWER_GOD_TASK', byActivity),
  flowerGodDailyCommit: request('C_FLOWER_GOD_TASK_COMMIT', byActivity),
  flowerGodDailyClear: request('C_FLOWER_GOD_TASK_CLEAR_CD', byActivity),
};

const god = () => Mgr.data.Activity.FlowerGod;
const FIRST_TIME = 1;
/** The effect rises below the middle. */
const BELOW = 150;

function showFed(points: number, extra: number): void {
  const { stageWidth, stageHeight } = StageUtil;
  TopEffectPlay.me.play('seedUp_s_ske', 'animation', undefined, 'top', stageWidth / 2, stageHeight / 2 + BELOW);
  const blessing = extra ? HtmlUtil.getColorText(`(+${extra})`, TextColor.Red) : '';
  Msg.prompt(`${clientText(Words.goddessBlessing)}+${points}${blessing}`);
}

const replies: Replies = {
  S_FLOWER_GOD(reply) {
    god().parseInfo(reply);
    const guide = Config.FlowerGod?.firstGuide;
    if (reply.state === FIRST_TIME && guide) Mgr.data.guide.startupWeak(guide);
    this.dispatch(ActivityCmd.FLOWER_GOD_INFO);
  },
  S_FLOWER_GOD_FEEDING(reply) {
    const { itemId, num, getNum, getExtraNum } = reply;
    god().parseFeed(reply);
    settle({ costs: new Map([[itemId, num]]), rewards: new Map([[POINT, getNum + getExtraNum]]), show: 'nothing' });
    this.dispatch(ActivityCmd.FLOWER_GOD_UPDATE);
    showFed(getNum, getExtraNum);
  },
  S_FLOWER_GOD_FREE_REWARD({ indexId }) {
    god().addFreeGet(indexId);
    settle({ rewards: Mgr.cfg.row('FlowerGodGift', indexId)?.rewardItems, show: 'fly' });
    this.dispatch(ActivityCmd.FLOWER_GOD_REWARD_UPDATE);
    this.dispatch(MainCmd.REDPOINT_FLOWERGOD);
  },

  S_FLOWER_GOD_TASK({ info }) {
    takeWish(info);
    this.dispatch(ActivityCmd.FLOWER_GOD_TASK_UPDATE);
  },
  S_FLOWER_GOD_TASK_COMMIT({ info }) {
    // The reply brings the next wish.
    const granted = Mgr.cfg.row('FlowerGodTask', god().id);
    settle({ costs: granted?.costItems, rewards: granted?.rewardItems, show: 'fly' });
    takeWish(info);
    this.dispatch(ActivityCmd.FLOWER_GOD_TASK_UPDATE);
  },
  S_FLOWER_GOD_TASK_CLEAR_CD({ info }) {
    takeWish(info);
    this.dispatch(ActivityCmd.FLOWER_GOD_TASK_UPDATE);
  },
};

function takeWish(info: messages.TASK | null | undefined): void {
  if (info) god().parseTask(info);
}

/** The flower god's feast: all players feed her together, and her gifts are for all. */
export const flowerGod = eventFeature([{ plan: flowerGodPlan, models: { FlowerGod: () => new FlowerGodData() } }], {
  requests: { ActivityController: requests },
  replies: { ActivityController: replies },
  later: () => import('./screens'),
});

declare module '../activityData' {
  interface EventModels {
    FlowerGod: FlowerGodData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface EventRequests extends RequestMethods<typeof requests> {}
}
