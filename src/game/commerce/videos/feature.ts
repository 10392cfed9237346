import { TaskType, VideoReset } from '../../../core/config/ids';
import type { MainController } from '../../../core/session/controller/mainController';
import type { Feature } from '../../../core/session/feature';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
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

/** What the player gets for videos and shares. */
export const videos: Feature = {
  models: { Video: () => new VideoData(), VideoShare: () => new VideoShareData() },
  requests: { MainController: requests },
  replies: { MainController: replies },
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
