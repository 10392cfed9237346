import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import type { S_MONOPOLY_PLAY, S_MONOPOLY_SELECT } from '../../../core/net/messages';
import { Rpc } from '../../../core/net/rpc';
import { controllers } from '../../../core/session/controller/controllers';
import { eventFeature } from '../../../core/session/events/eventFeature';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { DragonBoatData } from './dragonBoatData';
import { DICE, dragonBoatPlan } from './plan';

const byActivity = (activityId: number) => ({ activityId });

const requests = {
  getDBInfo: question('C_DRAGON_BOAT', byActivity),
  getDBMapInfo: question('C_MONOPOLY', byActivity),
  dbMapPlay: request('C_MONOPOLY_PLAY', (activityId: number, num: number) => ({ activityId, num }), {
    oneAtATime: true,
  }),
  dbMapSelect: request('C_MONOPOLY_SELECT', (activityId: number, isNext: boolean) => ({ activityId, isNext }), {
    // The server knows where the boat is.
    refused: (activityId) => controllers.events.getDBMapInfo(activityId),
  }),
  dbMapReward: request(
    'C_MONOPOLY_REWARD',
    (activityId: number, indexId: number) => (boat().claim = { activityId, indexId }),
  ),
  repeatDBMapReward: request('C_MONOPOLY_REWARD', () => boat().claim),
  dbMusicShare: request('C_DRAGON_BOAT_SHARE', byActivity),
  dbMusicPlay: request('C_DRAGON_BOAT_PLAY', byActivity),
  dbMusicPlayReward: request('C_DRAGON_BOAT_PLAY_REWARD', byActivity),
  dbStoryReward: request('C_DRAGON_BOAT_REWARD', byActivity),
};

const boat = () => Mgr.data.Activity.DragonBoat;

const replies: Replies = {
  S_DRAGON_BOAT(reply) {
    boat().parseInfo(reply);
    const guide = Mgr.cfg.row('DragonBoat', reply.activityId)?.firstGuide;
    if (reply.info?.state === 1 && guide) Mgr.data.guide.startupWeak(guide);
    this.dispatch(ActivityCmd.DRAGON_BOAT_INFO);
    this.dispatch(ActivityCmd.CARD_STORY_UPDATE);
  },
  S_DRAGON_BOAT_REWARD({ activityId }) {
    Mgr.data.Activity.addStoryId(activityId);
    settle({ rewards: Mgr.cfg.row('DragonBoat', activityId)?.storyReward, show: 'fly' });
    this.dispatch(ActivityCmd.CARD_STORY_UPDATE);
  },

  // The board shows what a throw has brought when the boat has arrived.
  S_MONOPOLY(reply) {
    boat().parseMapInfo(reply);
    this.dispatch(ActivityCmd.DRAGON_BOAT_MAP_INFO);
  },
  S_MONOPOLY_PLAY(reply) {
    const { num, type, girdId, rewardItems } = reply;
    const data = boat();
    Object.assign(data, { cost: data.cost + num, type: type, index: girdId });
    // The board hears of the throw first: its totals wait for the boat.
    this.dispatch(ActivityCmd.DRAGON_BOAT_MAP_ROLL, reply);
    settle({ costs: new Map([[DICE, num]]), rewards: rewardItems, show: 'nothing' });
  },
  S_MONOPOLY_SELECT(reply) {
    Object.assign(boat(), { type: reply.type, index: reply.girdId });
    settle({ rewards: reply.rewardItems, show: 'nothing' });
    this.dispatch(ActivityCmd.DRAGON_BOAT_MAP_SELECT, reply);
  },
  S_MONOPOLY_REWARD({ rewardItems }) {
    boat().claim = null;
    settle({ rewards: rewardItems, show: 'fly' });
  },

  S_DRAGON_BOAT_SHARE({ activityId }) {
    const data = boat();
    if (!activityId || TimeUtil.isTheSameDay(data.shareTime)) return;
    settle({ rewards: Mgr.cfg.row('DragonBoat', activityId)?.firstShareReward, show: 'fly' });
    data.shareTime = Rpc.me.unanswered.askedAt;
    data.shareCount++;
    this.dispatch(ActivityCmd.DRAGON_BOAT_MUSIC_SHARE_UPDATE);
  },
  S_DRAGON_BOAT_PLAY({ activityId, playTotal }) {
    if (!activityId) return;
    Object.assign(boat(), { playTime: serverTime(), playCount: playTotal });
    this.dispatch(ActivityCmd.DRAGON_BOAT_MUSIC_PLAY_UPDATE);
  },
  S_DRAGON_BOAT_PLAY_REWARD({ activityId }) {
    const data = boat();
    if (!activityId || data.playStatus !== 0) return;
    settle({ rewards: Mgr.cfg.row('DragonBoat', activityId)?.firstPlayReward, show: 'fly' });
    data.playStatus = 1;
    this.dispatch(ActivityCmd.DRAGON_BOAT_MUSIC_PLAY_UPDATE);
  },
};

/** The festival of the dragon boats: a river to row round by dice, two games on it, a song, and all that events have. */
export const dragonBoat = eventFeature([{ plan: dragonBoatPlan, models: { DragonBoat: () => new DragonBoatData() } }], {
  requests: { ActivityController: requests },
  replies: { ActivityController: replies },
  onConnected: () => controllers.events.repeatDBMapReward(),
  later: () => import('./screens'),
});

declare module '../activityData' {
  interface EventModels {
    DragonBoat: DragonBoatData;
  }
}
declare module '../../../core/ui/notify/notices' {
  interface NoticeData {
    DRAGON_BOAT_MAP_ROLL: S_MONOPOLY_PLAY;
    DRAGON_BOAT_MAP_SELECT: S_MONOPOLY_SELECT;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface EventRequests extends RequestMethods<typeof requests> {}
}
