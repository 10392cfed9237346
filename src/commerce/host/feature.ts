import { HOST_LEVEL } from '../../config/limits';
import type { S_GAME_CIRCLE } from '../../net/messages';
import { PlatformEnum } from '../../platform/editions/platformEnum';
import { PlatformConfig } from '../../platform/platformConfig';
import { isNewToday } from '../../session/dots';
import type { Feature } from '../../session/feature';
import { Mgr } from '../../session/locator/mgr';
import type { RequestMethods } from '../../session/requests/request';
import { TodayOpenType } from '../../session/settings/names';
import { ModuleId } from '../../ui/screen/moduleId';
import { hostReplies } from './hostReplies';
import { hostRequests } from './hostRequests';

/** Rewards that only some hosts have: for reminders, the sidebar, the desktop and the game club. */
export const host: Feature = {
  requests: { MainController: hostRequests },
  replies: { MainController: hostReplies },
  greetings: [
    {
      place: 80,
      module: ModuleId.TtSliderBarModule,
      isDue() {
        const { Level, isTTAddtodeskGetted, isTTSliderBarGetted } = Mgr.data.User;
        const isAllTaken = isTTAddtodeskGetted && (isTTSliderBarGetted || Mgr.plat.platform.isIos);
        const isNew = isNewToday(TodayOpenType.TT_SLIDER);
        return PlatformConfig.platform === PlatformEnum.PF_TT && Level >= HOST_LEVEL && isNew && !isAllTaken;
      },
    },
  ],
};

declare module '../../session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof hostRequests> {}
}
declare module '../../ui/notify/notices' {
  interface NoticeData {
    S_GAME_CIRCLE: S_GAME_CIRCLE;
    /** The kind of the reward. */
    S_GAME_CIRCLE_REWARD: number;
  }
}
