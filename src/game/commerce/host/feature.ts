import { ProfileType } from '../../../core/config/ids';
import { HOST_LEVEL } from '../../../core/config/limits';
import type { S_GAME_CIRCLE } from '../../../core/net/messages';
import { hostExtras } from '../../../core/platform/hosts/extras';
import { isNewToday } from '../../../core/session/dots';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { GameClubData } from '../../../core/session/models/gameClubData';
import type { RequestMethods } from '../../../core/session/requests/request';
import { TodayOpenType } from '../../../core/session/settings/names';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { hostReplies } from './hostReplies';
import { hostRequests } from './hostRequests';

/** Rewards that only some hosts have: for reminders, the sidebar, the desktop and the game club. */
export const host: Feature = {
  services: {
    subscription: () => ({
      checkSubscript(kind) {
        if (hostExtras().feed) void import('./reminders').then(({ offerReminder }) => offerReminder(kind));
      },
    }),
  },
  requests: { MainController: hostRequests },
  replies: { MainController: hostReplies },
  greetings: [
    {
      place: 80,
      module: ModuleId.TtSliderBarModule,
      isDue() {
        const { level, isDesktopTaken, isSidebarTaken } = Mgr.data.User;
        const isAllTaken = isDesktopTaken && (isSidebarTaken || Mgr.plat.platform.isIos);
        const isNew = isNewToday(TodayOpenType.TT_SLIDER);
        return hostExtras().sidebar !== undefined && level >= HOST_LEVEL && isNew && !isAllTaken;
      },
    },
  ],
  profile(records) {
    const { User } = Mgr.data;
    User.isDesktopTaken = records.number(ProfileType.USER_INFO_TYPE_TT_COLLECT_REWARDED) === 1;
    const reminders = ProfileType.USER_INFO_TYPE_SUBSCRIBE_REWARD;
    if (records.text(reminders)) User.subscribeRewardSign = records.number(reminders);
    User.gameClub = new GameClubData();
    User.gameClub.signInDays = records.number(ProfileType.USER_INFO_TYPE_GAME_CIRCLE_SIGN_DAY);
  },
  /** The sidebar has its next reward, and the club's day begins with nothing done. */
  onMidnight: {
    others() {
      const { gameClub } = Mgr.data.User;
      gameClub.dailyTask = [];
      gameClub.gameData.clear();
      Edispatch.me.dispatch(MainCmd.GET_TT_REWARD);
      if (Mgr.module.isOpen(ModuleId.GameClubMainModule)) Edispatch.me.dispatch(MainCmd.ON_FOCUS_IN);
    },
  },
  later: () => import('./screens'),
};

declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof hostRequests> {}
}
declare module '../../../core/ui/notify/notices' {
  interface NoticeData {
    S_GAME_CIRCLE: S_GAME_CIRCLE;
    /** The kind of the reward. */
    S_GAME_CIRCLE_REWARD: number;
  }
}
