import { ActAndFunType } from '../../../core/config/ids';
import { Rpc } from '../../../core/net/rpc';
import type { MainController } from '../../../core/session/controller/mainController';
import type { Feature } from '../../../core/session/feature';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { type RequestMethods, request } from '../../../core/session/requests/request';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { givenBy } from '../../../widgets/rewards';
import { LoginRewardData } from './loginRewardData';

const requests = {
  login: request('C_DAILY_SIGN_IN', undefined, { oneAtATime: true }),
  getLoginReward: request('C_DAILY_SIGN_REWARD', (indexId: number) => ({ indexId })),
};

function tell(): void {
  Edispatch.me.dispatch(MainCmd.SIGN_UPDATE);
  Edispatch.me.dispatch(MainCmd.REDPOINT_MENU);
}

const replies: Replies<MainController> = {
  S_DAILY_SIGN_IN({ status }) {
    if (!status) return;
    const { LoginReward } = Mgr.data.Main;
    // Known before it counts: after the last of the seven days they begin anew at midnight, which may have passed.
    const { today, dayFirst } = LoginReward;
    LoginReward.addLogin(Rpc.me.unanswered.askedAt);
    for (const row of Mgr.cfg.rows('DailySignIn')) {
      if (row.isFirst === dayFirst && row.day === today) settle({ rewards: givenBy(row, false), show: 'fly' });
    }
    tell();
  },

  S_DAILY_SIGN_REWARD({ indexId, rewardItems }) {
    Mgr.data.Main.LoginReward.addGet(indexId);
    settle({ rewards: rewardItems, show: 'dialog' });
    tell();
  },
};

/** There is a reward for today's sign-in. */
const isDue = () => Mgr.way.checkOpen(ActAndFunType.Login_Reward) && !Mgr.data.Main.LoginReward.isLogin;

const hasBox = () => {
  const { LoginReward } = Mgr.data.Main;
  return LoginReward.boxes.some(({ indexId, day }) => day <= LoginReward.times && !LoginReward.hasGet(indexId));
};

/** The daily sign-in. */
export const loginReward: Feature = {
  models: { LoginReward: () => new LoginRewardData() },
  requests: { MainController: requests },
  replies: { MainController: replies },
  iconDots: { [ActAndFunType.Login_Reward]: { on: [MainCmd.REDPOINT_MENU], isDue: () => isDue() || hasBox() } },
  greetings: [{ place: 20, module: ModuleId.LoginRewardModule, isDue }],
  login({ dailySignInInfo }) {
    if (dailySignInInfo) Mgr.data.Main.LoginReward.parseLoginData(dailySignInInfo);
  },
  onMidnight: { others: tell },
  later: () => import('./screens'),
};

declare module '../../../core/session/models/mainData' {
  interface Models {
    LoginReward: LoginRewardData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
