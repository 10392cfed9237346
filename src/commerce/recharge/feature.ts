import { ActAndFunType, LimitGiftType } from '../../config/ids';
import { controllers } from '../../session/controller/controllers';
import type { MainController } from '../../session/controller/mainController';
import { isNewToday, isRed } from '../../session/dots';
import type { Feature } from '../../session/feature';
import { Mgr } from '../../session/locator/mgr';
import { RedPointType } from '../../session/models/redPointData';
import { MemberInfo } from '../../session/records/memberInfo';
import type { Replies } from '../../session/replies/replies';
import { type RequestMethods, request } from '../../session/requests/request';
import { TodayOpenType } from '../../session/settings/names';
import { MainCmd } from '../../ui/notify/names';
import { ModuleId } from '../../ui/screen/moduleId';
import { firstOffer } from './firstOffer';
import { GiftData } from './giftData';
import { paidFunctions } from './paidFunctions';
import { RechargeData } from './rechargeData';

const { Daily_Water, Flower_Act } = ActAndFunType;
const Icon = { recharge: 1115, allPurchases: 1124, growthFund: 1139, firstRecharge: 1158 } as const;
/** Kinds of goods whose purchases are counted. */
const PAID_GOODS = 1;
const CHOSEN_GOODS = 6;
/** What is asked for: the rewards for all purchases together, not the first offer. */
const ALL_PURCHASES = 2;

const requests = {
  GetActivityRechargeTimes: request('C_GIFT_SHOP', (activityId: number) => ({ activityId })),
  GetLimitGift: request('C_TIME_LIMITED_TRIGGER_GIFT', (type: number) => ({ type })),
};

const replies: Replies<MainController> = {
  S_GIFT_SHOP(reply) {
    Mgr.data.Main.Recharge.parseGiftShop(reply);
    this.dispatch(MainCmd.ACTIVITY_RECHARGE_UPDATE);
  },
  S_TIME_LIMITED_TRIGGER_GIFT({ type, giftId, endTime }) {
    const gift = new MemberInfo();
    gift.Id = giftId;
    gift.Time = endTime;
    Mgr.data.Main.Recharge.SetLimitGift(type, gift);
    this.dispatch(MainCmd.LIMIT_GIFT_UPDATE);
    Mgr.way.UpdateActivity();
    if (type === LimitGiftType.Water) Mgr.module.openModule(ModuleId.WaterGiftModule);
  },
};

function hasFundReward(): boolean {
  const { PlantingMoney } = Mgr.data.CommonActivity;
  return Mgr.cfg
    .rows('Fund')
    .some(
      (row) => PlantingMoney.IsBuy(row.type) && row.level <= Mgr.data.User.Level && !PlantingMoney.IsGetted(row.id),
    );
}

/** What is sold for money. */
export const recharge: Feature = {
  models: { Recharge: () => new RechargeData(), Gift: () => new GiftData() },
  requests: { MainController: requests },
  replies: { MainController: replies },
  iconDots: {
    [Icon.recharge]: { on: [MainCmd.REDPOINT_RECHARGE], isDue: () => isNewToday(TodayOpenType.RECHARGE) },
    [Icon.allPurchases]: { on: [MainCmd.REDPOINT_MENU], isDue: () => isRed(RedPointType.FLOWERACT) },
    [Icon.growthFund]: { on: [MainCmd.REDPOINT_PLANTINGMONEY], isDue: hasFundReward },
    [Icon.firstRecharge]: { on: [MainCmd.REDPOINT_FIRST], isDue: () => isRed(RedPointType.FIRST_RECHARGE) },
  },
  redDots: { 5: [RedPointType.FIRST_RECHARGE, MainCmd.REDPOINT_FIRST] },
  functions: paidFunctions,
  greetings: [firstOffer],
  firstRequests: [
    () => Mgr.way.CheckOpen(Daily_Water) && controllers.offers?.GetDailyWaterInfo?.(),
    () => Mgr.way.CheckOpen(Flower_Act) && controllers.offers?.GetFlowerActInfo?.(ALL_PURCHASES),
  ],
  login({ paymentLimitList, firstPayIds, optionalGiftPackageLimit, giftBuyIds, otherParams }) {
    const { Recharge, Gift } = Mgr.data.Main;
    Recharge.parsePayLimit(PAID_GOODS, paymentLimitList);
    for (const id of firstPayIds) Recharge.AddPayTimes(PAID_GOODS, id);
    Recharge.parsePayLimit(CHOSEN_GOODS, optionalGiftPackageLimit);
    Recharge.initPrivilegeTime(otherParams?.privilegeTime ?? new Map());
    Gift.parseIds(giftBuyIds);
    Gift.parseEndTimes(otherParams?.levelGiftTimeList ?? new Map());
  },
};

declare module '../../session/models/mainData' {
  interface Models {
    Recharge: RechargeData;
    Gift: GiftData;
  }
}
declare module '../../session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
