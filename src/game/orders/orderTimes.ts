import { ActAndFunType } from '../../core/config/ids';
import { Words } from '../../core/framework/text/words';
import { Msg } from '../../core/platform/prompt/msg';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { Busy } from '../../core/session/requests/busy';
import { Edispatch } from '../../core/ui/notify/edispatch';
import { MainCmd } from '../../core/ui/notify/names';
import { ModuleId } from '../../core/ui/screen/moduleId';

const MARKET_PAUSE = 60_000;
const DELIVERED = 1;

/** Another train may have come. */
export function checkMarket(now: number): void {
  const { Order } = Mgr.data.Main;
  const { orderShop } = Order;
  if (orderShop?.status !== DELIVERED || now < orderShop.nextTime || now - Order.marketAsked < MARKET_PAUSE) return;
  Order.marketAsked = now;
  controllers.main.getOrderShopInfo();
}

/** The time of a challenge is over, or it has come to its end before. */
export function checkChallenge(now: number): void {
  const { Order } = Mgr.data.Main;
  if (!Order.isReward && Order.endTime !== 0 && Order.endTime <= now) endChallenge();
  // A new day gives all challenges anew. One that still waits for its reward belongs to the old day.
  if (!Order.areChallengesStale || Order.endTime !== 0) return;
  Order.areChallengesStale = false;
  Order.completeChallengeOrders = [];
}

function endChallenge(): void {
  if (!Mgr.way.checkOpen(ActAndFunType.Flower_Challenge)) return;
  const { Order } = Mgr.data.Main;
  Order.isFinish = true;
  Edispatch.me.dispatch(MainCmd.SUPER_ORDER_UPDATE);
  if (Order.count > 0) {
    const isAsked = Busy.isWorking('C_CHALLENGE_ORDER_REWARD') || Mgr.module.isOpen(ModuleId.SuperOrderRewardModule);
    if (!isAsked) Mgr.module.openModule(ModuleId.SuperOrderRewardModule);
    return;
  }
  Order.isReward = true;
  if (Order.isSecond) {
    Edispatch.me.dispatch(MainCmd.SUPER_ORDER_CLOSE);
    Mgr.actor.removeSuperActor();
  } else Mgr.module.openNext(ModuleId.SuperOrderTipModule);
}

/** A challenge that runs at midnight ends with the day. Who came for one that hasn't begun leaves. */
export function startOrderDay(now: number): void {
  const { Order } = Mgr.data.Main;
  Order.orderCount = 0;
  Order.areChallengesStale = true;
  if (Order.endTime === 0) Mgr.actor.removeSuperActor();
  if (Order.endTime <= now) return;
  Order.endTime = now;
  Order.isSecond = true;
  Msg.promptText(Words.challengeOrdersSettled);
}
