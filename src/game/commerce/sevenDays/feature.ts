import { ActAndFunType } from '../../../core/config/ids';
import { reportEvent } from '../../../core/platform/reports';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { type RequestMethods, request } from '../../../core/session/requests/request';
import { CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { checkSevenDays } from '../../progression/tasks/sevenDays';
import { claim } from '../offers/claim';
import { grants } from '../offers/grants';
import { SevenDayData } from './sevenDayData';

const requests = {
  /** Takes the rewards of all days that have come. */
  login: request('C_SEVEN_DAY_LOGIN_REWARD', undefined, { oneAtATime: 'C_SEVEN_DAY_LOGIN_REWARD_V2' }),
  loginDay: request('C_SEVEN_DAY_LOGIN_REWARD_V2', (day: number) => ({ days: [day] }), {
    oneAtATime: 'C_SEVEN_DAY_LOGIN_REWARD',
  }),
};

function takeDays(days: readonly number[]): void {
  claim(
    grants.sevenDays,
    days.map((day) => Mgr.cfg.row('SevenLogin', day)),
  );
  Mgr.data.CommonActivity.SevenDay.parseTaken(days);
}

const replies: Replies = {
  S_SEVEN_DAY_LOGIN_REWARD({ rewardDays }) {
    takeDays(rewardDays);
    this.dispatch(CommonActivityCmd.SEVEN_DAY_UPDATE);
    checkSevenDays();
    this.dispatch(MainCmd.REDPOINT_SEVENDAY);
    Mgr.way.updateActivity();
    reportEvent('Activity', { newbie_activity_rewarded: ActAndFunType.Seven_Day_Task });
  },
  S_SEVEN_DAY_LOGIN_REWARD_V2(reply) {
    replies.S_SEVEN_DAY_LOGIN_REWARD!.call(this, reply);
  },
};

/** Each day of a new player's first week has a reward. */
export const sevenDays: Feature = {
  offers: { SevenDay: () => new SevenDayData() },
  requests: { CommonActivityController: requests },
  replies: { CommonActivityController: replies },
  later: () => import('./screens'),
};

declare module '../offers/commonActivityData' {
  interface OfferModels {
    SevenDay: SevenDayData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface OfferRequests extends RequestMethods<typeof requests> {}
}
