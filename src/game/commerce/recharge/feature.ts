import { ActAndFunType } from '../../../core/config/ids';
import { PRIVILEGES } from '../../../core/config/limits';
import { serverTime } from '../../../core/framework/time/serverTime';
import type { MainController } from '../../../core/session/controller/mainController';
import { isNewToday } from '../../../core/session/dots';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargeEnum } from '../../../core/session/records/kinds';
import { periodStart } from '../../../core/session/records/periods';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods } from '../../../core/session/requests/request';
import { TodayOpenType } from '../../../core/session/settings/names';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { MainCmd } from '../../../core/ui/notify/names';
import { saleOf } from '../purchase/goods';
import { rowOf } from '../purchase/grant';
import { paidFunctions } from './paidFunctions';
import { RechargeData } from './rechargeData';

const requests = {
  getActivityRechargeTimes: question('C_GIFT_SHOP', (activityId: number) => ({ activityId })),
};

const replies: Replies<MainController> = {
  S_GIFT_SHOP(reply) {
    Mgr.data.Main.Recharge.parseGiftShop(reply);
    this.dispatch(MainCmd.ACTIVITY_RECHARGE_UPDATE);
  },
};

/** What is sold once a day, a week or a month can be bought again when another one has begun. */
function startDay(now: number, since: number): void {
  for (const [goodType, counts] of Mgr.data.Main.Recharge.payLimitBuyTimes) {
    counts.forIn((key) => {
      const { limitType } = saleOf(rowOf, { goodType, goodId: Number(key) }) ?? {};
      if (periodStart(now, limitType) >= since) counts.set(key, 0);
    });
  }
  Edispatch.me.dispatch(MainCmd.RECHARGE_UPDATE);
}

/** What is sold for money. */
export const recharge: Feature = {
  models: { Recharge: () => new RechargeData() },
  requests: { MainController: requests },
  replies: { MainController: replies },
  iconDots: {
    [ActAndFunType.Recharge]: { on: [MainCmd.REDPOINT_RECHARGE], isDue: () => isNewToday(TodayOpenType.RECHARGE) },
  },
  functions: paidFunctions,
  login({ paymentLimitList, firstPayIds, optionalGiftPackageLimit, otherParams }) {
    const { Recharge } = Mgr.data.Main;
    const { pay_goods, pay_choose } = RechargeEnum;
    Recharge.parsePayLimit(pay_goods, paymentLimitList);
    for (const id of firstPayIds) Recharge.addPayTimes(pay_goods, id);
    Recharge.parsePayLimit(pay_choose, optionalGiftPackageLimit);
    Recharge.initPrivilegeTime(otherParams?.privilegeTime ?? new Map());
  },
  onLevel(level) {
    const news = PRIVILEGES.filter(([functionId]) => Mgr.cfg.row('FunOpen', functionId)?.minLevel === level);
    for (const [, goodId] of news) Mgr.data.Main.Recharge.addPrivilegeTime(goodId, serverTime());
  },
  onMidnight: { others: startDay },
  later: () => import('./screens'),
};

declare module '../../../core/session/models/mainData' {
  interface Models {
    Recharge: RechargeData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
