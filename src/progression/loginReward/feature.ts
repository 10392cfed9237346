/*
 * Joins the daily sign-in to the session: its model, its two requests, the dot on its icon and its
 * place among the greetings. The data sent at login fills the model, and `isDue` and `hasBox` read
 * from it. The greeting asks only about today's sign-in, while the dot also shows when a box is
 * waiting.
 */
import { ActAndFunType } from '../../config/ids';
import type { Feature } from '../../session/feature';
import { Mgr } from '../../session/locator/mgr';
import { type RequestMethods, request } from '../../session/requests/request';
import { MainCmd } from '../../ui/notify/names';
import { ModuleId } from '../../ui/screen/moduleId';
import { LoginRewardData } from './loginRewardData';

const LOGIN_REWARD_ICON = 1120;

const requests = {
  Login: request('C_DAILY_SIGN_IN', undefined, { busy: 'type_1650' }),
  GetLoginReward: request('C_DAILY_SIGN_REWARD', (indexId: number) => ({ indexId })),
};

/** There is a reward for today's sign-in. */
const isDue = () => Mgr.way.CheckOpen(ActAndFunType.Login_Reward) && !Mgr.data.Main.LoginReward.IsLogin;

/**
 * Looks for a box that was reached but not taken, among the rows whose `isFirst` matches the
 * player's. With `TimesFirst` 1, `Times` 9 and box 3 taken, a row of day 7 with `isFirst` 1 and
 * another `indexId` counts, while one of day 10 doesn't.
 */
function hasBox(): boolean {
  const { LoginReward } = Mgr.data.Main;
  return Mgr.cfg
    .rows('DailySignInReward')
    .some(
      (row) =>
        row.isFirst === LoginReward.TimesFirst && row.day <= LoginReward.Times && !LoginReward.HasGet(row.indexId),
    );
}

/** The daily sign-in. */
export const loginReward: Feature = {
  models: { LoginReward: () => new LoginRewardData() },
  requests: { MainController: requests },
  iconDots: { [LOGIN_REWARD_ICON]: { on: [MainCmd.REDPOINT_MENU], isDue: () => isDue() || hasBox() } },
  greetings: [{ place: 20, module: ModuleId.LoginRewardModule, isDue }],
  login({ dailySignInInfo }) {
    if (dailySignInInfo) Mgr.data.Main.LoginReward.parseLoginData(dailySignInInfo);
  },
};

declare module '../../session/models/mainData' {
  interface Models {
    LoginReward: LoginRewardData;
  }
}
declare module '../../session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
