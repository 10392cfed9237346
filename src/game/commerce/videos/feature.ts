import { ProfileType, TaskType, VideoEnum as V, VideoReset } from '../../../core/config/ids';
import { ItemInfo } from '../../../core/config/itemInfo';
import { serverTime } from '../../../core/framework/time/serverTime';
import type { MainController } from '../../../core/session/controller/mainController';
import type { VideoOffer } from '../../../core/session/controller/rewardedVideo';
import type { Feature } from '../../../core/session/feature';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import { whole } from '../../../core/session/records/numbers';
import { setting } from '../../../core/session/records/setting';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { VideoData } from './videoData';
import { VideoShareData } from './videoShareData';

const requests = {
  getVSReward: request('C_SHARE', (itemId: number) => ({ itemId })),
  getBalloonInfo: question('C_HOT_AIR_BALLOON'),
  getBalloonReward: request('C_HOT_AIR_BALLOON_REWARD'),
};

const replies: Replies<MainController> = {
  /** The reward was given when the video ended. */
  S_VIDEO_REWARD() {},
  S_SHARE: ({ itemId }) => Mgr.data.Main.VideoShare.reward(itemId),
  S_HOT_AIR_BALLOON({ data }) {
    Mgr.data.User.updateBalloon(data);
  },
  /** The reply already tells of the next balloon. */
  S_HOT_AIR_BALLOON_REWARD({ data }) {
    const { User } = Mgr.data;
    settle({ rewards: Mgr.cfg.row('HotAirBalloon', User.balloonIndex)?.rewardItems, show: 'dialog' });
    User.updateBalloon(data);
    Mgr.task.addTaskValue(TaskType.balloons, 1);
  },
  S_SHARE_TOUCH() {},
};

const rowItems = (videoId: number) => ItemInfo.createItemsM(Mgr.cfg.row('Video', videoId)?.rewardItems ?? '');

function giveItems({ videoId }: VideoOffer): void {
  const items = rowItems(videoId);
  Mgr.ani.showItemsGet(items);
  Mgr.data.addItems(items);
}

/** What the player gets for videos and shares. */
export const videos: Feature = {
  models: { Video: () => new VideoData(), VideoShare: () => new VideoShareData() },
  requests: { MainController: requests },
  replies: { MainController: replies },
  videos: {
    [V.moreGold]({ videoId }) {
      const seconds = whole(Mgr.cfg.row('Video', videoId)?.rewardItems);
      Mgr.data.User.setProfile(ProfileType.USER_INFO_TYPE_VIDEO_BUFF, String(serverTime() + 1000 * seconds));
    },
    [V.moreForRabbit](offer) {
      giveItems(offer);
      Mgr.data.User.rabbitCount++;
      Mgr.task.addTaskValue(TaskType.rabbits, 1);
    },
    [V.things]: giveItems,
    [V.moreThings]: giveItems,
    [V.thingsBetweenOrders]({ videoId }) {
      const end = serverTime() + 1000 * setting('OrderPause');
      Mgr.data.User.setProfile(ProfileType.USER_INFO_TYPE_FLOWER_ORDER_VIDEO_CD, String(end));
      const items = rowItems(videoId);
      Mgr.data.addItems(items);
      Mgr.ani.showAlert(items);
    },
    [V.balloon]() {
      this.getBalloonReward();
    },
    [V.bonus]: ({ param }) => Mgr.data.Main.VideoShare.reward(whole(param)),
  },
  login({ videoList, hourVideoList, shareList, hotAirBalloon }) {
    const { Main, User } = Mgr.data;
    Main.Video.setPB(videoList, hourVideoList);
    Main.VideoShare.parseData(shareList);
    User.updateBalloon(hotAirBalloon);
  },
  later: () => import('./screens'),
  onMidnight: { videos: () => Mgr.data.Main.Video.clearTimes(VideoReset.Midnight) },
  onFive: () => Mgr.data.Main.Video.clearTimes(VideoReset.Five),
};

declare module '../../../core/session/models/mainData' {
  interface Models {
    Video: VideoData;
    VideoShare: VideoShareData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
