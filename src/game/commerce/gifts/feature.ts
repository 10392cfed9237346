import { LimitGiftType, ProfileType } from '../../../core/config/ids';
import type { MainController } from '../../../core/session/controller/mainController';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods } from '../../../core/session/requests/request';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { GiftData } from './giftData';
import { giftFunctions } from './onSale';

const requests = {
  getLimitGift: question('C_TIME_LIMITED_TRIGGER_GIFT', (type: number) => ({ type })),
};

const replies: Replies<MainController> = {
  S_TIME_LIMITED_TRIGGER_GIFT({ type, giftId, endTime }) {
    Mgr.data.Main.Gift.setLimitGift(type, { id: giftId, endTime });
    this.dispatch(MainCmd.LIMIT_GIFT_UPDATE);
    Mgr.way.updateActivity();
    if (type === LimitGiftType.Water) Mgr.module.openModule(ModuleId.WaterGiftModule);
  },
};

/** Packs that are sold once, for a time, to whom they are of use. */
export const gifts: Feature = {
  models: { Gift: () => new GiftData() },
  requests: { MainController: requests },
  replies: { MainController: replies },
  functions: giftFunctions,
  onSecond: {
    waterGift(now) {
      const { Gift } = Mgr.data.Main;
      const has = Gift.isLimitGift(LimitGiftType.Water, now);
      const isOver = Gift.hadWaterGift && !has;
      Gift.hadWaterGift = has;
      if (!isOver) return;
      Gift.removeLimitGift(LimitGiftType.Water);
      Mgr.module.closeModule(ModuleId.WaterGiftModule);
      Mgr.way.updateActivity();
    },
  },
  profile(records) {
    const { Gift } = Mgr.data.Main;
    Gift.clearLimitGift();
    for (const [kind, gift] of records.entries(ProfileType.USER_INFO_TYPE_TIME_LIMITED_TRIGGER))
      Gift.setLimitGift(Number(kind), { id: gift?.giftId ?? 0, endTime: gift?.endTime ?? 0 });
  },
  login({ giftBuyIds, otherParams }) {
    const { Gift } = Mgr.data.Main;
    Gift.parseIds(giftBuyIds);
    Gift.parseEndTimes(otherParams?.levelGiftTimeList ?? new Map());
  },
  later: () => import('./screens'),
};

declare module '../../../core/session/models/mainData' {
  interface Models {
    Gift: GiftData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
