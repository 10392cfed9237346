import { ActAndFunType, ProfileType } from '../../../core/config/ids';
import { reportEvent } from '../../../core/platform/reports';
import { isRed } from '../../../core/session/dots';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import type { Replies } from '../../../core/session/replies/replies';
import { type RequestMethods, request } from '../../../core/session/requests/request';
import { CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { givenBy } from '../../../widgets/rewards';
import { checkSevenDays } from '../../progression/tasks/sevenDays';
import { claim } from '../offers/claim';
import { grants } from '../offers/grants';
import { SECOND_DAY, SevenDayData } from './sevenDayData';

const { Seven_Day_Task, SECOND_DAY_REWARD } = ActAndFunType;
const week = () => Mgr.data.CommonActivity.SevenDay;

const requests = {
  /** Takes the rewards of all days that have come. */
  login: request('C_SEVEN_DAY_LOGIN_REWARD', undefined, { oneAtATime: 'C_SEVEN_DAY_LOGIN_REWARD_V2' }),
  loginDay: request('C_SEVEN_DAY_LOGIN_REWARD_V2', (day: number) => ({ days: [day] }), {
    oneAtATime: 'C_SEVEN_DAY_LOGIN_REWARD',
  }),
};

function takeDays(days: readonly number[]): void {
  const rows = days.flatMap((day) => Mgr.cfg.row('SevenLogin', day) ?? []);
  claim(
    grants.sevenDays,
    rows.map((row) => ({ rewardItems: givenBy(row, false) })),
  );
  week().parseTaken(days);
}

const replies: Replies = {
  S_SEVEN_DAY_LOGIN_REWARD({ rewardDays }) {
    takeDays(rewardDays);
    this.dispatch(CommonActivityCmd.SEVEN_DAY_UPDATE);
    checkSevenDays();
    this.dispatch(MainCmd.REDPOINT_SEVENDAY);
    Mgr.way.updateActivity();
    reportEvent('Activity', { newbie_activity_rewarded: Seven_Day_Task });
  },
  S_SEVEN_DAY_LOGIN_REWARD_V2(reply) {
    replies.S_SEVEN_DAY_LOGIN_REWARD!.call(this, reply);
  },
};

/** Each day of a new player's first week has a reward, and targets. */
export const sevenDays: Feature = {
  offers: { SevenDay: () => new SevenDayData() },
  functions: {
    [Seven_Day_Task]: { takesPlace: () => !week().isOver },
    [SECOND_DAY_REWARD]: { isOpen: () => week().showSecond },
  },
  iconDots: {
    [Seven_Day_Task]: {
      on: [MainCmd.REDPOINT_SEVENDAY],
      isDue: () => isRed(RedPointType.SEVENDAY_TASK) || week().hasReward,
    },
    [SECOND_DAY_REWARD]: { on: [MainCmd.REDPOINT_SEVENDAY], isDue: () => week().canTake(SECOND_DAY) },
  },
  requests: { CommonActivityController: requests },
  replies: { CommonActivityController: replies },
  profile: (records) => week().parseTaken(records.list(ProfileType.USER_INFO_TYPE_SEVEN_DAY_LOGIN)),
  login({ otherParams }) {
    week().isOver = otherParams?.isCompleteSevenTarget ?? false;
  },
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
